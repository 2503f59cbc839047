/*
 * Builds the parameters of a reward box for a won level or for the main story and pushes the popup
 * that plays it. Both methods fill in their own flight, title and reward, then leave the common
 * part to Show. onOpenBox travels inside the parameters as OnClick, while onEnd goes to the popup
 * manager along with the popup.
 */
#include "home/reward/FlyBoxHelper.h"

#include "framework/popup/PopupManager.h"
#include "home/reward/AssetsPopup.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/reward/RewardHelper.h"

namespace Home {

namespace {

void Show(AssetPopupParam param, Engine::Action onEnd) {
  // Set here for every box, so a value from the caller would be overwritten.
  param.PopupType = AssetsPopupType::RewardBox;
  param.TipId = FlyBoxHelper::TapToOpenText;
  Framework::PopupManager::Instance().Push<AssetsPopup>(std::make_shared<AssetPopupParam>(std::move(param)),
                                                        std::move(onEnd));
}

}  // namespace

void FlyBoxHelper::PlayGetLevelReward(Engine::Action onEnd, Engine::Action onOpenBox, Engine::Vec2 startPos) {
  // The level that was just won is one behind the current one: at level 12 it is 11.
  const int wonLevel = Player::Ferrule::RootAttr().level.current_level - 1;
  auto reward = Player::Request::GetLevelReward(wonLevel);
  // Without a reward for this level there is no popup: onEnd runs at once and onOpenBox is not
  // called.
  if (!reward) return onEnd();
  AssetPopupParam param;
  param.FlyType = BoxFlyType::HomeLevelBox;
  param.Reward = std::move(reward);
  param.OnClick = std::move(onOpenBox);
  param.InputPosition = startPos;
  param.TitleId = LevelChestText;
  Show(std::move(param), std::move(onEnd));
}

void FlyBoxHelper::PlayGetMainStoryReward(Engine::Action onEnd, Engine::Action onOpenBox, const std::string& assetList,
                                          Engine::Vec2 startPos) {
  AssetPopupParam param;
  param.FlyType = BoxFlyType::MainStoryBox;
  param.Reward = Player::RewardHelper::ParseReward(assetList);
  param.OnClick = std::move(onOpenBox);
  param.InputPosition = startPos;
  param.TitleId = 130010;
  Show(std::move(param), std::move(onEnd));
}

}  // namespace Home
