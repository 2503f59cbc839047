/*
 * Ranks the sources by their enum number and lets the highest registered one change the value.
 */
#include "framework/component/MultipleSourceHelper.h"

#include <algorithm>
#include <cstddef>

namespace Framework {

bool MultipleSourceHelper::CanUpdate(ChangeSource source) const {
  const auto own = _changeSources.begin() + static_cast<ptrdiff_t>(source);
  // With Default and FlyAnim registered, FlyAnim may update and Default may not; an unregistered
  // source is refused as well.
  return *own && std::none_of(own + 1, _changeSources.end(), [](bool isSet) { return isSet; });
}

ChangeSource MultipleSourceHelper::CurrentSource() const {
  for (size_t source = _changeSources.size() - 1; source > 0; --source) {
    if (_changeSources[source]) return static_cast<ChangeSource>(source);
  }
  return ChangeSource::Default;
}

void MultipleSourceHelper::DeleteChangeSource(ChangeSource source) {
  // Asked before the flag is cleared, as the answer would be false afterwards. Removing View while
  // FlyAnim is registered therefore tells nobody.
  const bool couldUpdate = CanUpdate(source);
  _changeSources[static_cast<size_t>(source)] = false;
  if (couldUpdate && _onDeleteSource) _onDeleteSource(CurrentSource());
}

}  // namespace Framework
