/*
 * Keeps the registry that leads from a tile or debuff to its view, together with counters for the
 * level. Both are structs fetched through GameViewService::OfLevel. Views leave through
 * ReleaseTileView, which the two clearing methods reach by way of ReleaseAllBut; the callbacks
 * that come back are then run or dropped, depending on why the views went.
 */
#include "game/view/scene/GamePlayerViewHelper.h"

#include <algorithm>
#include <map>

#include "engine/base/Log.h"
#include "engine/base/OrderedMap.h"
#include "framework/pool/RecyclableObjectManager.h"
#include "game/core/GameManager.h"
#include "game/core/service/IBagViewService.h"
#include "game/view/api/GameViewService.h"
#include "game/view/tiles/DebuffView.h"
#include "game/view/tiles/TileView.h"
#include "player/config/ClientConfig.h"

namespace GameView {

using Engine::Action;
using Engine::Ref;
using GameCore::DebuffData;
using GameCore::TileData;

namespace {

// Keys are addresses, so a view is found by the identity of its tile or debuff, not by equal
// contents.
struct Views {
  Engine::OrderedMap<const TileData*, Ref<TileView>> Tiles;
  std::map<const DebuffData*, Ref<DebuffView>> Debuffs;
};
Views& ShownViews() { return GameViewService::OfLevel<Views>(); }

struct Counts {
  int FirstDeadEndLevelProgress = -1;
  int BoughtBagSpringAds = 0;
};
Counts& LevelCounts() { return GameViewService::OfLevel<Counts>(); }

GameCore::IBagViewService& Bag() { return GameCore::GameManager::GetViewService<GameCore::IBagViewService>(); }

// Answers those who wait for the views of all tiles but these.
std::vector<Action> ReleaseAllBut(const GameCore::TileList& kept) {
  std::vector<Action> waiting;
  // A copy, because ReleaseTileView erases from the registry while this loop runs.
  const auto all = ShownViews().Tiles;
  for (const auto& [tile, view] : all) {
    if (std::ranges::find(kept, tile) != kept.end()) continue;
    if (view) {
      std::ranges::move(GamePlayerViewHelper::ReleaseTileView(*view), std::back_inserter(waiting));
    } else {
      // The view itself is already gone, so only its entry is left to remove.
      ShownViews().Tiles.Erase(tile);
    }
  }
  return waiting;
}

}  // namespace

void GamePlayerViewHelper::AddTileView(const TileData& tile, TileView& view) {
  // An entry whose view is gone counts as none here, since GetTileView then gives null.
  if (!GetTileView(tile)) ShownViews().Tiles.Set(&tile, &view);
}

TileView* GamePlayerViewHelper::GetTileView(const TileData& tile) {
  const Ref<TileView>* view = ShownViews().Tiles.Find(&tile);
  return view ? view->Get() : nullptr;
}

size_t GamePlayerViewHelper::TileViewCount() { return ShownViews().Tiles.Count(); }

std::vector<Action> GamePlayerViewHelper::ReleaseTileView(TileView& view) {
  const TileData* tile = &view.GetTileData();
  // Also turns away a view that is not the one registered for its tile, so another view's entry is
  // not erased.
  if (GetTileView(*tile) != &view) return {};  // released before
  ShownViews().Tiles.Erase(tile);
  // Searched by view, so the entry goes whichever debuff it is filed under.
  std::erase_if(ShownViews().Debuffs, [&](const auto& entry) { return entry.second == &view.GetDebuffView(); });
  // Taken before Recycle, because OnRecyclableRecycled stops the view's animations.
  auto waiting = view.Animation().TakeWaiting();
  Framework::RecyclableObjectManager::Instance().Recycle(view);
  return waiting;
}

void GamePlayerViewHelper::ClearTileViews() {
  ReleaseAllBut({});
  ShownViews().Debuffs.clear();
}

void GamePlayerViewHelper::ClearTileViewsExceptBag() {
  // ReleaseAllBut has finished before the first callback runs, so callbacks may add or release
  // views without disturbing its loop.
  for (const Action& each : ReleaseAllBut(Bag().GetBagTiles())) Engine::Guarded("the end of a tile", each);
}

void GamePlayerViewHelper::AddDebuffView(const DebuffData& debuff, DebuffView& view) {
  if (!GetDebuffView(debuff)) ShownViews().Debuffs[&debuff] = &view;
}

DebuffView* GamePlayerViewHelper::GetDebuffView(const DebuffData& debuff) {
  const auto& views = ShownViews().Debuffs;
  const auto found = views.find(&debuff);
  return found == views.end() ? nullptr : found->second.Get();
}

bool GamePlayerViewHelper::IsHighPressureStatus() { return Bag().IsHighPressureStatus(); }

void GamePlayerViewHelper::SetFirstDeadEndLevelProgress(int progress) {
  // The first value stays: after 40, a later 70 is ignored.
  if (GetFirstDeadEndLevelProgress() == -1) LevelCounts().FirstDeadEndLevelProgress = progress;
}
int GamePlayerViewHelper::GetFirstDeadEndLevelProgress() { return LevelCounts().FirstDeadEndLevelProgress; }

void GamePlayerViewHelper::IncreaseBoughtBagSpringAdCount() { ++LevelCounts().BoughtBagSpringAds; }

bool GamePlayerViewHelper::CanShowBagSpringAd() {
  const int limit = Player::ClientConfig::GameIntValue("reward_buy_ad_bag_spring_game_count", 1);
  // A limit of -1 means no limit. With the default of 1, the first advert passes as 0 < 1 and the
  // second fails as 1 < 1.
  return limit == -1 || LevelCounts().BoughtBagSpringAds < limit;
}

}  // namespace GameView
