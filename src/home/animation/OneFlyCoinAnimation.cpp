#include "home/animation/OneFlyCoinAnimation.h"

#include "engine/scene/Node.h"

namespace Home {

void OneFlyCoinAnimation::Play(Engine::Action finishCallback) {
  _finishCallback = std::move(finishCallback);
  StartRoutine(Appear());
}

Engine::Routine OneFlyCoinAnimation::Appear() {
  co_await Engine::Seconds(willShowDelaySeconds);
  const Engine::Action fly = Bind(this, [this] { StartRoutine(Fly()); });
  if (!showAnimator || !callback) {
    fly();
    co_return;
  }
  callback->Init(fly);
  showAnimator->SetTrigger("IsAppear");
}

Engine::Routine OneFlyCoinAnimation::Fly() {
  co_await Engine::Seconds(flyAfterShownDelaySeconds);
  flyTween->Play();
}

void OneFlyCoinAnimation::OnFlyComplete() {
  Owner()->SetActive(false);
  std::exchange(_finishCallback, nullptr)();
}

void OneFlyCoinAnimation::Describe(Engine::TypeBuilder<OneFlyCoinAnimation>& type) {
  using T = OneFlyCoinAnimation;
  type.Members<&T::willShowDelaySeconds, &T::flyAfterShownDelaySeconds, &T::showAnimator, &T::callback, &T::flyTween,
               &T::OnFlyComplete>();
}

}  // namespace Home
