#include "game/view/scene/GamePlayerViewHelper.h"

#include <algorithm>
#include <map>

#include "engine/base/Log.h"
#include "engine/base/OrderedMap.h"
#include "framework/pool/RecyclableObjectManager.h"
#include "game/core/GameManager.h"
#include "game/core/service/IBagViewService.h"
#include "game/view/tiles/DebuffView.h"
#include "game/view/tiles/TileView.h"
#include "player/config/ClientConfig.h"

namespace GameView {

using Engine::Action;
using Engine::Ref;
using GameCore::DebuffData;
using GameCore::TileData;

namespace {

Engine::OrderedMap<const TileData*, Ref<TileView>> tileViews;
std::map<const DebuffData*, Ref<DebuffView>> debuffViews;

GameCore::IBagViewService& Bag() { return GameCore::GameManager::GetViewService<GameCore::IBagViewService>(); }

// Answers those who wait for the views of all tiles but these.
std::vector<Action> ReleaseAllBut(const GameCore::TileList& kept) {
  std::vector<Action> waiting;
  const auto all = tileViews;
  for (const auto& [tile, view] : all) {
    if (std::ranges::find(kept, tile) != kept.end()) continue;
    if (view) {
      std::ranges::move(GamePlayerViewHelper::ReleaseTileView(*view), std::back_inserter(waiting));
    } else {
      tileViews.Erase(tile);
    }
  }
  return waiting;
}

}  // namespace

void GamePlayerViewHelper::AddTileView(const TileData& tile, TileView& view) {
  if (!GetTileView(tile)) tileViews.Set(&tile, &view);
}

TileView* GamePlayerViewHelper::GetTileView(const TileData& tile) {
  const Ref<TileView>* view = tileViews.Find(&tile);
  return view ? view->Get() : nullptr;
}

size_t GamePlayerViewHelper::TileViewCount() { return tileViews.Count(); }

std::vector<Action> GamePlayerViewHelper::ReleaseTileView(TileView& view) {
  const TileData* tile = &view.GetTileData();
  if (GetTileView(*tile) != &view) return {};  // released before
  tileViews.Erase(tile);
  std::erase_if(debuffViews, [&](const auto& entry) { return entry.second == &view.GetDebuffView(); });
  auto waiting = view.Animation().TakeWaiting();
  Framework::RecyclableObjectManager::Instance().Recycle(view);
  return waiting;
}

void GamePlayerViewHelper::ClearTileViews() {
  ReleaseAllBut({});
  debuffViews.clear();
}

void GamePlayerViewHelper::ClearTileViewsExceptBag() {
  for (const Action& each : ReleaseAllBut(Bag().GetBagTiles())) Engine::Guarded("the end of a tile", each);
}

void GamePlayerViewHelper::AddDebuffView(const DebuffData& debuff, DebuffView& view) {
  if (!GetDebuffView(debuff)) debuffViews[&debuff] = &view;
}

DebuffView* GamePlayerViewHelper::GetDebuffView(const DebuffData& debuff) {
  const auto found = debuffViews.find(&debuff);
  return found == debuffViews.end() ? nullptr : found->second.Get();
}

bool GamePlayerViewHelper::IsHighPressureStatus() { return Bag().IsHighPressureStatus(); }

void GamePlayerViewHelper::SetFirstDeadEndLevelProgress(int progress) {
  if (_firstDeadEndLevelProgress == -1) _firstDeadEndLevelProgress = progress;
}

bool GamePlayerViewHelper::CanShowBagSpringAd() {
  const int limit = Player::ClientConfig::GameIntValue("reward_buy_ad_bag_spring_game_count", 1);
  return limit == -1 || _boughtBagSpringAdCount < limit;
}

}  // namespace GameView
