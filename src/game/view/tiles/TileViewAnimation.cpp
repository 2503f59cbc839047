/*
 * Starts and stops the tweens of one tile's view and keeps, for each kind of animation, the
 * callbacks of those who wait for it. A flight notes its destination in _place, takes over the
 * callbacks of whatever it interrupts, stops the tweens that would work against it and then starts
 * its own. When a tween ends, a handler registered in Describe empties the matching Waiting.
 * _place also decides what is accepted later: a fly-in needs Board, a shift within the bar needs
 * Bag. Before a view is reused, StopAnimation halts the tweens and TakeWaiting hands out the
 * callbacks that are left.
 */
#include "game/view/tiles/TileViewAnimation.h"

#include <algorithm>
#include <utility>

#include "engine/base/Log.h"
#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/service/ITileViewService.h"
#include "game/view/layout/LayoutHelper.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileConfig.h"
#include "game/view/tiles/TileView.h"
#include "game/view/tiles/TileViewHelper.h"

namespace GameView {

using Engine::Action;
using Engine::Vec2;

namespace {

void Tell(const std::vector<Action>& finished) {
  for (const Action& each : finished) Engine::Guarded("the end of a tile's animation", each);
}

void Play(Engine::TweenComponent& tween, auto end) {
  tween.SetEnd(end);
  tween.Play();
}

}  // namespace

void TileViewAnimation::Waiting::Add(const Action& finished, Action landed) {
  if (finished) Finished.push_back(finished);
  // Callbacks for finished pile up, but landed is replaced, even by an empty one. After two
  // fly-ins in a row both finished callbacks are kept and just the second landed.
  Landed = std::move(landed);
}

void TileViewAnimation::Waiting::Tell() {
  // Both members are emptied before anything is called. A callback may start the next animation of
  // the same kind, and what that adds must wait for its own end instead of being told or wiped
  // here.
  const auto finished = std::exchange(Finished, {});
  Engine::Guarded("the landing of a tile", std::exchange(Landed, {}));
  GameView::Tell(finished);
}

void TileViewAnimation::Waiting::MoveTo(std::vector<Action>& others) {
  std::ranges::move(std::exchange(Finished, {}), std::back_inserter(others));
  Landed = {};
}

TileView& TileViewAnimation::View() const { return *Owner()->Get<TileView>(); }

// --- Onto the board

void TileViewAnimation::AppearAnimation(bool needDelay, bool needAnimation, Action finished, Action landed) {
  // Once the tile has left the board its position belongs to a flight, so the caller is told at
  // once and landed is dropped.
  if (!IsOnBoard()) return finished();
  const Vec2 place = LayoutHelper::GetTilePosition(View().GetTileData());
  _appearing.Add(finished, std::move(landed));
  if (!needAnimation) {
    Owner()->SetLocalPosition(place);
    // The same handler as at the tween's end, so landed and finished have already run when this
    // call returns.
    AppearComplete();
    return;
  }
  // Play is given just the end of the way, so the start has to be set on the node first.
  Owner()->SetLocalPosition(place + AppearOffset());
  _appearAnimation->Delay = needDelay ? AppearDelay() : 0;
  Play(*_appearAnimation, place);
}

// From beyond the edge of the screen.
Vec2 TileViewAnimation::AppearOffset() const {
  const Vec2 board = LayoutInfo::TileViewSize * Vec2{static_cast<float>(TileViewHelper::LevelWidth()),
                                                     static_cast<float>(TileViewHelper::LevelHeight())};
  // The board's size counts half-cells, so a quarter of the product is half the board's extent.
  // With a screen 1000 wide, tiles 100 wide and a level width of 8, X is 500 + 200 = 700. One axis
  // is then set to 0, which keeps the way straight.
  const Vec2 offset = Framework::LayoutControl::GetScreenSize() * 0.5f + board * 0.25f;
  return TileConfig::IsY ? Vec2{0, offset.Y} : Vec2{offset.X, 0};
}

// What has the shortest way lands first, upper layers after lower ones: from above the lowest row, from left to right.
float TileViewAnimation::AppearDelay() const {
  const auto& tile = View().GetTileData();
  const auto& board = GameCore::GameManager::GetViewService<GameCore::ITileViewService>().GetLevelPlayData();
  // Counts the steps from the side where the tiles come to rest first. With IsY, a height of 10
  // and a tile at X 2, Y 7, Z 1, the row is 3 and the column 3, so the delay is two Z steps, three
  // Y steps and three X steps.
  const int row = TileConfig::IsY ? board.LevelHeight - tile.Y : tile.Y + 1;
  const int column = TileConfig::IsY ? tile.X + 1 : board.LevelWidth - tile.X;
  return TileConfig::ZDelayTime * static_cast<float>(tile.Z + 1) + TileConfig::YDelayTime * static_cast<float>(row) +
         TileConfig::XDelayTime * static_cast<float>(column);
}

// --- Shade and press

void TileViewAnimation::CoverAppearAnimation() {
  // Shading and unshading are separate tweens, so each stops the other first; otherwise both would
  // work on the shade at once. This one gets its end here because the opacity is configured, while
  // the other plays as the template has it.
  _coverDisappearAnimation->Stop();
  Play(*_coverAppearAnimation, TileViewHelper::TileCoverAlpha());
}

void TileViewAnimation::CoverDisappearAnimation() {
  _coverAppearAnimation->Stop();
  _coverDisappearAnimation->Play(false);
}

void TileViewAnimation::ClickDownAnimation() {
  _clickUpAnimation->Stop();
  Play(*_clickDownAnimation, View().GetScale() * TileConfig::PressedScale);
}

void TileViewAnimation::ClickUpAnimation() {
  _clickDownAnimation->Stop();
  Play(*_clickUpAnimation, View().GetScale());
}

// --- Flights

void TileViewAnimation::MoveToBag(Vec2 end, Action finished) {
  CoverDisappearAnimation();
  // SettleInBag goes in as landed: if another flight takes over, the tile is not squeezed to the
  // bar's scale afterwards, yet finished is still told.
  Fly(Place::Bag, end, TileConfig::ScaleInBag, finished, Engine::Bind(this, &TileViewAnimation::SettleInBag));
}

void TileViewAnimation::SettleInBag() {
  // Jumps to the landing scale and eases back to the bar's. The changed duration does no harm to
  // later flights, since Fly sets it anew for each.
  Owner()->SetLocalScale(TileConfig::ScaleInBag * TileConfig::LandingScale);
  _flyScaleAnimation->Duration = TileConfig::LandingTime;
  Play(*_flyScaleAnimation, TileConfig::ScaleInBag);
}

void TileViewAnimation::MoveToStaging(Vec2 end, Action finished) {
  CoverDisappearAnimation();  // a propeller also takes tiles that it has just uncovered
  Fly(Place::Stage, end, View().GetScale(), finished, {});
}

void TileViewAnimation::MoveToCorePlay(Vec2 end, Action finished, Action landed) {
  const float scale = View().GetScale();
  Fly(Place::Board, end, scale, finished, std::move(landed));
  // This has to follow Fly, which starts the plain scaling and stops the leap. Here the leap takes
  // the scaling's place, and both would otherwise drive the tile's scale.
  _flyScaleAnimation->Stop();
  Owner()->SetLocalScale(scale * TileConfig::LeapingScale);  // its height in the middle of the leap
  Play(*_leapAnimation, scale);
}

void TileViewAnimation::Fly(Place place, Vec2 end, float scale, const Action& finished, Action landed) {
  _place = place;
  View().SetTouchable(false);
  // The callbacks of an interrupted fly-in or flight are collected before the new one is added, or
  // the new one would be told at once too. They are told at the very end, when this flight is
  // fully set up, so a callback that starts another animation replaces a complete flight and is
  // not overridden by the rest of this method.
  std::vector<Action> cutShort;
  _appearing.MoveTo(cutShort);
  _flying.MoveTo(cutShort);
  StopMoves();
  _leapAnimation->Stop();
  _appearAnimation->Stop();
  _clickDownAnimation->Stop();
  _clickUpAnimation->Stop();

  _flying.Add(finished, std::move(landed));
  // Within the board the flight takes as long as the leap, whatever the distance, so that position
  // and scale run for the same time.
  const float seconds = place == Place::Board ? _leapAnimation->Duration : FlightTime(end);
  _flyAnimation->Duration = _flyScaleAnimation->Duration = seconds;
  Play(*_flyScaleAnimation, scale);
  Play(*_flyAnimation, end);
  Tell(cutShort);
}

void TileViewAnimation::ClickComplete() {
  // A tile in the bar stays untouchable; elsewhere touches come back. This is done before the
  // callbacks run, so that they can still change it.
  View().SetTouchable(_place != Place::Bag);
  _flying.Tell();
}

float TileViewAnimation::FlightTime(Vec2 end) const {
  const float distance = Vec2::Distance(Owner()->LocalPosition(), end);
  // MoveSpeed is multiplied, so it is time per unit of distance: a larger value makes slower
  // flights. At 0.001 with a minimum of 0.2, a distance of 500 takes 0.5, and one of 100 takes 0.2
  // instead of 0.1.
  return std::max(distance * TileConfig::MoveSpeed, TileConfig::MoveAnimationMinTime);
}

void TileViewAnimation::StopMoves() {
  // Leaves _flying alone, so the callbacks of a flight outlive a shift that cuts it short.
  for (const Tween& tween : {_flyAnimation, _moveLeftAnimation, _moveRightAnimation, _moveChangeAnimation}) {
    tween->Stop();
  }
}

// --- Within the bar

void TileViewAnimation::Shift(const Tween& tween, Vec2 end) {
  // A tile may have been sent on to the board or the stage row in the meantime; a late shift must
  // not pull it back.
  if (_place != Place::Bag) return;
  StopMoves();
  Play(*tween, end);
}

void TileViewAnimation::MoveLeftTileAnimation(Vec2 end) { Shift(_moveLeftAnimation, end); }
void TileViewAnimation::MoveRightTileAnimation(Vec2 end) { Shift(_moveRightAnimation, end); }

// Not before those that shift to the left beside it.
void TileViewAnimation::MoveChangeAnimation(Vec2 end) {
  // With a flight time of 0.2 and a left shift of 0.25 after a delay of 0.1, the tile takes 0.35.
  _moveChangeAnimation->Duration = std::max(FlightTime(end), _moveLeftAnimation->Duration + _moveLeftAnimation->Delay);
  Shift(_moveChangeAnimation, end);
}

// --- The end of a tile

void TileViewAnimation::DisappearAnimation(Action finished) {
  View().SetTouchable(false);
  _vanishing.Add(finished);
  _disappearAnimation->Play(false);
}

void TileViewAnimation::Match3DisAppearAnimation(Vec2 end, Action finished) {
  StopMoves();
  // A tile that has just landed may still be settling in the bar, and that tween would work
  // against the scaling of the match.
  _flyScaleAnimation->Stop();
  _vanishing.Add(finished);
  _match3ScaleAnimation->Play(false);
  _match3MoveAnimation->Delay = TileConfig::Match3DelayInterval;
  Play(*_match3MoveAnimation, end);
}

// _vanishing has no Tell of its own. The release hands back the callbacks, and they are told after
// it, so they find the view gone.
void TileViewAnimation::DisAppearComplete() { Tell(GamePlayerViewHelper::ReleaseTileView(View())); }

void TileViewAnimation::MagicTileShowAnimation(Action finished) {
  _showing.Add(finished);
  Play(*_tileShowAnimation, View().GetScale());
}

// --- Release

void TileViewAnimation::StopAnimation() {
  for (const Tween& tween : {_appearAnimation, _clickDownAnimation, _clickUpAnimation, _flyScaleAnimation,
                             _leapAnimation, _disappearAnimation, _match3MoveAnimation, _match3ScaleAnimation,
                             _coverAppearAnimation, _coverDisappearAnimation, _tileShowAnimation}) {
    tween->Stop();
  }
  StopMoves();
  // The view may serve another tile next. With an old Stage or Bag left here, its AppearAnimation
  // would return without placing it.
  _place = Place::Board;
}

std::vector<Action> TileViewAnimation::TakeWaiting() {
  std::vector<Action> all;
  // Gathers in this fixed order and empties each list, so a second call returns nothing. Landed
  // actions are dropped, since their animations did not reach their end.
  for (Waiting* waiting : {&_appearing, &_flying, &_vanishing, &_showing}) waiting->MoveTo(all);
  return all;
}

void TileViewAnimation::Describe(Engine::TypeBuilder<TileViewAnimation>& type) {
  using T = TileViewAnimation;
  // The last four entries are the end handlers that the template's tweens call. Without
  // ClickComplete, for instance, a flight would neither restore touches nor report its end.
  type.Members<&T::_appearAnimation, &T::_clickDownAnimation, &T::_clickUpAnimation, &T::_flyAnimation,
               &T::_flyScaleAnimation, &T::_leapAnimation, &T::_moveLeftAnimation, &T::_moveRightAnimation,
               &T::_moveChangeAnimation, &T::_disappearAnimation, &T::_match3MoveAnimation, &T::_match3ScaleAnimation,
               &T::_coverAppearAnimation, &T::_coverDisappearAnimation, &T::_tileShowAnimation, &T::AppearComplete,
               &T::ClickComplete, &T::DisAppearComplete, &T::OnAllAnimationFinished>();
}

}  // namespace GameView
