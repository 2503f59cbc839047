#include "app/auto/ScreenPlayer.h"

#include <stdexcept>

#include "app/kit/scenes/SceneActions.h"
#include "engine/base/FrameLoop.h"
#include "engine/draw/Screen.h"
#include "engine/input/Input.h"
#include "engine/scene/Node.h"
#include "engine/scene/SceneLoader.h"
#include "engine/script/Script.h"
#include "engine/script/Things.h"
#include "framework/popup/FullScreenClickMask.h"
#include "game/core/GameManager.h"
#include "game/core/board/TileData.h"
#include "game/view/controller/GamePlayerView.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileView.h"

using Engine::FrameLoop;
using Engine::Vec2;
using GameCore::GameManager;
using GameCore::PartStatus;
namespace Things = Engine::Things;

namespace App {

namespace {

constexpr double Frame = 1.0 / 60;
constexpr double Patience = 10;  // seconds of the game

template <class Reached>
void WaitUntil(const std::string& what, const Reached& reached) {
  for (double waited = 0; !reached(); waited += Frame) {
    if (waited > Patience) throw std::runtime_error("This does not happen: " + what);
    FrameLoop::Instance().Step(Frame);
  }
}

const GameView::GamePlayerView* Level() {
  const Engine::Scene* scene = Engine::SceneLoader::Find(SceneActions::VelmoraPlayerSceneName);
  if (!scene) return nullptr;
  for (const Engine::Node* root : scene->Roots()) {
    if (const auto* view = root->GetInChildren<GameView::GamePlayerView>()) return view;
  }
  return nullptr;
}

bool IsMasked() { return Framework::FullScreenClickMask::Instance()->IsShown(); }

}  // namespace

void ScreenPlayer::OpenLevel() {
  const std::string failure = Engine::Script("tap Play").Play();
  if (!failure.empty()) throw std::runtime_error("The level cannot be opened: " + failure);
  WaitUntil("the board appears", [] { return Level() && GameView::GamePlayerViewHelper::TileViewCount() > 0 && !IsMasked(); });
}

void ScreenPlayer::Tap(const GameCore::TileData& tile) {
  Vec2 point;
  std::string obstacle;
  const auto isReached = [&] {
    const GameView::TileView* view = GameView::GamePlayerViewHelper::GetTileView(tile);
    if (!view) return false;
    point = Things::Middle(*view->Owner());
    obstacle = Things::Obstacle(*view->Owner(), point);
    return obstacle.empty();
  };
  try {
    WaitUntil("a tile can be touched", isReached);
  } catch (const std::runtime_error& error) {
    throw std::runtime_error(error.what() + std::string(": tile ") + std::to_string(tile.TileNum) + ", " + obstacle);
  }
  auto& input = Engine::Input::Instance();
  const Vec2 pixel = Engine::Screen::Instance().ToPixels(point);
  input.Press(pixel);
  FrameLoop::Instance().Step(Frame);
  input.Release(pixel);
  FrameLoop::Instance().Step(Frame);
}

bool ScreenPlayer::TapNext() {
  GameManager& game = GameManager::Instance();
  if (game.GetPartStatus() != PartStatus::OnGoing) return false;
  const GameCore::TileData* tile = _player.Choose(game);
  if (!tile) return false;
  Tap(*tile);
  return true;
}

bool ScreenPlayer::IsLevelOver() const {
  const PartStatus status = GameManager::Instance().GetPartStatus();
  return status != PartStatus::OnGoing && (status != PartStatus::Success || !GameManager::Instance().HasNextPart());
}

void ScreenPlayer::Settle() {
  WaitUntil("the level comes to rest", [] {
    const GameView::GamePlayerView* level = Level();
    return !level || (level->Replay().RunningCount() == 0 && !IsMasked());
  });
}

}  // namespace App
