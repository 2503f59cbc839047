#pragma once

#include <algorithm>
#include <vector>

namespace GameCore {

// A set of objects with a fixed order that seeded choices depend on: each member has a slot, a new one takes the slot
// that became free last, or else a new one at the end.
template <class T>
class SlotSet {
 public:
  bool Contains(const T* member) const { return Find(member) != _slots.end(); }

  void Add(T* member) {
    if (Contains(member)) return;
    if (_free.empty()) {
      _slots.push_back(member);
    } else {
      _slots[_free.back()] = member;
      _free.pop_back();
    }
  }

  void Remove(const T* member) {
    const auto slot = Find(member);
    if (slot == _slots.end()) return;
    const size_t index = slot - _slots.begin();
    _slots[index] = nullptr;
    _free.push_back(index);
  }

  // The members that pass the test, by slot.
  template <class Accept>
  std::vector<T*> ToList(Accept accept) const {
    std::vector<T*> list;
    list.reserve(_slots.size() - _free.size());
    for (T* member : _slots) {
      if (member && accept(*member)) list.push_back(member);
    }
    return list;
  }
  std::vector<T*> ToList() const {
    return ToList([](const T&) { return true; });
  }

 private:
  auto Find(const T* member) const { return std::find(_slots.begin(), _slots.end(), member); }

  std::vector<T*> _slots;  // null while free
  std::vector<size_t> _free;
};

}  // namespace GameCore
