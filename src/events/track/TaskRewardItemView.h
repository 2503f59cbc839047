#pragma once

#include "home/reward/CommonRewardBoxIconView.h"
#include "home/reward/CommonRewardItemView.h"
#include "player/reward/CommonRewardData.h"

namespace Events {

// The reward of a stage in one picture: its box, or its first item with how many there are.
class TaskRewardItemView : public Engine::Component {
 public:
  void SetReward(const std::optional<Player::Reward2>& reward);  // none: nothing is shown

  static void Describe(Engine::TypeBuilder<TaskRewardItemView>& type);

 private:
  void SetItem(const Player::CommonRewardItemData& item);
  void PlaceInMiddle(const Engine::TextView& text);

  Engine::Ref<Home::CommonRewardBoxIconView> _boxView;
  Engine::Ref<Home::CommonRewardItemView> _itemView;
  Engine::Ref<Engine::SpriteView> _picture;  // of the item
  float _pictureSize = 1.2f;                 // its longer side
  // Where they are set, picture and number stand in the middle together.
  Engine::Ref<Engine::TextView> _numText, _timeText;
};

class BountyTreasureTaskRewardItemView : public TaskRewardItemView {
 public:
  static void Describe(Engine::TypeBuilder<BountyTreasureTaskRewardItemView>& type) { type.Base<TaskRewardItemView>(); }
};

class TilePassTaskRewardItemView : public TaskRewardItemView {
 public:
  static void Describe(Engine::TypeBuilder<TilePassTaskRewardItemView>& type) { type.Base<TaskRewardItemView>(); }
};

}  // namespace Events
