/*
 * Creates a star from its prefab, places it at a point of the world and lets its tween group carry
 * it to the end position. When the flight is over, the star removes itself and tells the caller.
 */
#include "story/entry/home/HomeStarAnimation.h"

#include "engine/asset/Catalogue.h"
#include "engine/scene/Node.h"
#include "story/core/StarDataControl.h"

namespace Story {

void HomeStarAnimation::Fly(Engine::Node& parent, Engine::Vec2 from, Engine::Action arrived) {
  Engine::Node* star = Engine::Catalogue::Create("MainStory/Prefab/Entrance/RewardStar", &parent);
  star->SetWorldPosition(from);
  star->Get<HomeStarAnimation>()->PlayAnimation({}, std::move(arrived));
}

void HomeStarAnimation::PlayAnimation(Engine::Vec2 position, Engine::Action animationMoveFinishedCallback) {
  // Kept in the star, since it is called only after the flight.
  _animationMoveFinishedCallback = std::move(animationMoveFinishedCallback);
  // The end must be set before the group starts to play.
  _moveStarAnimation->SetEnd(position);
  Engine::TweenComponent::PlayGroup(*Owner(), _moveStarAnimation->Group);
}

void HomeStarAnimation::MoveFinished() {
  // Cleared before the callback, so that code run by it already finds the new state.
  StarDataControl::SetAddStar(false);
  Owner()->Destroy();
  _animationMoveFinishedCallback();
}

void HomeStarAnimation::Describe(Engine::TypeBuilder<HomeStarAnimation>& type) {
  type.Members<&HomeStarAnimation::_moveStarAnimation, &HomeStarAnimation::MoveFinished>();
}

}  // namespace Story
