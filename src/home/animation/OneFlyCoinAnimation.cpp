/*
 * Takes one coin through a chain where each step starts the next: a delay, the appearance, a
 * second delay, the flight, and the report to its CoinsFlyAnimation.
 */
#include "home/animation/OneFlyCoinAnimation.h"

#include "engine/scene/Node.h"

namespace Home {

void OneFlyCoinAnimation::Play(Engine::Action finishCallback) {
  _finishCallback = std::move(finishCallback);
  StartRoutine(Appear());
}

Engine::Routine OneFlyCoinAnimation::Appear() {
  co_await Engine::Seconds(_willShowDelaySeconds);
  const Engine::Action fly = Bind(this, [this] { StartRoutine(Fly()); });
  if (!_showAnimator || !_callback) {
    fly();
    co_return;
  }
  // Set before the trigger, so the animator finds the flight ready when it reports back.
  _callback->Init(fly);
  _showAnimator->SetTrigger("IsAppear");
}

Engine::Routine OneFlyCoinAnimation::Fly() {
  co_await Engine::Seconds(_flyAfterShownDelaySeconds);
  _flyTween->Play();
}

void OneFlyCoinAnimation::OnFlyComplete() {
  Owner()->SetActive(false);
  // The member is emptied before the call, so one Play reports one arrival.
  std::exchange(_finishCallback, nullptr)();
}

void OneFlyCoinAnimation::Describe(Engine::TypeBuilder<OneFlyCoinAnimation>& type) {
  using T = OneFlyCoinAnimation;
  type.Members<&T::_willShowDelaySeconds, &T::_flyAfterShownDelaySeconds, &T::_showAnimator, &T::_callback,
               &T::_flyTween, &T::OnFlyComplete>();
}

}  // namespace Home
