#pragma once

#include "tools/bot/strategy/IUserActionCreator.h"
#include "tools/bot/strategy/LevelBotTileFinder.h"

namespace Tools {

// Plays by the filters of the strategy, and takes the magnet where their choice would fill the bar.
class LevelBotStrategicUserActionCreator : public IUserActionCreator {
 public:
  std::optional<UserActionModel> CreateUserAction() override;
  static bool NeedHelp(const GameCore::TileData& chosenTile);

 private:
  LevelBotTileFinder _tileFinder;
};

}  // namespace Tools
