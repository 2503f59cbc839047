#pragma once

#include <optional>

#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "home/bars/MultipleSourcesCoinTextView.h"
#include "kit/animation/RandomPositionSquare.h"
#include "kit/animation/StageNumber.h"

namespace Home {

// Coins that were won fly into the coin number, which counts up as they land.
class FlyCoinView : public Engine::Component {
 public:
  void PopUpCoinAnim(int init, int target, Engine::Action callBack);

  void OnDisabled() override { LeaveNumber(); }
  static void Describe(Engine::TypeBuilder<FlyCoinView>& type);

 private:
  Engine::Routine LaunchCoins();
  void Launch(int index);
  void OnCoinFlyEnd();
  void ShowNumber(int number);
  void LeaveNumber();

  Engine::Ref<Engine::Node> _coinGo;  // copied for each coin; its group of animation steps is the flight
  Engine::Ref<App::RandomPositionSquare> _randomPos;
  int _count = 10;
  float _coinDelay = 0.06f;  // seconds between two starts
  Engine::Ref<Engine::TextView> _addCoinText;
  Engine::Ref<Engine::Animator> _addCoinAni;
  Engine::Ref<Engine::Animator> _coinBarShakeAni;
  Engine::Ref<Engine::Particles> _coinBarShineAni;
  Engine::Ref<MultipleSourcesCoinTextView> _numberText;

  Engine::Action _animationCallback;
  std::optional<App::StageNumber> _number;  // while coins fly
  int _nowFlyEndCoinIndex = 0;
};

}  // namespace Home
