/*
 * Passes the pointer events of one object to its delegates, and can lift the object above a cover
 * by changing its sorting order. A press notes whether it has stopped a gliding list, and the
 * click that follows reads that note and stays silent if so. The time of the last counted click is
 * shared by all objects.
 */
#include "uikit/input/MgrInput.h"

#include <algorithm>
#include <cmath>

#include "engine/base/GameTime.h"
#include "foundation/data/DateTimeUtils.h"
#include "uikit/list/ScrollRectFaster.h"
#include "uikit/screen/_Global.h"

namespace UiKit {

using Engine::PointerEvent;
using Engine::SortingGroup;

namespace {

constexpr int64_t ShortestWay = 100;  // milliseconds between two clicks
constexpr float StandStill = 1e-4f;   // relative speed of a list that does not move

}  // namespace

void MgrInput::Tell(VoidDelegate& who) { who.CallGuarded("a touch of " + Owner()->Name(), Owner()); }

void MgrInput::OnPointerPress(const PointerEvent&) {
  float speed = 0;
  // Lists can be nested, so each one up to the root is stopped. Its speed is read first, and the
  // fastest axis of them all decides.
  for (const Engine::Node* node = Owner(); node; node = node->Parent()) {
    auto* list = node->Get<ScrollRectFaster>();
    if (!list) continue;
    const Engine::Vec2 velocity = list->velocity_ralive();
    speed = std::max({speed, std::abs(velocity.X), std::abs(velocity.Y)});
    list->StopMovement();
  }
  _hasStoppedList = speed > StandStill;
  if (!_hasStoppedList) Tell(onDown);
}

void MgrInput::OnPointerClick(const PointerEvent&) {
  // After a long frame the player has tapped on what was there before it.
  if (onClick.IsEmpty() || Engine::GameTime::RealDelta() * 1000 > _Global::reject_click_maxcost || _hasStoppedList) {
    return;
  }
  const int64_t now = Foundation::DateTimeUtils::GetCurrentTimestamp();
  // Of clicks at 1000, 1060 and 1100 only the second is dropped: it does not move the mark, and a
  // gap of exactly 100 counts.
  if (std::abs(now - _lastClickableTimestamp) < ShortestWay) return;
  _lastClickableTimestamp = now;
  Tell(onClick);
}

void MgrInput::OverrideUIOrderIndex(bool show, bool onlyShow) {
  // Without this a second lift would save the raised order as the one to go back to.
  RevertUIOrderIndex();
  if (!show) return;
  _isLifted = true;
  auto* group = Owner()->Get<SortingGroup>();
  _isGroupOwn = group != nullptr;
  if (!group) group = Owner()->AddComponent<SortingGroup>();
  _sortingIndex = group->Order();
  group->SetOrder(onlyShow ? 83 : 82);
  if (!onlyShow) return;
  for (auto* area : Owner()->GetAllInChildren<Engine::BoxArea>()) {
    // Areas that were off already are not noted, so the way back does not switch them on.
    if (!area->IsEnabled()) continue;
    area->SetEnabled(false);
    _mutedAreas.push_back(area);
  }
}

void MgrInput::RevertUIOrderIndex() {
  for (const auto& area : std::exchange(_mutedAreas, {})) {
    if (area) area->SetEnabled(true);
  }
  auto* group = Owner()->Get<SortingGroup>();
  if (!std::exchange(_isLifted, false) || !group) return;
  _isGroupOwn ? group->SetOrder(_sortingIndex) : group->DestroyNow();
}

}  // namespace UiKit
