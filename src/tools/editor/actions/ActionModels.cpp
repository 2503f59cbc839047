/*
 * Looks up the pictures of tile and debuff actions in the catalogues on each call, and sets a
 * tile's starting weight.
 */
#include "tools/editor/actions/ActionModels.h"

#include "game/core/catalogue/DebuffConfigManager.h"
#include "game/core/catalogue/TileConfigManager.h"
#include "game/core/catalogue/TileTypeValues.h"

namespace Tools {

// The weight depends on the tile id alone, not on the group: 100 if IsNormalType accepts it,
// otherwise 0.
AddTileActionModel::AddTileActionModel(ActionGroupType group, int tileId)
    : ActionModel(Tools::ActionType::AddTile, group),
      TileId(tileId),
      Weight(GameCore::TileTypeValues::IsNormalType(tileId) ? 100 : 0) {}

std::string AddTileActionModel::GetImagePath() const {
  const GameCore::TileModel& model = GameCore::TileConfigManager::Instance().GetTileModel(TileId);
  // A tile without an icon is shown by its board picture.
  return model.Icon.empty() ? model.Board : model.Icon;
}

std::string AddDebuffActionModel::GetImagePath() const {
  return PictureOf(GameCore::DebuffConfigManager::Instance().GetDebuffModel(DebuffId));
}

std::string AddDebuffActionModel::PictureOf(const GameCore::DebuffModel& debuff) {
  const bool countsDown = debuff.DispelType == GameCore::DispelType::StateChange;
  // An icon "ice" with an initial state of 3 gives "ice_3".
  return countsDown ? debuff.Icon + "_" + std::to_string(debuff.InitialState) : debuff.Icon;
}

}  // namespace Tools
