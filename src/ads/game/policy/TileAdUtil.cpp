/*
 * Passes the wishes of the screens on to the ad manager and the ad log. Orders run inside
 * TryAdvert and questions inside Ask, which builds on it. EnterGamePlayerView has to run before
 * ShowBanner, because it settles _canShowBanner, which starts as false.
 */
#include "ads/game/policy/TileAdUtil.h"

#include "ads/game/policy/TileAdChance.h"
#include "ads/game/policy/TileAdLog.h"
#include "ads/game/policy/TileAdRewardShowListener.h"
#include "ads/sdk/QVAdManager.h"
#include "foundation/log/FailureGuard.h"
#include "player/Request.h"
#include "player/config/ClientConfig.h"

namespace Ads {

using Player::ClientConfig;

namespace {

constexpr Foundation::FailureGuard TryAdvert{"The adverts failed", "AD", Foundation::FatalLevel::P2};

template <class Question>
bool Ask(Question question) {
  // Stays false when the question throws, so a failed check reads as a refusal.
  bool answer = false;
  TryAdvert([&] { answer = question(); });
  return answer;
}

}  // namespace

bool TileAdUtil::AdSDKEnable() { return ClientConfig::GameIntValue("ad_initialization", 0) == 1; }

bool TileAdUtil::NoChance(const std::string& chance) {
  constexpr int Unlimited = -1;
  // Without the setting the count is 0, which zero buys already reach, so the offer is closed.
  // With 3 it is open after two buys and closed after the third.
  const int count = ClientConfig::GameIntValue(chance + "_daily_count", 0);
  return count != Unlimited && Player::Request::GetRewardAdBuyTimes(TileAdChance::AssetOf(chance)) >= count;
}

void TileAdUtil::EnterGamePlayerView() {
  // Asked once on entry, so a setting that changes later has no effect on the banner until the
  // next entry.
  _canShowBanner =
      Ask([] { return AdSDKEnable() && QVAdManager::CanShowAd(AdType::Banner, TileAdChance::BannerChance); });
}

void TileAdUtil::ShowBanner() {
  if (_canShowBanner) TryAdvert([] { QVAdManager::ShowBanner(TileAdChance::BannerChance); });
}

void TileAdUtil::HideBanner() {
  TryAdvert([] {
    if (ClientConfig::GameBoolValue("banner_hidden_switch", false)) {
      QVAdManager::HideBanner();
    } else {
      QVAdManager::DestroyBanner();
    }
  });
}

void TileAdUtil::ShowInterstitial(std::string_view chance) {
  TryAdvert([&] {
    if (AdSDKEnable()) QVAdManager::ShowInterstitial(std::string(chance));
  });
}

bool TileAdUtil::CanShowReward(std::string_view chance) {
  return Ask([&] { return QVAdManager::CanShowAd(AdType::Reward, std::string(chance)); });
}

bool TileAdUtil::CanShowRewardAndReady(std::string_view chance) {
  // A refusal by CanShowReward skips the question of readiness.
  return CanShowReward(chance) && Ask([] { return QVAdManager::IsReady(AdType::Reward); });
}

void TileAdUtil::ShowReward(std::string_view chance, Engine::Action earned) {
  TryAdvert([&] {
    // With adverts switched off no listener is made, so earned does not run and the player gets no
    // toast from it.
    if (!AdSDKEnable()) return;
    QVAdManager::ShowRewarded(std::string(chance), std::make_shared<TileAdRewardShowListener>(std::move(earned)));
  });
}

void TileAdUtil::ReportRewardPageShowSuccess(std::string_view chance) {
  TryAdvert([&] { TileAdLog::ReportRewardPageShowSuccess(std::string(chance)); });
}

void TileAdUtil::ReportRewardPageShowFail(std::string_view chance) {
  TryAdvert([&] { TileAdLog::ReportRewardPageShowFail(std::string(chance)); });
}

void TileAdUtil::RewardAdEntranceShow(std::string_view chance) {
  TryAdvert([&] { TileAdLog::RewardAdEntranceShow(std::string(chance)); });
}

}  // namespace Ads
