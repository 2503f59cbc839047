#include "tools/editor/actions/ActionModels.h"

#include "game/core/catalogue/DebuffConfigManager.h"
#include "game/core/catalogue/TileConfigManager.h"
#include "game/core/catalogue/TileTypeValues.h"

namespace Tools {

AddTileActionModel::AddTileActionModel(ActionGroupType group, int tileId)
    : ActionModel(Tools::ActionType::AddTile, group),
      TileId(tileId),
      Weight(GameCore::TileTypeValues::IsNormalType(tileId) ? 100 : 0) {}

std::string AddTileActionModel::GetImagePath() const {
  const GameCore::TileModel& model = GameCore::TileConfigManager::Instance().GetTileModel(TileId);
  return model.Icon.empty() ? model.Board : model.Icon;
}

std::string AddDebuffActionModel::GetImagePath() const {
  return GameCore::DebuffConfigManager::Instance().GetDebuffModel(DebuffId).Icon;
}

}  // namespace Tools
