/*
 * Drives the game as a person would, by pressing points on the screen and stepping the frames
 * itself. OpenLevel and AwaitBoard lead to a board without popups; TapNext then lets _player
 * choose a tile and taps it. Both kinds of Tap end in the one for nodes, which waits until nothing
 * covers the target. Waiting goes through WaitUntil, which throws when its condition does not come
 * true in time. AnswerPopup clears popups out of the way and says whether it pressed anything.
 */
#include "app/auto/ScreenPlayer.h"

#include <stdexcept>

#include "engine/base/FrameLoop.h"
#include "engine/draw/Screen.h"
#include "engine/input/BoxArea.h"
#include "engine/input/Input.h"
#include "engine/scene/Node.h"
#include "engine/scene/SceneLoader.h"
#include "engine/script/Things.h"
#include "framework/popup/FullScreenClickMask.h"
#include "game/core/GameManager.h"
#include "game/core/board/TileData.h"
#include "game/view/controller/GamePlayerView.h"
#include "game/view/hints/BeginnerGuideControl.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileView.h"
#include "kit/scenes/SceneActions.h"

using Engine::FrameLoop;
using Engine::Vec2;
using GameCore::GameManager;
using GameCore::PartStatus;
namespace Things = Engine::Things;

namespace App {

namespace {

constexpr double Frame = 1.0 / 60;
constexpr double Patience = 30;  // seconds of the game: many rewards may come one after another

// Tests before it steps, so a condition that holds already costs no frame. Patience is counted in
// steps, about 1800 of 1/60 second, and not by the clock. The condition may tap and so step frames
// itself; those are not counted.
template <class Reached>
void WaitUntil(const std::string& what, const Reached& reached) {
  for (double waited = 0; !reached(); waited += Frame) {
    if (waited > Patience) throw std::runtime_error("This does not happen: " + what);
    FrameLoop::Instance().Step(Frame);
  }
}

bool IsMasked() { return Framework::FullScreenClickMask::Instance()->IsShown(); }

}  // namespace

// Hints are for people: they would keep touches from everything else.
ScreenPlayer::ScreenPlayer(uint32_t seed) : _player(seed) { GameView::BeginnerGuideControl::SetAllowed(false); }
// Allows hints again whatever was set before the constructor, so the lives of two players should
// not overlap.
ScreenPlayer::~ScreenPlayer() { GameView::BeginnerGuideControl::SetAllowed(true); }

GameView::GamePlayerView* ScreenPlayer::Level() {
  const Engine::Scene* scene = Engine::SceneLoader::Find(SceneActions::VelmoraPlayerSceneName);
  if (!scene) return nullptr;
  for (const Engine::Node* root : scene->Roots()) {
    if (auto* view = root->GetInChildren<GameView::GamePlayerView>()) return view;
  }
  return nullptr;
}

void ScreenPlayer::OpenLevel() {
  FrameLoop::Instance().Step(Frame);  // a new home scene lays itself out
  const Engine::Node* play = nullptr;
  WaitUntil("a level can be opened", [&] {
    play = Things::Find("Play");
    // An empty obstacle means that a touch in the middle would reach the button.
    const bool isReached = play && Things::Obstacle(*play, Things::Middle(*play)).empty();
    if (!isReached) AnswerPopup(false);  // a reward, perhaps
    return isReached;
  });
  Tap(*play);
  AwaitBoard();
}

void ScreenPlayer::AwaitBoard() {
  WaitUntil("the board appears", [this] {
    if (!Level()) AnswerPopup(false);  // the one that offers boosters
    return Level() && GameView::GamePlayerViewHelper::TileViewCount() > 0 && !IsMasked();
  });
  // AnswerPopup returns true after each press, so this goes on until a look finds nothing more to
  // press.
  WaitUntil("the tip closes", [this] { return !AnswerPopup(false); });
}

void ScreenPlayer::Tap(const GameCore::TileData& tile) {
  const GameView::TileView* view = nullptr;
  // The view may come some frames after the tile, and a tile without one cannot be tapped.
  WaitUntil("tile " + std::to_string(tile.TileNum) + " has a view", [&] {
    view = GameView::GamePlayerViewHelper::GetTileView(tile);
    return view != nullptr;
  });
  // An offer opens as soon as its advert is there.
  if (!Things::Obstacle(*view->Owner(), Things::Middle(*view->Owner())).empty()) AnswerPopup(false);
  Tap(*view->Owner());
}

void ScreenPlayer::Tap(const Engine::Node& node) {
  Vec2 point;
  std::string obstacle;
  const auto isReached = [&] {
    point = Things::Middle(node);
    obstacle = Things::Obstacle(node, point);
    // Also waits until a press at this point no longer counts as the second click of a pair.
    return obstacle.empty() && !Engine::Input::Instance().IsSecondClick(point);
  };
  try {
    WaitUntil("touches reach " + node.Path(), isReached);
  } catch (const std::runtime_error& error) {
    // Adds what lay in the way at the last look. Nothing follows the colon if only the second
    // click held the tap back.
    throw std::runtime_error(error.what() + (": " + obstacle));
  }
  auto& input = Engine::Input::Instance();
  const Vec2 pixel = Engine::Screen::Instance().ToPixels(point);
  input.Press(pixel);
  // Press and release fall into separate frames, and the second step lets the game act on the
  // release before Tap returns.
  FrameLoop::Instance().Step(Frame);
  input.Release(pixel);
  FrameLoop::Instance().Step(Frame);
}

// Goes through the table from the top and presses the first button that is found. A popup without
// the named button does not end the search, so PreGamePopup gets "Play" if it has one and "Close"
// from its later row if not. The order of the rows therefore matters. Popups that no row settles
// are left to CloseAny.
bool ScreenPlayer::AnswerPopup(bool revives) {
  const std::pair<const char*, const char*> buttons[] = {
      {"GuidePopup", "Close"},
      {"BuyPropPopup", "Close"},
      {"RateAlert", "Close"},
      {"OutOfSpaceRetainPopup", revives ? "PlayOn" : "Close"},
      {"LevelFailedPopup", "Close"},
      {"LevelPassPopup", "Home"},
      {"LetHelpPopup", "Close"},
      {"NoMoreSpacePopup", "Close"},
      {"AssetsPopup", "Tap"},
      {"PreGamePopup", "Play"},
      {"PreGameWinningStreakPopup", "Play"},
      {"PreGamePopup", "Close"},
      {"PreGameWinningStreakPopup", "Close"},  // it offers another try
  };
  for (const auto& [popup, button] : buttons) {
    const Engine::Node* node = Things::Find(popup);
    if (!node) continue;
    for (const auto* area : node->GetAllInChildren<Engine::BoxArea>()) {
      if (area->Owner()->Name() != button) continue;
      // Throws, as Tap does, if something keeps covering the button.
      Tap(*area->Owner());
      return true;
    }
  }
  return CloseAny();
}

// Events and offers open popups of their own; all of them can be closed.
bool ScreenPlayer::CloseAny() {
  const Engine::Node* popups = Things::Find("PopupParent");
  if (!popups) return false;
  for (const auto* area : popups->GetAllInChildren<Engine::BoxArea>()) {
    const Engine::Node& node = *area->Owner();
    // A covered button is passed over, since Tap would wait for it until it throws; the popup on
    // top has to go first.
    if (node.Name() != "Close" || !Things::Obstacle(node, Things::Middle(node)).empty()) continue;
    Tap(node);
    return true;
  }
  return false;
}

bool ScreenPlayer::TapNext() {
  GameManager& game = GameManager::Instance();
  // Also false between two parts of a level, so callers need IsLevelOver to tell a pause from the
  // end.
  if (game.GetPartStatus() != PartStatus::OnGoing) return false;
  const GameCore::TileData* tile = _player.Choose(game);
  if (!tile) return false;
  Tap(*tile);
  return true;
}

bool ScreenPlayer::IsLevelOver() const {
  const PartStatus status = GameManager::Instance().GetPartStatus();
  // A part that is won ends the level only if no other follows; a status other than OnGoing and
  // Success ends it at once.
  return status != PartStatus::OnGoing && (status != PartStatus::Success || !GameManager::Instance().HasNextPart());
}

void ScreenPlayer::Settle() {
  WaitUntil("the level comes to rest", [] {
    const GameView::GamePlayerView* level = Level();
    // Without a level there is nothing to wait for. Otherwise the running replays must be done and
    // the click mask gone.
    return !level || (level->Replay().RunningCount() == 0 && !IsMasked());
  });
}

}  // namespace App
