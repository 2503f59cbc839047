/*
 * Runs one coin's flight: Play stores the action before it starts the tweens, because their end
 * removes the coin and calls that action.
 */
#include "game/view/widgets/top/CorePlayOneCoin.h"

#include "engine/scene/Node.h"

namespace GameView {

void CorePlayOneCoin::Play(Engine::Action arrived) {
  _arrived = std::move(arrived);
  if (_animator) _animator->SetTrigger("IsLoop");
  Engine::TweenComponent::PlayGroup(*Owner(), "fly");
}

void CorePlayOneCoin::OnFlyComplete() {
  Owner()->Destroy();
  _arrived();
}

void CorePlayOneCoin::Describe(Engine::TypeBuilder<CorePlayOneCoin>& type) {
  type.Members<&CorePlayOneCoin::_animator, &CorePlayOneCoin::OnFlyComplete>();
}

}  // namespace GameView
