#pragma once

#include <vector>

#include "engine/base/Vec2.h"
#include "engine/motion/TweenComponent.h"

namespace GameView {

class TileView;

// Moves a tile's view. Points are those of the view's parent: change the parent first.
//
// Whoever waits for an animation ("finished") is told exactly once: at its end, or as soon as another one takes its
// place. Only when the view is released it is up to the releaser, see GamePlayerViewHelper::ReleaseTileView. What
// shall happen only at the animation's own end is handed over as "landed"; it comes before "finished".
class TileViewAnimation : public Engine::Component {
 public:
  // Into its place on the board, unless it has left for the bar or the stage row. needDelay: in the order of rows,
  // columns and layers.
  void AppearAnimation(bool needDelay, bool needAnimation, Engine::Action finished, Engine::Action landed = {});

  void CoverAppearAnimation();
  void CoverDisappearAnimation();
  void ClickDownAnimation();
  void ClickUpAnimation();

  // Flights. They end a fly-in that is still under way. On its way and in the bar a tile takes no touches: those are
  // for what lies below.
  void MoveToBag(Engine::Vec2 end, Engine::Action finished);
  void MoveToStaging(Engine::Vec2 end, Engine::Action finished);
  void MoveToCorePlay(Engine::Vec2 end, Engine::Action finished, Engine::Action landed = {});

  // Within the bar, for tiles that are there or on their way. A flight that one of them cuts short is
  // reported when it has ended.
  void MoveLeftTileAnimation(Engine::Vec2 end);
  void MoveRightTileAnimation(Engine::Vec2 end);
  void MoveChangeAnimation(Engine::Vec2 end);  // of a tile that is still on its way

  // At their end the view has been released already.
  void DisappearAnimation(Engine::Action finished);
  void Match3DisAppearAnimation(Engine::Vec2 end, Engine::Action finished);

  void MagicTileShowAnimation(Engine::Action finished);  // it grows out of nothing

  bool IsOnBoard() const { return _place == Place::Board; }  // or on its way there

  // For the view's release.
  void StopAnimation();
  std::vector<Engine::Action> TakeWaiting();

  static void Describe(Engine::TypeBuilder<TileViewAnimation>& type);

 private:
  using Tween = Engine::Ref<Engine::TweenComponent>;
  enum class Place { Board, Stage, Bag };

  // Those who wait for one kind of animation.
  struct Waiting {
    std::vector<Engine::Action> Finished;
    Engine::Action Landed;

    void Add(const Engine::Action& finished, Engine::Action landed = {});
    void Tell();                                       // it has come to its end
    void MoveTo(std::vector<Engine::Action>& others);  // it never will
  };

  TileView& View() const;
  float FlightTime(Engine::Vec2 end) const;
  float AppearDelay() const;
  Engine::Vec2 AppearOffset() const;
  void Fly(Place place, Engine::Vec2 end, float scale, const Engine::Action& finished, Engine::Action landed);
  void SettleInBag();
  void Shift(const Tween& tween, Engine::Vec2 end);
  void StopMoves();

  // Called by the tweens of the template at their ends.
  void AppearComplete() { _appearing.Tell(); }
  void ClickComplete();  // of a flight
  void DisAppearComplete();
  void OnAllAnimationFinished() { _showing.Tell(); }

  Tween _appearAnimation;
  Tween _clickDownAnimation;
  Tween _clickUpAnimation;
  Tween _flyAnimation;
  Tween _flyScaleAnimation;
  Tween _leapAnimation;  // within the board: up and down again
  Tween _moveLeftAnimation;
  Tween _moveRightAnimation;
  Tween _moveChangeAnimation;
  Tween _disappearAnimation;
  Tween _match3MoveAnimation;
  Tween _match3ScaleAnimation;
  Tween _coverAppearAnimation;
  Tween _coverDisappearAnimation;
  Tween _tileShowAnimation;

  Waiting _appearing;
  Waiting _flying;
  Waiting _vanishing;
  Waiting _showing;
  Place _place = Place::Board;  // where it is or flies to
};

}  // namespace GameView
