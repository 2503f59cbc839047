/*
 * Stores the last seen stage, its keys and the purchase as one string, and sets a present picture
 * back to it. The end of the window is stored too, and tells whether the record belongs to the
 * same pass.
 */
#include "events/pass/TilePassHistory.h"

#include "engine/base/Invariant.h"
#include "foundation/data/DateTimeUtils.h"
#include "foundation/settings/QVPreferences.h"

namespace Events {

using Engine::Invariant::ToInt;
using Foundation::QVPreferences;

namespace {

constexpr const char* Key = "tile_pass_popup_ani";  // stage|keys|1 when bought|end of the window

std::string EndOf(const TilePassPopupData& picture) {
  return std::to_string(Foundation::DateTimeUtils::Since1970(picture.TimeLoopInfo.EndTime));
}

}  // namespace

void TilePassHistory::Save(const TilePassPopupData& seen) {
  const TilePassCellMeta* stage = seen.Current();
  // Without a current stage the earlier record stays.
  if (!stage) return;
  QVPreferences::SetString(
      Key, Engine::Invariant::Join({std::to_string(stage->FreeTaskDate.TaskId), std::to_string(stage->NowProcess),
                                    seen.IsPurchased ? "1" : "0", EndOf(seen)},
                                   "|"));
}

TilePassPopupData TilePassHistory::Read(TilePassPopupData present) {
  const auto parts = Engine::Invariant::Split(QVPreferences::GetString(Key), '|');
  // With no record, or a malformed one, the present comes back unchanged and there is nothing to
  // catch up on.
  if (parts.size() != 4) return present;
  if (parts[3] == EndOf(present)) {
    // "12|5|0" before a matching end means stage 12, 5 keys, not bought. An unreadable stage
    // becomes -1.
    present.RefreshHistory(ToInt(parts[0]).value_or(-1), ToInt(parts[1]).value_or(0), parts[2] == "1");
  } else {
    present.RefreshToFirstStage();
  }
  return present;
}

}  // namespace Events
