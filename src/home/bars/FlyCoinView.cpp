/*
 * Launches copies of a coin one after another and raises the coin number with each landing. While
 * they fly, _number holds the count and the text has FlyAnim as a change source; LeaveNumber ends
 * both, after the last coin or when the view is disabled.
 */
#include "home/bars/FlyCoinView.h"

#include "framework/audio/AudioManager.h"
#include "home/bars/FlyCoinOneItemView.h"
#include "kit/animation/AnimationScriptGroup.h"

namespace Home {

using Framework::ChangeSource;

void FlyCoinView::PopUpCoinAnim(int init, int target, Engine::Action callBack) {
  // With nothing to fly, the caller's action still runs, at once.
  if (!_coinGo || _count <= 0) return callBack();
  _animationCallback = std::move(callBack);
  _nowFlyEndCoinIndex = 0;
  _number.emplace(init, target, _count);
  if (_addCoinText) _addCoinText->SetText("+" + std::to_string(target - init));
  if (_addCoinAni) _addCoinAni->SetTrigger("Show");
  if (_numberText) _numberText->AddChangeSource(ChangeSource::FlyAnim);
  ShowNumber(init);
  StartRoutine(LaunchCoins());
}

Engine::Routine FlyCoinView::LaunchCoins() {
  for (int i = 1; i <= _count; ++i) {
    Launch(i);
    // With 10 coins and 0.06 seconds, the last starts about 0.54 seconds after the first.
    co_await Engine::Seconds(_coinDelay);
  }
}

void FlyCoinView::Launch(int index) {
  Engine::Node* coin = _coinGo->Copy(Owner());
  coin->SetActive(true);
  if (_randomPos) coin->SetWorldPosition(_randomPos->GetRandomPosition());
  // Indices start at 1, so each later coin gets a higher drawing order.
  if (auto* view = coin->Get<FlyCoinOneItemView>()) view->AddLayer(index);
  const Engine::Action landed = Bind(this, [this, coin = Engine::Ref(coin)] {
    if (coin) coin->Destroy();
    OnCoinFlyEnd();
  });
  auto* flight = coin->Get<App::AnimationScriptGroup>();
  // A coin without flight steps counts as landed at once, so the total is still reached.
  if (!flight || flight->GetMaxIndex() == 0) return landed();
  flight->Ended = landed;
  StartRoutine(flight->Play());
}

void FlyCoinView::OnCoinFlyEnd() {
  // Empty once the view was disabled; a coin landing after that changes nothing.
  if (!_number) return;
  ++_nowFlyEndCoinIndex;
  if (_coinBarShakeAni) _coinBarShakeAni->SetTrigger("TriggerShake");
  ShowNumber(_number->GetNextStateNum());
  if (_nowFlyEndCoinIndex % 2 == 0 && _coinBarShineAni) _coinBarShineAni->Play();
  Framework::AudioManager::Instance().PlayWithKey("coin_add");
  if (_nowFlyEndCoinIndex < _count) return;
  // The number and the stored action are both cleared before the action runs, so it may start
  // another flight.
  LeaveNumber();
  std::exchange(_animationCallback, nullptr)();
}

void FlyCoinView::ShowNumber(int number) {
  if (_numberText) _numberText->UpdateFromSource(std::to_string(number), ChangeSource::FlyAnim);
}

void FlyCoinView::LeaveNumber() {
  if (!_number) return;
  _number.reset();
  if (_numberText) _numberText->DeleteChangeSource(ChangeSource::FlyAnim);
}

void FlyCoinView::Describe(Engine::TypeBuilder<FlyCoinView>& type) {
  using T = FlyCoinView;
  type.Members<&T::_coinGo, &T::_randomPos, &T::_count, &T::_coinDelay, &T::_addCoinText, &T::_addCoinAni,
               &T::_coinBarShakeAni, &T::_coinBarShineAni, &T::_numberText>();
}

}  // namespace Home
