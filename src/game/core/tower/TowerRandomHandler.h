#pragma once

#include <vector>

#include "engine/base/Tracked.h"
#include "game/core/board/TileList.h"
#include "game/core/record/ITileActionModel.h"
#include "game/core/service/PartServices.h"

namespace GameCore {

class LevelPlayData;
struct TileTowerData;

// The tower assist: after the top of a tower was tapped, another hidden tile may become its new top. By chance that is
// one that the player can use, or one of no use.
class TowerRandomHandler : public Engine::Tracked {
 public:
  TowerRandomHandler(LevelPlayData& board, const PartServices& services);
  ~TowerRandomHandler() override;

  void RandomizeTiles(ActionList& actions, TileData& tappedTile);

 private:
  // What may become the top of the tapped tower, and its present top; null when the tower is empty.
  struct Candidates {
    TileList HiddenTiles;
    TileData* Top = nullptr;
  };

  void RefreshConfig();
  bool ShouldRandomize(const ActionList& actions, const TileData& tappedTile) const;
  Candidates FindCandidates(const TileTowerData& tower) const;
  bool IsFullyHidden(const TileData& tile) const;
  bool IsHelp();
  int GetParamTower() const;

  LevelPlayData& _levelPlayData;
  PartServices _services;
  int _ddaHelpParam;  // for the whole part
  bool _isOn = false;
  bool _takesFromWholeBoard = false;  // not only from towers
  std::vector<int> _gameProgressParam;
  std::vector<int> _bagTileParam;
};

}  // namespace GameCore
