#pragma once

#include "player/config/ConfigStoryActionRawMeta.h"

namespace Story {

// One item of a scene, which stars repair.
class SceneActionData {
 public:
  explicit SceneActionData(const Player::ConfigStoryActionRawMeta& row)
      : ID(row.Id), SceneId(row.Scene), Order(row.Order), StarCount(row.StarCount), TextId(row.TextId) {}

  int ID;
  int SceneId;
  int Order;
  int StarCount;  // its price
  int TextId;

  bool IsFinish() const { return _hasFinish; }
  void FinishComponent() { _hasFinish = true; }
  void SetUnfinish() { _hasFinish = false; }

 private:
  bool _hasFinish = false;
};

}  // namespace Story
