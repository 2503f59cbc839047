#pragma once

#include <optional>

#include "engine/motion/TweenComponent.h"
#include "engine/text/TextView.h"
#include "game/core/DropCoinData.h"
#include "game/view/api/ITopView.h"
#include "game/view/widgets/top/CorePlayCoin.h"
#include "game/view/widgets/top/CorePlayTiles.h"
#include "game/view/widgets/top/LevelTypeView.h"
#include "game/view/widgets/top/TopViewPartIndicator.h"

namespace GameView {

// The top bar: the level's number and parts, the settings button, and a counter of coins or of an event's tiles.
// It keeps the count of the coins that the level has given so far.
class TopView : public Engine::Component, public ITopView {
 public:
  void Init(bool hasMultiPart);
  void AutoLayout();
  void FitAnew(float growth);  // to a screen that has become so many times as high
  void PlayNextPartAnimation(bool isFirstPart);
  void PlayHideAnimation(Engine::Action callback);  // callback: when it is gone

  void SetCoin(int count, GameCore::TileData* fromTile, Engine::Action finish) override;
  void OnTilesCollected(int count) override;

  int GetCoin() const { return _dropCoinData ? _dropCoinData->GetCoin() : 0; }
  void SyncCoinData() { _dropCoinData->SyncCoinData(); }  // the level was won
  void Release() { _dropCoinData.reset(); }

  static void Describe(Engine::TypeBuilder<TopView>& type);

 private:
  void InitLeftTopSceneObject();
  void HideAnimationFinish();

  Engine::Ref<Engine::TweenComponent> _showAnimation;
  Engine::Ref<Engine::TweenComponent> _hideAnimation;
  Engine::Ref<Engine::TextView> _levelText;
  Engine::Ref<TopViewPartIndicator> _topViewPartIndicator;
  Engine::Ref<LevelTypeView> _settingsButton;
  Engine::Ref<CorePlayCoin> _corePlayCoin;
  Engine::Ref<CorePlayTiles> _corePlayTiles;
  Engine::Action _topUpFinishedCallback;
  std::optional<GameCore::DropCoinData> _dropCoinData;  // of the running level
};

}  // namespace GameView
