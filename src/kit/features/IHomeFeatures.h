#pragma once

#include <string_view>

#include "engine/base/Delegate.h"
#include "engine/base/Provided.h"
#include "engine/scene/Node.h"
#include "game/core/record/ITileActionModel.h"
#include "player/AssetEnum.h"
#include "player/reward/Reward2.h"

namespace App {

// From where a level is entered. Reported by these names.
enum class PreGamePopupSource {
  none = 0,
  home = 1,
  Level_failed = 2,
  story = 3,
  activity_golden_cup = 4,
  activity_flower_festival = 5,
  activity_bounty_treasure = 6
};

// What a level asks of the home screen's features: boosters chosen beforehand, the shop, offers, the refill of lives,
// the presentation of rewards. Without them there are none.
class IHomeFeatures : public Engine::Provided<IHomeFeatures> {
 public:
  virtual ~IHomeFeatures() = default;

  // Places the chosen boosters and the reward of the winning streak in the running part.
  virtual GameCore::ActionList DoIssueRewards() { return {}; }
  virtual bool CanUsePreGamePropById(Player::AssetEnum) { return false; }
  virtual int GetUsePreGamePropCount() { return 0; }
  virtual void SetEnterGamePlayerSource(PreGamePopupSource) {}
  virtual std::string_view GetEnterGamePlayerSource() { return "home"; }  // the source's name

  virtual bool IsPreGamePopupOn() { return false; }
  // answer: whether the player goes on.
  virtual void PushPreGamePopup(PreGamePopupSource, Engine::Delegate<void(bool)> answer) { answer(false); }
  virtual void PushNoMoreLifePopup(Engine::Action closed) { closed(); }
  virtual void ShowCompletedPassStage() {}  // on the pass event's icon, at the next visit: a level was won

  virtual bool IsShopOpen() { return false; }
  virtual void PushShop(std::string_view /*source*/) {}

  // A strip of offers for the occasion below the parent; false when there are none.
  virtual bool ShowOfferBanner(std::string_view /*chance*/, Engine::Node& /*parent*/, Engine::Action /*bought*/) {
    return false;
  }
  virtual void PlayOfferBanner(Engine::Node& /*parent*/) {}  // the popup around it has opened
  virtual void ReleaseOfferBanner(Engine::Node& /*parent*/) {}

  // Shows what was won, then closes. Without a presentation it is over at once.
  virtual void ShowReward(const Player::Reward2&, Engine::Vec2 /*from*/, Engine::Action closed) { closed(); }
  // The gift of a passed level, which flies to the target in the end.
  virtual void ShowLevelPassReward(const Player::Reward2&, Engine::Node& /*target*/) {}
};

}  // namespace App
