#pragma once

#include <utility>

#include "player/config/LevelKinds.h"

namespace GameCore {

// How much the tower assist leans to the player's side, from -100 to 100. Each level adds to it what the player spent
// in the level before; a level that is played again keeps its value.
class TowerRandomParamDDA {
 public:
  static constexpr const char* KeyTowerRandomDDA = "KeyTowerRandomDDAHelpParam";  // "level&value" in the settings

  static int CalculateDDAHelpParam(Player::DDAType type);

 private:
  static std::pair<int, int> GetPreDDAParaInfo();  // level number, value
};

}  // namespace GameCore
