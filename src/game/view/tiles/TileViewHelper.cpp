/*
 * Supplies each tile with a pooled view, registers it under its tile, and starts its fly-in or its
 * disappearance. It also holds the shade's opacity and the size of the shown board in one Board
 * kept by GameViewService. InitTileConfig and SetLevelWidthAndHeight have to run before those
 * values are read; until then the opacity is 0.5 and the size 0.
 */
#include "game/view/tiles/TileViewHelper.h"

#include "framework/pool/RecyclableObjectManager.h"
#include "game/core/board/TileData.h"
#include "game/view/api/GameViewService.h"
#include "game/view/layout/LayoutHelper.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/DebuffView.h"
#include "kit/assets/LoadAssetPath.h"
#include "kit/assets/LoadAssetsManager.h"
#include "player/config/ClientConfig.h"

namespace GameView {

using Engine::Action;
using GameCore::TileData;

namespace {

// What all tiles of the shown board have in common.
struct Board {
  float CoverAlpha = 0.5f;
  int Width = 0;
  int Height = 0;
};
Board& ShownBoard() { return GameViewService::OfLevel<Board>(); }

}  // namespace

void TileViewHelper::InitTileConfig() {
  const int percent = Player::ClientConfig::GameIntValue("coreplay_tile_shade_transparency", 50);
  // The cast comes before the division, because whole numbers would turn 50 / 100 into 0 instead
  // of 0.5.
  ShownBoard().CoverAlpha = static_cast<float>(percent) / 100;
}

void TileViewHelper::SetLevelWidthAndHeight(int width, int height) {
  ShownBoard().Width = width;
  ShownBoard().Height = height;
}

float TileViewHelper::TileCoverAlpha() { return ShownBoard().CoverAlpha; }
int TileViewHelper::LevelWidth() { return ShownBoard().Width; }
int TileViewHelper::LevelHeight() { return ShownBoard().Height; }

int TileViewHelper::CalculateSortingGroupOrder(const TileData& tile) {
  // A tile at Y 3 on layer 2 gets 3 + 20 + 10 = 33; the same Y one layer higher gets 43.
  return tile.Y + tile.Z * ZSpace + TileLowestOrder;
}

TileView* TileViewHelper::CreateTileView(TileData& tile, Engine::Node* parent, TileView::ClickAction clicked) {
  // A view that exists already is returned as it is: parent and clicked are ignored then.
  if (TileView* known = GamePlayerViewHelper::GetTileView(tile)) return known;
  const auto pool = App::LoadAssetsManager::Instance().GetPoolName(App::LoadAssetPath::TileViewTemplate);
  auto* view = Framework::RecyclableObjectManager::Instance().GetView<TileView>(pool, parent);
  if (!view) return nullptr;
  GamePlayerViewHelper::AddTileView(tile, *view);
  view->InitWithTileData(tile, std::move(clicked));
  LayoutHelper::SetTileSize(*view);
  view->GetDebuffView().Init(tile);
  // Every view's debuff part is set up, but just those of tiles with debuff data are registered.
  if (tile.GetDebuffData()) GamePlayerViewHelper::AddDebuffView(*tile.GetDebuffData(), view->GetDebuffView());
  return view;
}

void TileViewHelper::PlayTileViewAppearAnimation(TileView& view, bool needDelay, bool needAnimation, Action finish) {
  // OnDataUpdate is handed over as landed, so it is skipped when a flight interrupts the fly-in,
  // while finish is still told.
  view.Animation().AppearAnimation(needDelay, needAnimation, std::move(finish),
                                   Engine::Bind(&view, &TileView::OnDataUpdate));
}

void TileViewHelper::TileDisappearAnimation(const GameCore::TileList& tiles) {
  for (const TileData* tile : tiles) {
    if (TileView* view = GamePlayerViewHelper::GetTileView(*tile)) view->Animation().DisappearAnimation({});
  }
}

}  // namespace GameView
