#pragma once

#include "engine/base/Tracked.h"
#include "game/core/service/PartServices.h"

namespace GameCore {

class LevelPlayData;
class TileData;

// The tower assist: after the top of a tower was tapped, another hidden tile may become its new top.
class TowerRandomHandler : public Engine::Tracked {
 public:
  TowerRandomHandler(LevelPlayData& board, const PartServices& services);
  ~TowerRandomHandler() override;

  void RandomizeTiles(ActionList& actions, TileData& tappedTile);

 private:
  LevelPlayData& _levelPlayData;
  PartServices _services;
};

}  // namespace GameCore
