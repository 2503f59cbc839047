#include "game/view/GameViewComponents.h"

#include "engine/template/ComponentTypes.h"
#include "game/view/tiles/TileComponents.h"

namespace GameView {

void RegisterGameViewComponents() { RegisterTileComponents(); }

}  // namespace GameView
