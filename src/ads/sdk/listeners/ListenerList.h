#pragma once

#include <algorithm>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "ads/sdk/host/AdLogger.h"

namespace Ads {

// Listeners in the order in which they hear. They may add and remove while it runs, themselves included: removed ones
// are no longer called, added ones wait for the next run. One that fails is logged, and the others still hear.
template <class Listener>
class ListenerList {
 public:
  enum class Place { First, Last };

  // One that is already there stays where it is.
  void Add(std::shared_ptr<Listener> listener, Place place = Place::Last) {
    if (!listener || Find(listener.get()) != _entries.end()) return;
    auto entry = std::make_shared<Entry>(Entry{std::move(listener)});
    _entries.insert(place == Place::First ? _entries.begin() : _entries.end(), std::move(entry));
  }

  void Remove(const Listener* listener) {
    const auto found = Find(listener);
    if (found == _entries.end()) return;
    (*found)->IsListed = false;
    _entries.erase(found);
  }

  template <class Base, class... Parameters, class... Args>
  void Tell(void (Base::*operation)(Parameters...), const Args&... args) const {
    const auto heard = _entries;
    for (const auto& entry : heard) {
      if (!entry->IsListed) continue;
      AdLogger::Guard("A listener of adverts failed", [&] { std::invoke(operation, *entry->Who, args...); });
    }
  }

 private:
  struct Entry {
    std::shared_ptr<Listener> Who;
    bool IsListed = true;
  };
  using Entries = std::vector<std::shared_ptr<Entry>>;

  typename Entries::iterator Find(const Listener* listener) {
    return std::find_if(_entries.begin(), _entries.end(),
                        [&](const auto& entry) { return entry->Who.get() == listener; });
  }

  Entries _entries;
};

}  // namespace Ads
