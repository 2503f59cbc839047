#pragma once

#include <algorithm>
#include <vector>

#include "engine/base/Delegate.h"
#include "engine/base/Log.h"

namespace Engine {

// An ordered list of callbacks that are called together. Callbacks may add and remove, themselves included,
// while it runs: removed ones are no longer called, added ones wait for the next run.
template <class... Args>
class Event {
 public:
  using Callback = Delegate<void(Args...)>;

  void Add(Callback callback) {
    if (callback) _entries.push_back({std::move(callback), _nextNumber++});
  }

  // Removes the callback that was added last among equal ones.
  bool Remove(const Callback& callback) {
    auto found = std::find_if(_entries.rbegin(), _entries.rend(), [&](const Entry& e) { return e.Call == callback; });
    if (found == _entries.rend()) return false;
    _entries.erase(std::next(found).base());
    return true;
  }

  bool Contains(const Callback& callback) const {
    return std::any_of(_entries.begin(), _entries.end(), [&](const Entry& e) { return e.Call == callback; });
  }

  void Clear() { _entries.clear(); }
  size_t Count() const { return _entries.size(); }
  bool IsEmpty() const { return _entries.empty(); }

  // An exception of a callback reaches the caller and ends the run.
  void operator()(Args... args) {
    Walk([&](const Callback& call) { call(args...); });
  }

  // An exception of a callback is logged under the name `where`, and the others still run.
  void CallGuarded(std::string_view where, Args... args) {
    Walk([&](const Callback& call) { Guarded(where, [&] { call(args...); }); });
  }

 private:
  struct Entry {
    Callback Call;
    unsigned Number;
  };

  template <class Visit>
  void Walk(Visit visit) {
    if (_entries.empty()) return;
    std::erase_if(_entries, [](const Entry& e) { return !e.Call.IsAlive(); });
    const auto walked = _entries;
    for (const Entry& entry : walked) {
      if (IsListed(entry.Number)) visit(entry.Call);
    }
  }

  bool IsListed(unsigned number) const {
    // Entries stay sorted by number, since new ones go to the end.
    auto at = std::lower_bound(_entries.begin(), _entries.end(), number,
                               [](const Entry& e, unsigned n) { return e.Number < n; });
    return at != _entries.end() && at->Number == number;
  }

  std::vector<Entry> _entries;
  unsigned _nextNumber = 0;
};

}  // namespace Engine
