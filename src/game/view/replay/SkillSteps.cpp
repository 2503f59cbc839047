/*
 * Shows skill tiles going off and props being used. UseSkill first lets GoOff play sound and burst
 * while the skill tile still has its view, then picks the step by skill type; UseProp does the
 * same for props without a burst. Some steps hand `finish` to an animation, others call it at once
 * because later records show the effect. An unknown type throws, which makes ActionHandler drop
 * the rest of the list.
 */
#include <stdexcept>

#include "engine/scene/Node.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/service/IStageViewService.h"
#include "game/core/service/ITileViewService.h"
#include "game/view/api/GameViewService.h"
#include "game/view/api/IBagView.h"
#include "game/view/api/ICheckerBoardView.h"
#include "game/view/api/IStagingView.h"
#include "game/view/replay/Feedback.h"
#include "game/view/replay/ReplaySteps.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileViewHelper.h"
#include "game/view/tiles/TileViewParticleHelper.h"
#include "game/view/tiles/attachments/MagnetViewHelper.h"
#include "game/view/tiles/attachments/PropellerViewHelper.h"

using GameCore::GameManager;
using GameCore::SkillActionModel;
using GameCore::SkillType;
using GameCore::TileData;
using GameCore::TileList;
using Player::AssetEnum;

namespace GameView::ReplaySteps {

namespace {

// The tiles that bombs hit leave the bar and the board when their rockets land.
void Bomb(SkillActionModel& record, GameViewService& service, Action finish) {
  // Needs at least one skill tile; the rockets start from the last one.
  const TileView* bomb = GamePlayerViewHelper::GetTileView(*record.SkillTiles.back());
  // Read before the tiles disappear on the next line, as the view may be gone afterwards.
  const Engine::Vec2 start = bomb ? bomb->Owner()->WorldPosition() : Engine::Vec2{};
  TileViewHelper::TileDisappearAnimation(record.SkillTiles);
  // The callback runs after the flight, so it holds its own copy of the updated tiles; the service
  // is held by reference and has to outlive the flight.
  PropellerViewHelper::PlayFlyAnimation(start, record.TargetTiles, service,
                                        [&service, updated = record.UpdatedTiles, finish] {
                                          service.GetObj<ICheckerBoardView>()->UpdateTileView(updated);
                                          service.GetObj<IBagView>()->SyncAndResetTiles();
                                          finish();
                                        });
}

// Propellers carry tiles of the board to the stage row, springs those of the bar. Nobody waits for the flights.
void SendToStage(SkillActionModel& record, GameViewService& service, Action finish) {
  // Decides whether the bar has to give up the tiles and close up afterwards; for a propeller the
  // bar is left alone.
  const bool isFromBag = record.SkillType == SkillType::Spring;
  for (TileData* tile : record.TargetTiles) {
    // The player may have taken the tile off the stage row already; a flight there would then show
    // it in the wrong place.
    if (HasMovedOn(*tile, GameCore::AreaEnum::StageArea)) continue;
    service.GetObj<IStagingView>()->FlyToStaging(*tile, {});
    if (isFromBag) service.GetObj<IBagView>()->FlyAway(*tile, {});
  }
  TileViewHelper::TileDisappearAnimation(record.SkillTiles);
  service.GetObj<ICheckerBoardView>()->UpdateTileView(record.UpdatedTiles);
  // Once after the loop, when the bar has let go of the last tile.
  if (isFromBag) service.GetObj<IBagView>()->SyncAndResetTiles();
  finish();
}

void PullByMagnet(SkillActionModel& record, GameViewService& service, Action finish) {
  // Without a skill tile the step ends here, before the board is refreshed and the magnet is
  // shown.
  if (record.SkillTiles.empty()) return finish();
  TileViewHelper::TileDisappearAnimation({record.SkillTiles.front()});
  service.GetObj<ICheckerBoardView>()->UpdateTileView(record.UpdatedTiles);
  // The magnet's animation is the part the replay waits for.
  MagnetViewHelper::Play(service, AssetEnum::super_magneto, finish);
}

std::vector<TileList> StageColumns() {
  return GameManager::GetViewService<GameCore::IStageViewService>().GetStagingTiles();
}

void Shuffle(GameViewService& service, Action finish) {
  // A copy, so that adding the stage row's tiles below does not change the level's own list.
  TileList tiles = GameManager::GetViewService<GameCore::ITileViewService>().GetLevelPlayData().TileDatas;
  // The board's shuffle gets the tiles of the stage row as well; the row itself is shuffled after
  // that, and `finish` goes to this second part.
  for (const TileList& column : StageColumns()) tiles.insert(tiles.end(), column.begin(), column.end());
  // The stage row as it is by then, perhaps that of the next part.
  service.GetObj<ICheckerBoardView>()->Shuffle(
      tiles, [&service, finish] { service.GetObj<IStagingView>()->Shuffle(StageColumns(), finish); });
}

// A skill tile goes off: with the sound of a prop, and what flies out of it.
void GoOff(const SkillActionModel& record, GameViewService& service) {
  if (record.SkillTiles.empty()) return;
  // The first argument merely selects a sound: a bomb borrows that of the magnet. The sound is
  // heard even if the tile has no view, the burst needs one for its place and scale.
  const auto show = [&](AssetEnum sound, TileViewParticleEnum burst) {
    PlayPropSound(sound);
    const TileView* view = GamePlayerViewHelper::GetTileView(*record.SkillTiles.back());
    if (!view) return;
    TileViewParticleHelper::PlayTileViewParticle(service, view->GetScale(), view->GetIconPosition(), burst);
  };
  switch (record.SkillType) {
    case SkillType::Bomb: return show(AssetEnum::magneto, TileViewParticleEnum::Firework);
    case SkillType::BagBomb: return show(AssetEnum::shuffle, TileViewParticleEnum::Sand);
    case SkillType::Propeller: return show(AssetEnum::propeller, TileViewParticleEnum::Confetti);
    case SkillType::Spring: return show(AssetEnum::spring, TileViewParticleEnum::Confetti);
    // The magic tile and the super magnet go off without sound or burst here.
    default: return;
  }
}

}  // namespace

void UseSkill(SkillActionModel& record, GameViewService& service, Action finish) {
  // Has to come before the switch, whose steps make the skill tile disappear.
  GoOff(record, service);
  switch (record.SkillType) {
    case SkillType::Bomb:
    case SkillType::BagBomb: return Bomb(record, service, finish);
    case SkillType::Propeller:
    case SkillType::Spring: return SendToStage(record, service, finish);
    case SkillType::MagicTile: return finish();  // shows by its matches
    case SkillType::SuperMagnetoTile: return PullByMagnet(record, service, finish);
    default: throw std::out_of_range("a skill that cannot be shown: " + std::to_string(int(record.SkillType)));
  }
}

void UseProp(GameCore::PropActionModel& record, GameViewService& service, Action finish) {
  PlayPropSound(record.PropType);
  // Both tests cover groups of props that the switch does not list; without this line they could
  // reach the default and throw.
  if (Player::IsRevive(record.PropType) || Player::IsExtraSpace(record.PropType)) return finish();
  switch (record.PropType) {
    case AssetEnum::magneto: return MagnetViewHelper::Play(service, record.PropType, finish);
    // Board and stage row shuffle one after the other, and only then does the replay go on.
    case AssetEnum::shuffle: return Shuffle(service, finish);
    case AssetEnum::add_skill:
    case AssetEnum::undo:
    case AssetEnum::storm:
    case AssetEnum::spring:
    case AssetEnum::propeller: return finish();  // show by the records that follow, as those above
    default: throw std::out_of_range("a prop that cannot be shown: " + std::to_string(int(record.PropType)));
  }
}

}  // namespace GameView::ReplaySteps
