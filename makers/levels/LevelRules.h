#pragma once

#include <string>

#include "game/core/board/LevelSaveData.h"

namespace LevelMaker {

// What every shipped board must keep; answers the first rule that is broken, or nothing.
std::string FindFault(const GameCore::LevelSaveData& board);

// The same for a variant text on a board.
std::string FindFault(const GameCore::LevelSaveData& board, const std::string& variant);

}  // namespace LevelMaker
