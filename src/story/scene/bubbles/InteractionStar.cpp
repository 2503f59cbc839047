/*
 * Flies one copied star from the counter to the bubble. Init must come first: it stores the
 * landing callback and moves the star to the counter, if there is one. Fly lowers the shown count
 * and starts the three animations, and FlyFinished reports the landing.
 */
#include "story/scene/bubbles/InteractionStar.h"

#include "engine/scene/Node.h"
#include "story/core/StarDataControl.h"
#include "story/scene/top/StarView.h"

namespace Story {

void InteractionStar::Init(Engine::Action callback) {
  _callback = std::move(callback);
  if (const StarView* counter = StarView::Current()) Owner()->SetWorldPosition(counter->Owner()->WorldPosition());
}

void InteractionStar::Fly(int count) {
  StarDataControl::UpdateViewStarCount(-count);
  if (StarView* counter = StarView::Current()) counter->PlayChangeAnimation();
  Owner()->SetActive(true);
  for (const auto& animation : {_moveAnimation, _rotateAnimation, _scaleAnimation}) animation->Play();
}

void InteractionStar::FlyFinished() {
  // The node outlives the landing by the 0.2 seconds of the fade; the callback does not wait for
  // it.
  Engine::Tween::Fade(*_image, 0, 0.2f).OnComplete(Engine::Bind(Owner(), &Engine::Node::Destroy));
  if (_callback) _callback();
}

void InteractionStar::Describe(Engine::TypeBuilder<InteractionStar>& type) {
  using T = InteractionStar;
  type.Members<&T::_image, &T::_moveAnimation, &T::_rotateAnimation, &T::_scaleAnimation, &T::FlyFinished>();
}

}  // namespace Story
