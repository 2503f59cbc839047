#include "game/view/tiles/TileComponents.h"

#include "engine/template/ComponentTypes.h"
#include "game/view/scene/BackgroundTransitionView.h"
#include "game/view/scene/BackgroundView.h"
#include "game/view/scene/ExitView.h"
#include "game/view/scene/SwitchViews.h"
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
  ComponentTypes::Register<TileView>("TileView");
  ComponentTypes::Register<TileViewAnimation>("TileViewAnimation");
  ComponentTypes::Register<TileViewParticle>("TileViewParticle");
  ComponentTypes::Register<TileTips>("TileTips");
  ComponentTypes::Register<DebuffView>("DebuffView");
  ComponentTypes::Register<HammerView>("HammerView");
  ComponentTypes::Register<GlassBoxView>("GlassBoxView");
  ComponentTypes::Register<GlassBoxKeyView>("GlassBoxKeyView");
  ComponentTypes::Register<PropellerView>("PropellerView");
  ComponentTypes::Register<MagnetView>("MagnetView");
  ComponentTypes::Register<SuperMagnetView>("SuperMagnetView");
  ComponentTypes::Register<BackgroundView>("BackgroundView");
  ComponentTypes::Register<BackgroundTransitionView>("BackgroundTransitionView");
  ComponentTypes::Register<SpringView>("SpringView");
  ComponentTypes::Register<TongsView>("TongsView");
  ComponentTypes::Register<ExitView>("ExitView");
}

}  // namespace GameView
