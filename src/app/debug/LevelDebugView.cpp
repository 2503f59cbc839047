#include "app/debug/LevelDebugView.h"

#include "engine/base/Invariant.h"
#include "game/core/level/LevelManager.h"
#include "kit/features/IStoryFeatures.h"
#include "kit/scenes/SceneActions.h"
#include "player/Ferrule.h"

namespace App {

using Engine::Invariant::ToInt;
using GameCore::LevelManager;

void LevelDebugView::OnClickLevelIndex() {
  const int number = ToInt(Text("LevelIndex")).value_or(0);
  if (number < 1) return;
  const auto level = LevelManager::Instance().GetLevelInfoByIndex(number - 1);
  if (level && !level->PartInfos.empty()) SceneActions::GotoGameScene(*level);
}

void LevelDebugView::OnClickJumpLevel() {
  const int number = ToInt(Text("JumpLevels")).value_or(0);
  if (number <= 0) return;
  Player::Ferrule::DoAction("level_jump", number);
  OnClickLevelListKey();
}

void LevelDebugView::OnClickLevelListKey() {
  if (const auto level = LevelManager::Instance().GetCurrentLevelId()) SceneActions::GotoGameScene(*level);
}

void LevelDebugView::OnClickAddStar() {
  if (const auto stars = ToInt(Text("StarCount"))) IStoryFeatures::Current().UpdateStarCount(*stars);
}

void LevelDebugView::Describe(Engine::TypeBuilder<LevelDebugView>& type) {
  type.Base<DebugPanel>();
  type.Method("OnClickLevelIndex", &LevelDebugView::OnClickLevelIndex);
  type.Method("OnClickJumpLevel", &LevelDebugView::OnClickJumpLevel);
  type.Method("OnClickLevelListKey", &LevelDebugView::OnClickLevelListKey);
  type.Method("OnClickAddStar", &LevelDebugView::OnClickAddStar);
}

}  // namespace App
