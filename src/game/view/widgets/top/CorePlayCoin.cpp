/*
 * Lets a coin fly to the counter and changes the number only when it lands. Play hands Arrive to
 * the coin as its end action, so sound, vibration, shake, number and the caller's action come
 * together after the flight. Without a coin to copy, all this happens at once.
 */
#include "game/view/widgets/top/CorePlayCoin.h"

#include "engine/scene/Node.h"
#include "framework/audio/AudioManager.h"
#include "framework/vibration/VibrationManager.h"
#include "framework/vibration/VibrationUtil.h"
#include "game/core/GameManager.h"
#include "game/core/service/ITileViewService.h"

namespace GameView {

void CorePlayCoin::Play(int number, Engine::Vec2 from, Engine::Action finished) {
  Engine::Action arrived = Engine::Bind(this, [this, number, finished] { Arrive(number, finished); });
  if (!_oneFlyCoin) return arrived();
  // Each flight has its own copy and its own action, so several coins can be on their way
  // together.
  Engine::Node* coin = _oneFlyCoin->Owner()->Copy(Owner());
  coin->SetActive(true);
  coin->SetWorldPosition(from);
  coin->Get<CorePlayOneCoin>()->Play(std::move(arrived));
}

void CorePlayCoin::Arrive(int number, const Engine::Action& finished) {
  Framework::AudioManager::Instance().PlayWithKey("coin_add");
  Framework::VibrationManager::Instance().PlayVibration(Framework::VibrationUtil::GetStrongType());
  if (_wholeCoinLayer) _wholeCoinLayer->SetTrigger("TriggerShake");
  // The number replaces the text and is not added to it, so callers pass a total.
  SetCoinNumber(number);
  finished();
}

void CorePlayCoin::SetCoinNumber(int number) {
  if (_coinNumber) _coinNumber->SetText("+" + std::to_string(number));
}

bool CorePlayCoin::CanShow() {
  return GameCore::GameManager::GetViewService<GameCore::ITileViewService>().CanDropCoin();
}

void CorePlayCoin::Describe(Engine::TypeBuilder<CorePlayCoin>& type) {
  using T = CorePlayCoin;
  type.Members<&T::_wholeCoinLayer, &T::_coinNumber, &T::_oneFlyCoin>();
}

}  // namespace GameView
