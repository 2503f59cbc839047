/*
 * Turns the typed fields and buttons of a debug panel into level starts, star changes and pictures
 * of boards. A field that holds no number ends its handler without effect. The handlers that start
 * a level meet in OpenFromAnywhere, which copes with a level that is already running. The jump
 * first changes the player's progress and then opens whatever level is current after that.
 */
#include "app/debug/LevelDebugView.h"

#include <algorithm>
#include <iterator>

#include "app/auto/ScreenPlayer.h"
#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "engine/scene/Node.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/level/LevelManager.h"
#include "game/view/controller/DebugView.h"
#include "game/view/controller/GamePlayerView.h"
#include "game/view/controller/ScreenshotManager.h"
#include "kit/features/IStoryFeatures.h"
#include "kit/scenes/SceneActions.h"
#include "player/Ferrule.h"

namespace App {

using Engine::Invariant::ToInt;
using GameCore::LevelManager;

namespace {

// A running level is left through its own player, which gets the next level to go to; with none
// running the game scene is entered directly.
void OpenFromAnywhere(const GameCore::LevelInfo& level) {
  auto* running = ScreenPlayer::Level();
  running ? running->LeaveFor(level) : SceneActions::GotoGameScene(level);
}

}  // namespace

void LevelDebugView::OnClickLevelIndex() {
  const int number = ToInt(Text("LevelIndex")).value_or(0);
  if (number < 1) return;
  // The field counts from 1 and the index from 0, so 7 asks for index 6. A level without parts has
  // no board to play and is not opened.
  const auto level = LevelManager::Instance().GetLevelInfoByIndex(number - 1);
  if (level && !level->PartInfos.empty()) OpenFromAnywhere(*level);
}

void LevelDebugView::OnClickJumpLevel() {
  const int number = ToInt(Text("JumpLevels")).value_or(0);
  if (number <= 0) return;
  // Must come before the call below, which reads the current level anew instead of taking the
  // number.
  Player::Ferrule::DoAction("level_jump", number);
  OnClickLevelListKey();
}

void LevelDebugView::OnClickLevelListKey() {
  if (const auto level = LevelManager::Instance().GetCurrentLevelId()) OpenFromAnywhere(*level);
}

void LevelDebugView::OnClickAddStar() {
  // Unlike the level fields, 0 and negative numbers are passed on here.
  if (const auto stars = ToInt(Text("StarCount"))) IStoryFeatures::Current().UpdateStarCount(*stars);
}

// Of every board of the levels, as "7" or "5-20".
void LevelDebugView::OnClickPictures() {
  // A single number is both front and back, so "7" runs the loop once, while "5-20" runs it 16
  // times. An unreadable first number becomes last + 1 and the loop does not start.
  const auto numbers = Engine::Invariant::Split(Text("Pictures"), '-');
  const int last = ToInt(numbers.back()).value_or(0);
  GameCore::LevelInfo all;
  for (int number = ToInt(numbers.front()).value_or(last + 1); number <= last; ++number) {
    const auto level = LevelManager::Instance().GetLevelInfoByIndex(number - 1);
    // The parts of the levels are gathered in one LevelInfo, as the screenshots are started with a
    // single one. Numbers without a level are passed over.
    if (level) std::ranges::copy(level->PartInfos, std::back_inserter(all.PartInfos));
  }
  if (all.PartInfos.empty()) return;
  // Comes after the check for boards, so an empty range leaves the running level alone.
  if (auto* running = ScreenPlayer::Level()) running->UnloadScene();
  const std::string folder = (Engine::Folders::Cache() / "boards").string();
  GameView::ScreenshotManager::Instance().StartLevelScreenshotWithDataList(all, folder);
  Toast(folder);
  Owner()->SetActive(false);
}

void LevelDebugView::OnClickOverlay() {
  const auto* level = ScreenPlayer::Level();
  if (!level) return Toast("No level is open");
  level->Owner()->GetInChildren<GameView::DebugView>(true)->OnClickEntranceBtn();
  Owner()->SetActive(false);
}

void LevelDebugView::Describe(Engine::TypeBuilder<LevelDebugView>& type) {
  using T = LevelDebugView;
  type.Base<DebugPanel>();
  type.Members<&T::OnClickLevelIndex, &T::OnClickJumpLevel, &T::OnClickLevelListKey, &T::OnClickAddStar,
               &T::OnClickPictures, &T::OnClickOverlay>();
}

}  // namespace App
