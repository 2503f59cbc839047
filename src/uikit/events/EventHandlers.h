#pragma once

#include <algorithm>
#include <any>
#include <functional>
#include <string>
#include <vector>

#include "engine/base/Delegate.h"
#include "foundation/log/LogManager.h"

namespace UiKit {

// Which handlers a raise reaches. It is given the callback, or the pointer to the listener, as it was subscribed.
using HandlerFilter = std::function<bool(const std::any& handler)>;

// The handlers of one kind that a ShareEvent holds, each once. They may come and go while they are called.
template <class... Data>
class EventHandlers {
 public:
  using Callback = Engine::Delegate<void(Data...)>;

  // handler: what a filter sees.
  bool Add(Callback callback, std::any handler) {
    std::erase_if(_entries, [](const Entry& e) { return !e.Call.IsAlive(); });
    if (!callback || Find(callback) != _entries.end()) return false;
    _entries.push_back({std::move(callback), std::move(handler), _nextNumber++});
    return true;
  }

  bool Remove(const Callback& callback) {
    const auto found = Find(callback);
    if (found == _entries.end()) return false;
    _entries.erase(found);
    return true;
  }

  void Clear() { _entries.clear(); }

  // Newest first. One that throws is reported and dropped for good.
  void Raise(const std::string& eventName, const HandlerFilter& filter, const Data&... data) {
    const auto walked = _entries;
    for (auto entry = walked.rbegin(); entry != walked.rend(); ++entry) {
      if (!IsListed(entry->Number) || (filter && !filter(entry->Handler))) continue;
      const bool isDone = Foundation::LogManager::Guard("Invoke event " + eventName + " failed with exception", "",
                                                        Foundation::FatalLevel::P2, [&] { entry->Call(data...); });
      if (!isDone) std::erase_if(_entries, [&](const Entry& e) { return e.Number == entry->Number; });
    }
  }

 private:
  struct Entry {
    Callback Call;
    std::any Handler;
    unsigned Number;  // tells one that left and came back from the one it was
  };

  auto Find(const Callback& callback) {
    return std::find_if(_entries.begin(), _entries.end(), [&](const Entry& e) { return e.Call == callback; });
  }
  bool IsListed(unsigned number) const {
    return std::any_of(_entries.begin(), _entries.end(), [&](const Entry& e) { return e.Number == number; });
  }

  std::vector<Entry> _entries;
  unsigned _nextNumber = 0;
};

}  // namespace UiKit
