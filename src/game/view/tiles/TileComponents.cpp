/*
 * Hands the component types of tiles, attachments, tips and backgrounds to ComponentTypes in a
 * single call. TileViewAnimation has no include of its own here, because TileView.h brings it in.
 */
#include "game/view/tiles/TileComponents.h"

#include "engine/template/ComponentTypes.h"
#include "game/view/scene/BackgroundTransitionView.h"
#include "game/view/scene/BackgroundView.h"
#include "game/view/tiles/DebuffView.h"
#include "game/view/tiles/TileTips.h"
#include "game/view/tiles/TileView.h"
#include "game/view/tiles/TileViewParticle.h"
#include "game/view/tiles/attachments/GlassBoxKeyView.h"
#include "game/view/tiles/attachments/GlassBoxView.h"
#include "game/view/tiles/attachments/HammerView.h"
#include "game/view/tiles/attachments/MagnetView.h"
#include "game/view/tiles/attachments/PropellerView.h"

namespace GameView {

void RegisterTileComponents() {
  using Engine::ComponentTypes;
  // A new type of this group needs its place in the list as well as its include above.
  ComponentTypes::Register<TileView, TileViewAnimation, TileViewParticle, TileTips, DebuffView, HammerView,
                           GlassBoxView, GlassBoxKeyView, PropellerView, MagnetView, SuperMagnetView, BackgroundView,
                           BackgroundTransitionView>();
}

}  // namespace GameView
