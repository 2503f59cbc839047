#include "home/bars/FlyCoinView.h"

#include "framework/audio/AudioManager.h"
#include "home/bars/FlyCoinOneItemView.h"
#include "kit/animation/AnimationScriptGroup.h"

namespace Home {

using Framework::ChangeSource;

void FlyCoinView::PopUpCoinAnim(int init, int target, Engine::Action callBack) {
  if (!coinGo || count <= 0) return callBack();
  _animationCallback = std::move(callBack);
  _nowFlyEndCoinIndex = 0;
  _number.emplace(init, target, count);
  if (addCoinText) addCoinText->SetText("+" + std::to_string(target - init));
  if (addCoinAni) addCoinAni->SetTrigger("Show");
  if (numberText) numberText->AddChangeSource(ChangeSource::FlyAnim);
  ShowNumber(init);
  StartRoutine(LaunchCoins());
}

Engine::Routine FlyCoinView::LaunchCoins() {
  for (int i = 1; i <= count; ++i) {
    Launch(i);
    co_await Engine::Seconds(coinDelay);
  }
}

void FlyCoinView::Launch(int index) {
  Engine::Node* coin = coinGo->Copy(Owner());
  coin->SetActive(true);
  if (randomPos) coin->SetWorldPosition(randomPos->GetRandomPosition());
  if (auto* view = coin->Get<FlyCoinOneItemView>()) view->AddLayer(index);
  const Engine::Action landed = Bind(this, [this, coin = Engine::Ref(coin)] {
    if (coin) coin->Destroy();
    OnCoinFlyEnd();
  });
  auto* flight = coin->Get<App::AnimationScriptGroup>();
  if (!flight || flight->GetMaxIndex() == 0) return landed();
  flight->Ended = landed;
  StartRoutine(flight->Play());
}

void FlyCoinView::OnCoinFlyEnd() {
  if (!_number) return;
  ++_nowFlyEndCoinIndex;
  if (coinBarShakeAni) coinBarShakeAni->SetTrigger("TriggerShake");
  ShowNumber(_number->GetNextStateNum());
  if (_nowFlyEndCoinIndex % 2 == 0 && coinBarShineAni) coinBarShineAni->Play();
  Framework::AudioManager::Instance().PlayWithKey("coin_add");
  if (_nowFlyEndCoinIndex < count) return;
  LeaveNumber();
  std::exchange(_animationCallback, nullptr)();
}

void FlyCoinView::ShowNumber(int number) {
  if (numberText) numberText->UpdateFromSource(std::to_string(number), ChangeSource::FlyAnim);
}

void FlyCoinView::LeaveNumber() {
  if (!_number) return;
  _number.reset();
  if (numberText) numberText->DeleteChangeSource(ChangeSource::FlyAnim);
}

void FlyCoinView::Describe(Engine::TypeBuilder<FlyCoinView>& type) {
  using T = FlyCoinView;
  type.Members<&T::coinGo, &T::randomPos, &T::count, &T::coinDelay, &T::addCoinText, &T::addCoinAni,
               &T::coinBarShakeAni, &T::coinBarShineAni, &T::numberText>();
}

}  // namespace Home
