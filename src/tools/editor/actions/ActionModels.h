/*
 * Pairs each kind of click with the one value it needs: a tile id, a stacking direction, a debuff
 * id or a move direction. The constructors hand a matching ActionType to the base class, so that
 * type tells which subclass a model is. Those values are const; only a tile's weight can change
 * later.
 */
#pragma once

#include "game/view/scene/GamePlayerHelper.h"
#include "tools/editor/actions/ActionModel.h"
#include "tools/editor/document/DataMoveDirection.h"

namespace GameCore {
struct DebuffModel;
}

namespace Tools {

// The caller names the group, because tile actions appear in several sections of the palette.
class AddTileActionModel : public ActionModel {
 public:
  AddTileActionModel(ActionGroupType group, int tileId);
  std::string GetImagePath() const override;

  const int TileId;
  int Weight;
};

class AddStackTowerActionModel : public ActionModel {
 public:
  explicit AddStackTowerActionModel(int direction)
      : ActionModel(Tools::ActionType::AddStackTower, ActionGroupType::Basic), StackDirection(direction) {}
  std::string GetImagePath() const override {
    return GameView::GamePlayerHelper::GetArrowImageDirection(StackDirection);
  }

  const int StackDirection;  // as in TileTowerData
};

class AddDebuffActionModel : public ActionModel {
 public:
  explicit AddDebuffActionModel(int debuffId)
      : ActionModel(Tools::ActionType::AddDebuff, ActionGroupType::Debuff), DebuffId(debuffId) {}
  std::string GetImagePath() const override;
  // One that counts down has a picture for each number.
  static std::string PictureOf(const GameCore::DebuffModel& debuff);

  const int DebuffId;
};

// Moves a tower with its tiles.
class ActionMoveModel : public ActionModel {
 public:
  explicit ActionMoveModel(DataMoveDirection direction)
      : ActionModel(Tools::ActionType::Move, ActionGroupType::Basic), MoveDirection(direction) {}
  std::string GetImagePath() const override {
    // The enum's number goes to the same lookup as a tower's StackDirection, so both numberings
    // must mean the same arrows there.
    return GameView::GamePlayerHelper::GetArrowImageDirection(static_cast<int>(MoveDirection));
  }

  const DataMoveDirection MoveDirection;
};

}  // namespace Tools
