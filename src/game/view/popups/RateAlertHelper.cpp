/*
 * Decides whether to ask for a rating, and opens the popup for it. A flag in memory limits this to
 * once a run, and a stored preference ends it after five stars.
 */
#include "game/view/popups/RateAlertHelper.h"

#include <algorithm>

#include "foundation/settings/QVPreferences.h"
#include "game/core/host/Host.h"
#include "game/view/controller/LevelPopups.h"
#include "player/config/ClientConfig.h"

namespace GameView {

using Foundation::QVPreferences;
using Player::ClientConfig;

bool RateAlertHelper::CanShow(int wonLevel) {
  if (_isShow || !ClientConfig::GameBoolValue("rate_alert_switch", false)) return false;
  const auto levels = ClientConfig::GameIntArrayValue("rate_alert_show_level_index", {10, 20, 30});
  // With the default list, level 20 asks and level 21 does not.
  return std::find(levels.begin(), levels.end(), wonLevel) != levels.end() && !GetHaveFiveStarReview();
}

void RateAlertHelper::Show(int wonLevel) {
  // Set as soon as the popup is pushed, so closing it without a rating also uses up this run's
  // request.
  _isShow = true;
  GameCore::HostReports::Current().Log("rate_alert_show", {{"level_index", wonLevel}});
  LevelPopups::Push("RateAlertPopup", {}, {});
}

bool RateAlertHelper::GetHaveFiveStarReview() { return QVPreferences::GetInt(HaveFiveStarReviewKey) == 1; }
void RateAlertHelper::HaveFiveStarReview(int value) { QVPreferences::SetInt(HaveFiveStarReviewKey, value); }

}  // namespace GameView
