#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "engine/base/Delegate.h"
#include "engine/base/ValueTraits.h"
#include "engine/base/Vec2.h"
#include "home/reward/CommonRewardProxy.h"
#include "player/reward/Reward2.h"

namespace Home {

enum class AssetsPopupType {
  None = -1,
  AutoMatch = 0,  // by the reward
  OneAsset = 1,
  MultiAssets = 2,
  RewardBox = 3,
  AssetTip = 4,
  AssetBubble = 5
};
const Engine::EnumNames<AssetsPopupType>& NamesOf(AssetsPopupType);

// The scene that a reward is shown in; it has the places to which the items fly.
enum class AssetsPopupScene { Home = 0, MainStory = 1, LevelPass = 2 };

enum class BoxFlyType { HomeLevelBox = 0, MainStoryBox = 1 };

// A reward to show, for PopupManager::Push<AssetsPopup>. Whoever pushes grants it, in OnClick or before.
struct AssetPopupParam {
  AssetsPopupType PopupType = AssetsPopupType::AutoMatch;
  AssetsPopupScene FromScene = AssetsPopupScene::Home;
  BoxFlyType FlyType = BoxFlyType::HomeLevelBox;
  std::optional<Player::Reward2> Reward;  // required
  std::vector<Player::Reward2> ExtraRewards;
  Engine::Action OnClick;  // the tap that claims the reward
  Engine::Action OnClose;
  int TitleId = 104006;  // texts: "Congratulations!" and "Tap to Claim"
  int TipId = 104005;
  // World point from which a box flies or that was tapped for a bubble; of a tip the local place of its anchor.
  Engine::Vec2 InputPosition;
  std::shared_ptr<CommonRewardProxy> Proxy;  // filled by the popup
};

}  // namespace Home
