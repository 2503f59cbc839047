/*
 * Runs the coins below this object and raises a counter as they land. Play starts them all and
 * counts them in _total; each arrival comes back through OnCoinArrived. InitCoinCount and
 * TargetCoinCount must be set before Play, which shows their difference at once.
 */
#include "home/animation/CoinsFlyAnimation.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/audio/AudioManager.h"
#include "framework/vibration/VibrationManager.h"
#include "framework/vibration/VibrationUtil.h"
#include "home/animation/OneFlyCoinAnimation.h"

namespace Home {

void CoinsFlyAnimation::Play(Engine::Action animationCallback) {
  _animationCallback = std::move(animationCallback);
  _addedCoinText->Owner()->SetActive(true);
  _addedCoinText->SetText("+" + std::to_string(TargetCoinCount - InitCoinCount));
  if (_addedCoinNumberPop) _addedCoinNumberPop->Play("Goldcoin_writtenwords_dh");
  _total = _finished = 0;
  for (const Engine::Node* child : Owner()->Children()) {
    auto* coin = child->Get<OneFlyCoinAnimation>();
    if (!coin) continue;
    ++_total;
    coin->Play(Bind(this, &CoinsFlyAnimation::OnCoinArrived));
  }
  // Without coins it ends right here, which also keeps ShowCounter from dividing by zero.
  if (_total == 0) return WholeAnimFinished();
  ShowCounter();
}

void CoinsFlyAnimation::OnCoinArrived() {
  ++_finished;
  if (_coinFieldShake) _coinFieldShake->SetTrigger("TriggerShake");
  ShowCounter();
  if (_finished % 2 == 0 && _coinIconShine) _coinIconShine->Play();
  if (_finished == _total) {
    // Leaves the final number in view for 0.2 seconds before everything is destroyed.
    Foundation::CoroutineUtil::DispatchAfter(0.2f, Bind(this, &CoinsFlyAnimation::WholeAnimFinished));
  }
  Framework::AudioManager::Instance().PlayWithKey("coin_add");
  Framework::VibrationManager::Instance().PlayVibration(Framework::VibrationUtil::GetStrongType());
}

void CoinsFlyAnimation::ShowCounter() {
  const int step = (TargetCoinCount - InitCoinCount) / _total;
  // The last coin sets the target itself, since the whole-number step drops the remainder: from
  // 100 to 150 with 8 coins the step is 6, the seventh shows 142 and the eighth 150.
  const int number = _finished == _total ? TargetCoinCount : InitCoinCount + step * _finished;
  _counterText->SetText(std::to_string(std::min(number, TargetCoinCount)));
}

void CoinsFlyAnimation::WholeAnimFinished() {
  // Fetched before the callback, which may itself remove the parent; hence the test afterwards.
  const Engine::Ref<Engine::Node> parent = Owner()->Parent();
  if (_animationCallback) _animationCallback();
  if (parent) parent->Destroy();
}

void CoinsFlyAnimation::Describe(Engine::TypeBuilder<CoinsFlyAnimation>& type) {
  using T = CoinsFlyAnimation;
  type.Members<&T::InitCoinCount, &T::TargetCoinCount, &T::_counterText, &T::_addedCoinText, &T::_addedCoinNumberPop,
               &T::_coinIconShine, &T::_coinFieldShake>();
}

}  // namespace Home
