/*
 * Sends log events about reward offers, with the chance as their source. Button shows and page
 * successes go out as they are. A page failure first asks GetRewardChanceFailReason, which gathers
 * its reasons from the daily count, the state of the game and the ad manager.
 */
#include "ads/game/policy/TileAdLog.h"

#include "ads/game/policy/TileAdChance.h"
#include "ads/game/policy/TileAdUtil.h"
#include "ads/sdk/QVAdManager.h"
#include "engine/base/Invariant.h"
#include "game/core/GameManager.h"
#include "game/view/popups/LevelPassBonus.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "remote/analytics/ServerLog.h"

namespace Ads {

using Remote::Platform;
using Remote::ServerLog;

void TileAdLog::RewardAdEntranceShow(const std::string& chance) {
  ServerLog::Log(Platform::ES, "reward_button_show", {{"source", chance}});
}

void TileAdLog::ReportRewardPageShowSuccess(const std::string& chance) {
  ServerLog::Log(Platform::ES, "rv_page_show_chance", {{"rv_page_status", "success"}, {"source", chance}});
}

void TileAdLog::ReportRewardPageShowFail(const std::string& chance) {
  const std::string reason = GetRewardChanceFailReason(chance);
  if (reason.empty()) return;
  ServerLog::Log(Platform::ES, "rv_page_show_chance",
                 {{"rv_page_status", "fail"}, {"source", chance}, {"rv_fail_reason", reason}});
}

std::string TileAdLog::GetRewardChanceFailReason(const std::string& chance) {
  std::vector<std::string> reasons;
  const auto addIf = [&](bool holds, const char* reason) {
    if (holds) reasons.push_back(reason);
  };
  // Chances that pay no asset, such as the banner and the interstitials, give no reason and so
  // cause no fail event.
  if (TileAdChance::AssetOf(chance) == Player::AssetEnum::none) return "";
  // Asked for every chance with an asset, and the only check for RewardBuyLife. Later checks add
  // to it: an extra space offer that is used up and has no advert ready gives
  // "reach_daily_limit|no_ad".
  addIf(TileAdUtil::NoChance(chance), "reach_daily_limit");
  if (chance == TileAdChance::RewardBuyAdBagSpring) {
    addIf(!GameView::GamePlayerViewHelper::CanShowBagSpringAd(), "reach_game_limit");
  } else if (chance == TileAdChance::RewardMoreLevelCoin) {
    addIf(GameCore::GameManager::Instance().GetLevelInfo().LevelMultiple <= 0, "cooldown");
    addIf(!GameView::LevelPassBonus::AwardRewardIntervalMatch(), "cooldown");
  } else if (chance == TileAdChance::RewardRetryExtraSpace) {
    addIf(!QVAdManager::IsReady(AdType::Reward), "no_ad");
  }
  return Engine::Invariant::Join(reasons, "|");
}

}  // namespace Ads
