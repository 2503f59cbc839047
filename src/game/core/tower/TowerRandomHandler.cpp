#include "game/core/tower/TowerRandomHandler.h"

namespace GameCore {

TowerRandomHandler::TowerRandomHandler(LevelPlayData& board, const PartServices& services)
    : _levelPlayData(board), _services(services) {}
TowerRandomHandler::~TowerRandomHandler() = default;
void TowerRandomHandler::RandomizeTiles(ActionList&, TileData&) {}

}  // namespace GameCore
