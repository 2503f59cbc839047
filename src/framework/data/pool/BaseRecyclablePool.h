#pragma once

#include <algorithm>
#include <deque>
#include <utility>

#include "framework/data/pool/IRecyclable.h"

namespace Framework {

// What every pool does, whatever it holds: it keeps things parked up to its limit, hands out the one that was parked
// first and tells each what happens to it. Item is a handle to a thing, false when there is none.
template <class Item>
class BaseRecyclablePool {
 public:
  static constexpr int RecyclablePoolCountUpperLimit = 1000;  // warming to more is a mistake and does nothing

  // countLimit: the most things kept parked. isAlwaysNew: never hand out a thing twice.
  BaseRecyclablePool(int countLimit, bool isAlwaysNew) : _countLimit(isAlwaysNew ? 0 : countLimit) {}
  virtual ~BaseRecyclablePool() = default;

  int ParkedCount() const { return static_cast<int>(_parked.size()); }

  // Makes and parks things until `count` are parked.
  template <class Make>
  void WarmPool(int count, Make make) {
    if (count > RecyclablePoolCountUpperLimit) return;
    while (ParkedCount() < std::min(count, _countLimit)) {
      Item item = make();
      if (!item) return;
      Fetch(item);
      RecycleObject(std::move(item));
    }
  }

  void RecycleObject(Item item) {
    if (!item) return;
    IRecyclable* element = ElementOf(item);
    if (ParkedCount() < _countLimit) {
      if (element) element->OnRecyclableRecycled();
      Park(item);
      _parked.push_back(std::move(item));
    } else {
      if (element) element->OnRecyclableDestroy();
      Destroy(item);
    }
  }

  // Destroys what is parked without telling it.
  void ClearPool() {
    for (Item& item : std::exchange(_parked, {})) Destroy(item);
  }

 protected:
  // The thing that was parked first, not told yet; none when nothing is parked.
  Item TakeParked() {
    Item item{};
    while (!item && !_parked.empty()) {
      item = std::move(_parked.front());
      _parked.pop_front();
    }
    return item;
  }

  void Fetch(const Item& item) {
    if (IRecyclable* element = ElementOf(item)) element->OnRecyclableFetched();
  }

  virtual IRecyclable* ElementOf(const Item& item) = 0;
  virtual void Park(Item&) {}
  virtual void Destroy(Item&) {}

 private:
  int _countLimit;
  std::deque<Item> _parked;
};

}  // namespace Framework
