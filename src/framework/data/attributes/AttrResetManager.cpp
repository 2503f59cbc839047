#include "framework/data/attributes/AttrResetManager.h"

#include <cmath>

#include "engine/base/Invariant.h"
#include "foundation/data/DateTimeUtils.h"
#include "foundation/timer/GrandTickTimer.h"
#include "framework/data/attributes/AttrChangeManager.h"
#include "framework/data/attributes/RootAttr.h"

namespace Framework {

using Foundation::DateTime;
using Foundation::DateTimeUtils;
using Foundation::GrandTickTimer;
using Foundation::TimerCallbackType;

namespace {

// Only the first two numbers of a version matter.
bool ShouldRegenerateResetCache(const std::string& oldVersion, const std::string& newVersion) {
  auto older = Engine::Invariant::Split(oldVersion, '.');
  auto newer = Engine::Invariant::Split(newVersion, '.');
  older.resize(2);
  newer.resize(2);
  return older != newer;
}

// Days of the calendar since the leaf's last reset. Rounded: a day may be shorter or longer, when clocks are put
// forward or back or the player travels.
int64_t DaysSinceReset(const AttrLeaf& leaf) {
  constexpr double Day = 86400;
  const int64_t today = DateTimeUtils::Since1970(DateTimeUtils::ToStartOfDay(DateTime::Now()));
  return std::llround(static_cast<double>(today - leaf.LastResetDate()) / Day) + 1;  // since the end of that day
}

// A leaf with period 1 is due on every new day, and each leaf that was never reset at once. One that was reset on a
// later day, while the clock was ahead, is due as well: it would wait for that day.
bool AttrShouldReset(const AttrLeaf& leaf) {
  const int64_t days = DaysSinceReset(leaf);
  return days >= leaf.ResetPeriod() || days < 0;
}

}  // namespace

AttrResetManager::~AttrResetManager() {
  GrandTickTimer::Instance().RemoveCallback(TimerCallbackType::Data, Bind(this, &AttrResetManager::TimerCallback));
}

void AttrResetManager::GenerateResetCacheIfNeeded() {
  if (ShouldRegenerateResetCache(_root.SavedVersion, RootAttr::Version)) {
    std::vector<std::string> keyPaths;
    for (const AttrLeaf* leaf : _root.AllLeaves()) {
      if (leaf->CanReset()) keyPaths.push_back(leaf->KeyPath());
    }
    _root.ResetKeyPaths = keyPaths;
  }
  _root.SavedVersion = RootAttr::Version;
}

void AttrResetManager::ResetIfNeeded() {
  _changes.BeginTracking();
  try {
    ResetDueLeaves();
  } catch (...) {
    _changes.EndTracking();
    throw;
  }
  const auto records = _changes.EndTracking();

  // Before observers are told: one that fails must not end the resets of later days.
  _resetPreviousLimit = DateTimeUtils::ToStartOfDay(DateTime::Now());
  _resetNextLimit = _resetPreviousLimit.AddDays(1);
  GrandTickTimer::Instance().AddCallback(TimerCallbackType::Data, Bind(this, &AttrResetManager::TimerCallback));
  _changes.NotifyObservers(records, "Auto Reset Attr");
}

void AttrResetManager::ResetDueLeaves() {
  for (const std::string& keyPath : *_root.ResetKeyPaths) {
    // The list may come from a file of another version.
    AttrLeaf* leaf = _root.FindLeaf(keyPath);
    if (!leaf || !leaf->CanReset() || !AttrShouldReset(*leaf)) continue;
    leaf->Reset();
    leaf->SetLastResetDate(DateTimeUtils::Since1970(DateTimeUtils::ToJustBeforeEndOfDay(DateTime::Now())));
  }
}

void AttrResetManager::TimerCallback(DateTime time) {
  if (time >= _resetPreviousLimit && time <= _resetNextLimit) return;
  GrandTickTimer::Instance().RemoveCallback(TimerCallbackType::Data, Bind(this, &AttrResetManager::TimerCallback));
  ResetIfNeeded();
}

}  // namespace Framework
