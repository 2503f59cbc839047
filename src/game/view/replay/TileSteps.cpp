/*
 * Shows tiles that move, match, appear or change. The steps look up what a record concerns,
 * refresh the tiles it affects and pass `finish` to the view that animates. As the game's data may
 * be ahead of the replay, HasMovedOn compares a tile's present area with the one in the record,
 * and Move, AddTiles and ShowPrizes skip what is out of date. Where several animations run
 * together, AfterAll gathers their ends into one call.
 */
#include <stdexcept>

#include "engine/scene/Node.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/audio/AudioManager.h"
#include "game/core/GameManager.h"
#include "game/core/board/TileData.h"
#include "game/core/catalogue/TileModel.h"
#include "game/core/rule/TileArea.h"
#include "game/view/api/AfterAll.h"
#include "game/view/api/GameViewService.h"
#include "game/view/api/IBagView.h"
#include "game/view/api/ICheckerBoardView.h"
#include "game/view/api/IStagingView.h"
#include "game/view/api/ITopView.h"
#include "game/view/layout/LayoutHelper.h"
#include "game/view/replay/Feedback.h"
#include "game/view/replay/ReplaySteps.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileTipsHelper.h"
#include "game/view/tiles/TileViewHelper.h"
#include "game/view/tiles/TileViewParticleHelper.h"
#include "game/view/tiles/attachments/PropellerViewHelper.h"
#include "kit/assets/LoadAssetPath.h"

using GameCore::AreaEnum;
using GameCore::TileData;
using GameCore::TileList;

namespace GameView::ReplaySteps {

namespace {

// The replay waits this long after a transformation, whatever the animations it has started are
// doing.
constexpr float SecondsOfTransform = 0.15f;

// The names stand in the order of AreaEnum and are indexed by its value without a check, so a new
// area needs its name here.
std::string NameOf(AreaEnum area) {
  constexpr const char* names[] = {"None", "RabbitArea", "CoreArea", "StageArea", "BagArea", "TopArea"};
  return names[static_cast<int>(area)];
}

// The new tiles are there at once; each swells up in a ring of sparks.
void ShowStreakTiles(const TileList& tiles, GameViewService& service, Action finish) {
  // Expects one call per tile. With three tiles of which one has no view, that one reports at once
  // and the other two when their animations end.
  const Action shown = AfterAll(tiles.size(), std::move(finish));
  for (TileData* tile : tiles) {
    TileView* view = GamePlayerViewHelper::GetTileView(*tile);
    if (!view) {
      // A tile that is skipped must still be counted, or `finish` would never be called.
      shown();
      continue;
    }
    TileViewParticleHelper::PlayTileViewParticle(service, view->GetScale(), view->Owner()->WorldPosition(),
                                                 TileViewParticleEnum::MagicTileShow, 0);
    view->Animation().MagicTileShowAnimation(shown);
  }
}

// A gift opens, and each prize flies to its place as a star.
void ShowPrizes(const GameCore::AddTileActionModel& record, TileView& gift, GameViewService& service, Action finish) {
  const Engine::Vec2 start = gift.GetIconPosition();
  // The gift keeps its icon if its model names none for the open state.
  if (const std::string& open = record.FromTile->GetModel().OpenIcon; !open.empty()) gift.ShowIcon(open);
  PlayFeedback("coreplay_enemy_closet");
  TileViewParticleHelper::PlayTileViewParticle(service, gift.GetScale(), start, TileViewParticleEnum::Confetti);
  auto* board = service.GetObj<ICheckerBoardView>();
  const Action shown = AfterAll(record.AddedTiles.size(), std::move(finish));
  for (TileData* tile : record.AddedTiles) {
    // The layout gives a place within the board's effect parent, while the flight needs world
    // coordinates.
    const Engine::Vec2 end = board->GetEffectParentView()->ToWorld(LayoutHelper::GetTilePosition(*tile));
    PropellerViewHelper::Fly(App::LoadAssetPath::SkillPropellerTemplate, start, end, service, [=, &service] {
      // Asked on landing, not at take-off: by then a shuffle may have given the tile a view, or
      // the player may have used it. Either way the prize is just counted as shown.
      if (GamePlayerViewHelper::GetTileView(*tile) || HasMovedOn(*tile, AreaEnum::CoreArea)) return shown();
      // The view is added first, and its callback then swells this single tile, which reports to
      // the shared count.
      board->AddTileView({tile}, false, false, [=, &service] { ShowStreakTiles({tile}, service, shown); });
    });
  }
}

// A blocker grows, in a shower of gold.
void ShowGrowth(const GameCore::TransformActionModel& record, GameViewService& service) {
  // An empty icon means that nothing grows. Otherwise the first transformed tile is the blocker,
  // so the list must not be empty then.
  TileView* view = record.Icon.empty() ? nullptr : GamePlayerViewHelper::GetTileView(*record.TransformTiles.front());
  if (!view) return;
  view->ShowIcon(record.Icon);
  constexpr int State = 1;  // of a golden tile
  TileViewParticleHelper::PlayTileViewParticle(service, view->GetScale(), view->GetIconPosition(),
                                               TileViewParticleEnum::GoldenTile, State);
}

}  // namespace

void Move(GameCore::MoveActionModel& record, GameViewService& service, Action finish) {
  TileData& tile = *record.Tile;
  // Happens before any test below, so the affected tiles are refreshed even if the move itself is
  // skipped or refused.
  service.GetObj<ICheckerBoardView>()->UpdateTileView(record.UpdatedTiles);
  // These three areas have a flight; for others the exception ends the replay of this list.
  if (record.To != AreaEnum::CoreArea && record.To != AreaEnum::StageArea && record.To != AreaEnum::BagArea) {
    throw std::logic_error("未处理的 MoveAction：" + NameOf(record.From) + " ===> " + NameOf(record.To));
  }
  // A shuffle may have dealt it to the board meanwhile: the bar has to let go of it all the same.
  const bool hasLeftBar = record.From == AreaEnum::BagArea && HasMovedOn(tile, AreaEnum::BagArea);
  // Take a tile sent from the bar back to the board. If it is on the board now, the bar lets go
  // and the flight below follows. If the player has put it into the bar again, the bar keeps it
  // and the next line ends the step.
  if (hasLeftBar) service.GetObj<IBagView>()->FlyAway(tile, {});
  if (HasMovedOn(tile, record.To)) return finish();
  if (record.To == AreaEnum::CoreArea) {
    Framework::AudioManager::Instance().PlayWithKey("button_click02");
    return service.GetObj<ICheckerBoardView>()->FlyToCore(tile, finish);
  }
  if (record.To == AreaEnum::StageArea) return service.GetObj<IStagingView>()->FlyToStaging(tile, finish);
  service.GetObj<IBagView>()->FlyToBag(tile, finish);
}

bool HasMovedOn(const TileData& tile, AreaEnum area) {
  const AreaEnum now = GameCore::GetTileArea(GameCore::GameManager::Instance().GetDataServices(), tile);
  // A tile meant for the bar that is in no area now has been matched there. It counts as arrived,
  // so its flight is still shown; for any other target, no area means that it has moved on.
  const bool isMatched = area == AreaEnum::BagArea && now == AreaEnum::None;
  return now != area && !isMatched;
}

void MatchInBag(GameCore::BagMatchActionModel& record, GameViewService& service, Action finish) {
  PlayFeedback("coreplay_match");
  // Taken by value for the callback, which runs when the match animation has ended.
  const int count = static_cast<int>(record.Match3Tiles.size());
  service.GetObj<IBagView>()->DoMatch3(record.Match3Tiles, [&service, count, finish] {
    // The top view learns of the collected tiles before the next record starts.
    service.GetObj<ITopView>()->OnTilesCollected(count);
    finish();
  });
}

void AddTiles(GameCore::AddTileActionModel& record, GameViewService& service, Action finish) {
  if (record.AddToArea == AreaEnum::StageArea) {
    return service.GetObj<IStagingView>()->AddNewTilesToStaging(record.AddedTiles, finish);
  }
  if (record.AddToArea != AreaEnum::CoreArea) throw std::logic_error("AddTile 类型不支持");

  // A shuffle shows all tiles that are there: some may be used up before their turn comes here.
  std::erase_if(record.AddedTiles, [](const TileData* tile) { return HasMovedOn(*tile, AreaEnum::CoreArea); });
  auto* board = service.GetObj<ICheckerBoardView>();
  // With a view for the source tile the gift animation is used, whatever the animation type says;
  // without one the type decides.
  TileView* gift = record.FromTile ? GamePlayerViewHelper::GetTileView(*record.FromTile) : nullptr;
  if (gift) {
    ShowPrizes(record, *gift, service, std::move(finish));
  } else if (record.AnimationType == GameCore::AddTileAnimationType::WinningStreak) {
    // With no tile left there is no animation to wait for.
    if (record.AddedTiles.empty()) return finish();
    board->AddTileView(record.AddedTiles, false, false,
                       [tiles = record.AddedTiles, &service, finish] { ShowStreakTiles(tiles, service, finish); });
  } else {
    board->AddTileView(record.AddedTiles, false, true, finish);
  }
  // Runs as soon as the adding has been started, not when its animation is over.
  board->UpdateTileView(record.UpdatedTiles);
}

void UpdateTiles(GameCore::UpdateTileActionModel& record, GameViewService& service, Action finish) {
  service.GetObj<ICheckerBoardView>()->UpdateTileView(record.UpdatedTiles);
  finish();
}

void Transform(GameCore::TransformActionModel& record, GameViewService& service, Action finish) {
  auto* board = service.GetObj<ICheckerBoardView>();
  board->TransformTileView(record.TransformTiles);
  // Comes after the general transformation, so that the growth icon is the one set last.
  ShowGrowth(record, service);
  board->UpdateTileView(record.UpdatedTiles);
  TileViewHelper::TileDisappearAnimation(record.DisappearedTiles);
  Foundation::CoroutineUtil::DispatchAfter(SecondsOfTransform, finish);
}

void AcquireAsset(GameCore::AcquireAssetActionModel& record, GameViewService& service, Action finish) {
  if (record.AssetId == static_cast<int>(Player::AssetEnum::coin)) {
    // The coins get an empty callback: the replay goes on while they are still being shown. Other
    // assets have nothing to show here.
    service.GetObj<ITopView>()->SetCoin(record.AssetCount, record.Tile, {});
  }
  finish();
}

void ShowTips(GameCore::ShowTipsActionModel& record, GameViewService& service, Action finish) {
  TileTipsHelper::ShowTips(service, *record.Tile);
  finish();
}

}  // namespace GameView::ReplaySteps
