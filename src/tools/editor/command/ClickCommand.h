#pragma once

#include <variant>

#include "tools/editor/actions/ActionModel.h"
#include "tools/editor/document/LevelEditorData.h"

namespace Tools {

// What the last run of a command took off the board: the way back puts just that there again.
struct CommandResultTile {
  GameCore::TileData* Tile;
};
struct CommandResultTileTower {
  GameCore::TileTowerData* Tower;
};
struct CommandResultDebuff {
  DebuffChange Debuff;
};
using CommandResult = std::variant<std::monostate, CommandResultTile, CommandResultTileTower, CommandResultDebuff>;

// An action, done at a place of the board.
struct ClickCommand {
  const Tools::ActionModel* ActionModel;
  GameCore::GridPosition P;
  Tools::CommandResult CommandResult;

  template <class Result>
  const Result* Removed() const {
    return std::get_if<Result>(&CommandResult);
  }
};

}  // namespace Tools
