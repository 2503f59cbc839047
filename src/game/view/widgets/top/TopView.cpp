/*
 * Fills the top bar for a level and passes coins and collected tiles on to its counters. Init
 * creates the coin data that SetCoin adds to, so it must run first; it also decides which counter,
 * if one can show at all, takes the left corner. That choice is kept in IsShowing and is not made
 * again until the next Init.
 */
#include "game/view/widgets/top/TopView.h"

#include <algorithm>
#include <array>

#include "engine/scene/Drawn.h"
#include "engine/scene/Node.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/level/ILevelSequence.h"
#include "game/core/service/ITileViewService.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileView.h"
#include "game/view/widgets/ScreenFit.h"
#include "remote/config/LanguageManager.h"

namespace GameView {

namespace {
constexpr int LevelTextId = 100100;
}

void TopView::Init(bool hasMultiPart) {
  _dropCoinData.emplace();
  auto& board = GameCore::GameManager::GetViewService<GameCore::ITileViewService>().GetLevelPlayData();
  // With a MaxZ of 5 the order is 61.
  Owner()->GetOrAdd<Engine::SortingGroup>()->SetOrder(board.MaxZ * 10 + 11);  // above the board's top layer
  _showAnimation->Play();

  const std::string level = std::to_string(GameCore::ILevelSequence::Current().GetCurrentLevelIndex());
  _levelText->SetText(Remote::LanguageManager::Instance().GetTextWithId(LevelTextId, "", {level}));
  // With a single part the text moves to the origin of its parent.
  if (!hasMultiPart) _levelText->Owner()->SetLocalPosition({});
  _topViewPartIndicator->SetHasMultipart(hasMultiPart);
  InitLeftTopSceneObject();
  _settingsButton->Init();
}

void TopView::InitLeftTopSceneObject() {
  std::array<ILeftTopComponent*, 2> counters{_corePlayCoin.Get(), _corePlayTiles.Get()};
  // Coin has priority 1 and Tiles 2, so the coins win when both could show.
  std::sort(counters.begin(), counters.end(),
            [](const auto* a, const auto* b) { return a->GetPriority() < b->GetPriority(); });
  bool isFound = false;
  for (ILeftTopComponent* counter : counters) {
    // Once one counter is found, the rest are hidden without being asked. Only the one that shows
    // is reset below.
    counter->IsShowing = !isFound && counter->CanShow();
    counter->GetSceneObject()->SetActive(counter->IsShowing);
    if (!counter->IsShowing) continue;
    isFound = true;
    counter->Reset();
  }
}

void TopView::AutoLayout() {
  ScreenFit::FitPlace(*Owner());
  ScreenFit::FitEnd(_showAnimation);
}

void TopView::FitAnew(float growth) { ScreenFit::FitAnew(*Owner(), _showAnimation, growth); }

void TopView::PlayNextPartAnimation(bool isFirstPart) {
  if (!isFirstPart) _topViewPartIndicator->PlayNextPartAnimation();
}

void TopView::PlayHideAnimation(Engine::Action callback) {
  // Stored before the animation starts, since HideAnimationFinish calls it.
  _topUpFinishedCallback = std::move(callback);
  _hideAnimation->Play();
}

// Empties the member before the call, so that an action which starts another hide can store a new
// callback without losing it.
void TopView::HideAnimationFinish() { std::exchange(_topUpFinishedCallback, {})(); }

void TopView::SetCoin(int count, GameCore::TileData* fromTile, Engine::Action finish) {
  GameCore::DropCoinData::AddGoldenTile();
  // Shows the sum without the new coins; the one after AddCoin travels with the flying coin. If
  // GetCoin gives 10 before and 15 after, the counter says +10 until the coin lands and then +15.
  _corePlayCoin->SetCoinNumber(GetCoin());
  _dropCoinData->AddCoin(count);
  TileView* view = fromTile ? GamePlayerViewHelper::GetTileView(*fromTile) : nullptr;
  if (view) return _corePlayCoin->Play(GetCoin(), view->Owner()->WorldPosition(), std::move(finish));
  // Without a tile, or a view to start from, there is no flight: the new sum shows at once and
  // finish is called here.
  _corePlayCoin->SetCoinNumber(GetCoin());
  finish();
}

void TopView::OnTilesCollected(int count) { _corePlayTiles->OnTilesCollected(count); }

void TopView::Describe(Engine::TypeBuilder<TopView>& type) {
  using T = TopView;
  type.Members<&T::_showAnimation, &T::_hideAnimation, &T::_levelText, &T::_topViewPartIndicator, &T::_settingsButton,
               &T::_corePlayCoin, &T::_corePlayTiles, &T::HideAnimationFinish>();
}

}  // namespace GameView
