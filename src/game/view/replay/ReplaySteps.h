#pragma once

#include "engine/base/Delegate.h"
#include "game/core/record/ActionModels.h"

namespace GameView {
class GameViewService;
}

// How each kind of record is shown. All of them call `finish` once. They throw when a record cannot be shown.
namespace GameView::ReplaySteps {

using Engine::Action;

// The player may be quicker than the replay: whether a tile that was to go to the area is somewhere else by now.
bool HasMovedOn(const GameCore::TileData& tile, GameCore::AreaEnum area);

void Move(GameCore::MoveActionModel& record, GameViewService& service, Action finish);
void MatchInBag(GameCore::BagMatchActionModel& record, GameViewService& service, Action finish);
void AddTiles(GameCore::AddTileActionModel& record, GameViewService& service, Action finish);
void UpdateTiles(GameCore::UpdateTileActionModel& record, GameViewService& service, Action finish);
void Transform(GameCore::TransformActionModel& record, GameViewService& service, Action finish);
void AcquireAsset(GameCore::AcquireAssetActionModel& record, GameViewService& service, Action finish);
void ShowTips(GameCore::ShowTipsActionModel& record, GameViewService& service, Action finish);
void UseSkill(GameCore::SkillActionModel& record, GameViewService& service, Action finish);
void UseProp(GameCore::PropActionModel& record, GameViewService& service, Action finish);
void MatchBlocker(GameCore::BlockerMatchActionModel& record, GameViewService& service, Action finish);
void RemoveDebuffs(GameCore::DebuffRemoveActionModel& record, GameViewService& service, Action finish);
void ChangeDebuffs(GameCore::DebuffStateChangeActionModel& record, GameViewService& service, Action finish);

}  // namespace GameView::ReplaySteps
