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
  type.Member("willShowDelaySeconds", &OneFlyCoinAnimation::willShowDelaySeconds);
  type.Member("flyAfterShownDelaySeconds", &OneFlyCoinAnimation::flyAfterShownDelaySeconds);
  type.Member("showAnimator", &OneFlyCoinAnimation::showAnimator);
  type.Member("callback", &OneFlyCoinAnimation::callback);
  type.Member("flyTween", &OneFlyCoinAnimation::flyTween);
  type.Method("OnFlyComplete", &OneFlyCoinAnimation::OnFlyComplete);
}

}  // namespace Home
