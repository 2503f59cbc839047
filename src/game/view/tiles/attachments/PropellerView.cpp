/*
 * Flies its own node to a point in the world, then reports the arrival and destroys the node. The
 * path, the scale animation at the start and the one at the end run side by side, timed by one
 * flight duration. Arrive ends the flight, so an instance serves for a single one.
 */
#include "game/view/tiles/attachments/PropellerView.h"

#include <algorithm>
#include <utility>

#include "kit/animation/PathFlight.h"

namespace GameView {

using Engine::TweenComponent;
using Engine::Vec2;

void PropellerView::PlayFlyAnimation(Vec2 end, Engine::Action arrived) {
  _callback = std::move(arrived);
  _animator->SetBool("isFly", true);
  TweenComponent::PlayGroup(*_scaleAnimation->Owner(), _scaleAnimation->Group);

  const Vec2 start = Owner()->WorldPosition();
  // At speed 12 a distance of 24 takes 2 seconds; a distance of 3 would take 0.25 and is raised to
  // the minimum of 0.5.
  const float seconds = std::max(Vec2::Distance(start, end) / _moveSpeed, _minMoveDuration);
  App::PathFlight::TweenPathAnimation(*Owner(), seconds, start, end, _moveCurve,
                                      Engine::Bind(this, &PropellerView::Arrive));
  // Starts late enough to end with the flight: 2 seconds with a reset of 0.3 give a delay of 1.7.
  _scaleResetAnimation->Delay = seconds - _scaleResetAnimation->Duration;
  TweenComponent::PlayGroup(*_scaleResetAnimation->Owner(), _scaleResetAnimation->Group);
}

void PropellerView::Arrive() {
  // The callback is taken out of the field before it runs, and runs while the node still exists.
  std::exchange(_callback, {})();
  Owner()->Destroy();
}

void PropellerView::PlayCreatAnimation() { _animator->SetBool("isCreat", true); }

void PropellerView::Describe(Engine::TypeBuilder<PropellerView>& type) {
  using T = PropellerView;
  type.Members<&T::_animator, &T::_scaleAnimation, &T::_scaleResetAnimation, &T::_moveSpeed, &T::_minMoveDuration,
               &T::_moveCurve>();
}

}  // namespace GameView
