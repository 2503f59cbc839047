#pragma once

#include "kit/features/IAdverts.h"

namespace Ads {

// Adverts as the game's screens know them. A fault of the adverts never reaches a screen: it is logged, and the advert
// counts as refused.
class TileAdUtil : public App::IAdverts {
 public:
  static bool AdSDKEnable();
  // Whether the player has had today's share of that offer.
  static bool NoChance(const std::string& chance);

  void EnterGamePlayerView() override;
  bool CanShowBanner() override { return _canShowBanner; }
  void ShowBanner() override;
  void HideBanner() override;
  void ShowInterstitial(std::string_view chance) override;

  bool CanShowReward(std::string_view chance) override;
  bool CanShowRewardAndReady(std::string_view chance) override;
  void ShowReward(std::string_view chance, Engine::Action earned) override;
  void ReportRewardPageShowSuccess(std::string_view chance) override;
  void ReportRewardPageShowFail(std::string_view chance) override;
  void RewardAdEntranceShow(std::string_view chance) override;

 private:
  bool _canShowBanner = false;  // in this level
};

}  // namespace Ads
