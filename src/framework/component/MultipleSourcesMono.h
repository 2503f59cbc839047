#pragma once

#include <map>
#include <optional>

#include "engine/scene/Component.h"
#include "framework/component/MultipleSourceHelper.h"

namespace Framework {

// Base of a displayed value that several sources compete to change, such as a coin counter: while an animation holds
// it, changes of the player's data wait, and the latest one shows when the animation lets go.
template <class T>
class MultipleSourcesMono : public Engine::Component {
 public:
  void AddChangeSource(ChangeSource source) {
    if (_sources) _sources->AddChangeSource(source);
  }

  void DeleteChangeSource(ChangeSource source) {
    if (!_sources) return;
    _historyInfo.erase(source);
    _sources->DeleteChangeSource(source);
  }

  // Keeps the value as the source's latest and shows it when the source may change the display.
  void UpdateFromSource(const T& value, ChangeSource source) {
    if (!_sources) return ForceUpdateIgnoreSource(value);
    _historyInfo[source] = value;
    if (_sources->CanUpdate(source)) ForceUpdateIgnoreSource(value);
  }

  // Those that extend these call them.
  void OnCreated() override {
    _sources.emplace(Engine::Bind(this, [this](ChangeSource current) {
      const auto latest = _historyInfo.find(current);
      if (latest != _historyInfo.end()) ForceUpdateIgnoreSource(T(latest->second));
    }));
  }
  void OnDestroyed() override {
    _sources.reset();
    _historyInfo.clear();
  }

  virtual void ForceUpdateIgnoreSource(const T& /*value*/) {}

 private:
  std::optional<MultipleSourceHelper> _sources;
  std::map<ChangeSource, T> _historyInfo;
};

}  // namespace Framework
