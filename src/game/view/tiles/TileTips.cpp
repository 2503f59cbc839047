/*
 * Shows a bubble with the icon of the tile that a blocker waits for, then gives it back to its
 * pool. ShowTips sets the icon, lifts the bubble over earlier ones and schedules Hide.
 */
#include "game/view/tiles/TileTips.h"

#include "foundation/threading/CoroutineUtil.h"
#include "framework/pool/RecyclableObjectManager.h"
#include "game/core/board/TileData.h"
#include "game/core/catalogue/TileConfigManager.h"
#include "kit/assets/LoadAssetsManager.h"

namespace GameView {

namespace {

constexpr float Seconds = 1.25f;

// Of the tile that the blocker waits for; empty when it waits for none.
std::string IconFor(const GameCore::TileData& blocker) {
  const auto& condition = blocker.GetModel().MatchCondition;
  const auto* waitsFor = condition.GetConditionTile();
  // The model is looked up only for a Conditional match that names a tile with an id above 0.
  if (condition.MatchType != GameCore::MatchType::Conditional || !waitsFor || waitsFor->TileId <= 0) return "";
  return GameCore::TileConfigManager::Instance().GetTileModel(waitsFor->TileId).Icon;
}

}  // namespace

void TileTips::ShowTips(const GameCore::TileData& blocker) {
  if (blocker.IsBlockerTile()) {
    _tipsIcon->SetSprite(App::LoadAssetsManager::Instance().GetSpriteByAtlasNameAndName("Common", IconFor(blocker)));
  }
  // The counter is shared by all bubbles and only grows: the first gets 1, the next 2, so the
  // newest lies on top.
  Owner()->Get<Engine::SortingGroup>()->SetOrder(++_tipsOrder);
  Foundation::CoroutineUtil::DispatchAfter(Seconds, Engine::Bind(this, &TileTips::Hide));
}

void TileTips::Hide() { Framework::RecyclableObjectManager::Instance().Recycle(*this); }

void TileTips::Describe(Engine::TypeBuilder<TileTips>& type) { type.Member("Icon", &TileTips::_tipsIcon); }

}  // namespace GameView
