#pragma once

#include "game/core/host/Host.h"
#include "kit/features/IHomeFeatures.h"

namespace Home {

// What levels get from the home screen, the shop and the rewards.
class HomeFeatures : public App::IHomeFeatures, public GameCore::HostHome {
 public:
  // Makes the components of this folder known and answers the levels from now on.
  static void Register();

  GameCore::ActionList DoIssueRewards() override;
  bool CanUsePreGamePropById(Player::AssetEnum booster) override;
  int GetUsePreGamePropCount() override;
  void SetEnterGamePlayerSource(App::PreGamePopupSource source) override;
  std::string_view GetEnterGamePlayerSource() override;
  bool IsPreGamePopupOn() override;
  void PushPreGamePopup(App::PreGamePopupSource source, Engine::Delegate<void(bool)> answer) override;
  std::pair<int, int> GetWinningStreak() const override;

  void PushNoMoreLifePopup(Engine::Action closed) override;
  void ShowCompletedPassStage() override;
  void ShowReward(const Player::Reward2& reward, Engine::Vec2 from, Engine::Action closed) override;
  void ShowLevelPassReward(const Player::Reward2& reward, Engine::Node& target) override;

  bool IsShopOpen() override;
  void PushShop(std::string_view source) override;
  bool ShowOfferBanner(std::string_view chance, Engine::Node& parent, Engine::Action bought) override;
  void PlayOfferBanner(Engine::Node& parent) override;
  void ReleaseOfferBanner(Engine::Node& parent) override;

  void KeepLevelPassRewardCoin(int coins) override;
};

}  // namespace Home
