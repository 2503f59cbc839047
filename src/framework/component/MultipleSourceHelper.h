#pragma once

#include <array>

#include "engine/base/Delegate.h"

namespace Framework {

// Who wants to change a displayed value; the highest one that is registered may.
enum class ChangeSource { Default = 0, View = 1, FlyAnim = 2, CommonReward = 3, MaxCount = 4 };

// Keeps which sources are registered.
class MultipleSourceHelper {
 public:
  using DeleteAction = Engine::Delegate<void(ChangeSource)>;

  // onDeleteSource: told the new current source when the current one leaves.
  explicit MultipleSourceHelper(DeleteAction onDeleteSource) : _onDeleteSource(std::move(onDeleteSource)) {}

  void AddChangeSource(ChangeSource source) { _changeSources[static_cast<size_t>(source)] = true; }
  void DeleteChangeSource(ChangeSource source);
  bool CanUpdate(ChangeSource source) const;

 private:
  ChangeSource CurrentSource() const;

  std::array<bool, static_cast<size_t>(ChangeSource::MaxCount)> _changeSources{true};
  DeleteAction _onDeleteSource;
};

}  // namespace Framework
