#pragma once

#include <string_view>

#include "engine/base/Delegate.h"
#include "engine/base/Provided.h"

namespace App {

// What levels and popups ask of the adverts. Without them nothing is offered and nothing shown.
class IAdverts : public Engine::Provided<IAdverts> {
 public:
  static constexpr float BannerHeight = 1.7f;  // world units that a banner takes at the bottom of a level

  virtual ~IAdverts() = default;

  virtual void EnterGamePlayerView() {}  // decides once whether this level may show a banner
  virtual bool CanShowBanner() { return false; }
  virtual void ShowBanner() {}
  virtual void HideBanner() {}
  virtual void ShowInterstitial(std::string_view /*placement*/) {}

  // Adverts that the player watches for a reward.
  virtual bool CanShowReward(std::string_view /*placement*/) { return false; }
  virtual bool CanShowRewardAndReady(std::string_view /*placement*/) { return false; }
  virtual void ShowReward(std::string_view /*placement*/, Engine::Action /*earned*/) {}
  virtual void ReportRewardPageShowSuccess(std::string_view /*placement*/) {}
  virtual void ReportRewardPageShowFail(std::string_view /*placement*/) {}
  virtual void RewardAdEntranceShow(std::string_view /*placement*/) {}  // a button for one is shown
};

}  // namespace App
