/*
 * Keeps one LayoutInfo for the running level and derives tile places and scales from it.
 * InitWithCorePlaySize lays out each part for the space and keeps the layout with the narrowest
 * grid. It must run before the getters, which read that layout through Chosen and get an exception
 * if there is none.
 */
#include "game/view/layout/LayoutHelper.h"

#include <algorithm>
#include <optional>
#include <stdexcept>
#include <vector>

#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/service/IBagViewService.h"
#include "game/core/service/ITileViewService.h"
#include "game/view/api/GameViewService.h"
#include "game/view/tiles/TileConfig.h"
#include "game/view/tiles/TileView.h"

namespace GameView {

using Engine::Vec2;
using GameCore::GameManager;
using GameCore::TileTowerData;

namespace {

using ChosenLayout = std::optional<LayoutInfo>;

const LayoutInfo& Chosen() {
  const auto& chosen = GameViewService::OfLevel<ChosenLayout>();
  if (!chosen) throw std::logic_error("no board has been laid out");
  return *chosen;
}

ChosenLayout LayoutFor(Vec2 space) {
  std::vector<LayoutInfo> layouts;
  for (const auto* board : GameManager::GetViewService<GameCore::ITileViewService>().GetLevelPlayDatas()) {
    layouts.emplace_back(*board, space);
  }
  const LayoutInfo* layout = LayoutHelper::GetLayoutInfo(layouts);
  // Copied, since the pointer leads into the local vector.
  return layout ? ChosenLayout(*layout) : std::nullopt;
}

Vec2 WayOf(const TileTowerData& tower) {
  switch (tower.Direction) {
    case TileTowerData::DirectionUp: return {0, 1};
    case TileTowerData::DirectionLeft: return {-1, 0};
    case TileTowerData::DirectionDown: return {0, -1};
    case TileTowerData::DirectionRight: return {1, 0};
    default: return {};
  }
}

}  // namespace

void LayoutHelper::InitWithCorePlaySize(float maxWidth, float maxHeight) {
  // Without boards the layout kept before stays.
  if (const auto layout = LayoutFor({maxWidth, maxHeight})) GameViewService::OfLevel<ChosenLayout>() = layout;
}

LayoutHelper::BoardFit LayoutHelper::FitInto(Vec2 space) {
  const auto fresh = LayoutFor(space);
  if (!fresh) return {};
  const float scale = fresh->GridWidth() / Chosen().GridWidth();
  // The kept layout is not replaced. If its grid is 1 and its shift 0.5, and the new space gives
  // 0.8 and 0.3, the board is scaled by 0.8 and lifted by 0.3 - 0.4 = -0.1, which puts the tiles
  // where the new layout would.
  return {scale, fresh->CenterShift() - Chosen().CenterShift() * scale};
}

const LayoutInfo* LayoutHelper::GetLayoutInfo(std::span<const LayoutInfo> layouts) {
  // Of equal grids the first wins. The pointer is good only as long as the caller's layouts.
  const auto smallest = std::ranges::min_element(layouts, {}, &LayoutInfo::GridWidth);
  return smallest == layouts.end() ? nullptr : &*smallest;
}

Vec2 LayoutHelper::GetTilePosition(const GameCore::TileData& tile) {
  const LayoutInfo& layout = Chosen();
  const Vec2 place = layout.GetTileCenterPointForPosition(tile.X, tile.Y);
  if (!tile.TowerData) return place;
  // Z counts steps along the tower: with a grid of 0.5 a step is 0.1, so Z 3 in a downward tower
  // lies 0.3 lower.
  return place + WayOf(*tile.TowerData) * (layout.StackShift() * static_cast<float>(tile.Z));
}

// A tile spans two grid steps: a grid of 0.6 and a picture 1.5 wide give 0.8.
float LayoutHelper::GetTileViewScale() { return Chosen().GridWidth() * 2 / LayoutInfo::TileViewSize.X; }

void LayoutHelper::SetTileSize(TileView& view) { view.ResizeByScaleX(GetTileViewScale()); }

float LayoutHelper::GetBagScale() {
  return GetTileViewScale() / TileConfig::ScaleInBag *
         GameManager::GetViewService<GameCore::IBagViewService>().GetBagCellScale();
}

}  // namespace GameView
