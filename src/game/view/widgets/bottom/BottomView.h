#pragma once

#include <vector>

#include "engine/base/OrderedMap.h"
#include "engine/motion/TweenComponent.h"
#include "game/view/api/IBottomView.h"
#include "game/view/widgets/bottom/PropView.h"

namespace GameView {

// The bar of props at the bottom. The tuning values say which ones, and in which order.
class BottomView : public Engine::Component, public IBottomView {
 public:
  void Init(GameViewService& service);
  void AutoLayout(float offset);  // what is kept free at the bottom of the screen
  void FitAnew(float growth);     // to a screen that has become so many times as high
  void PlayHideAnimation();
  void UpdateView();
  void SetResting(bool isResting);  // while a prop works the others wait

  Engine::Node* GetPropButton(Player::AssetEnum prop) override;
  Engine::Node* GetMagnet() override { return GetPropButton(Player::AssetEnum::magneto); }
  std::vector<PropView*> GetPropViews() const;  // unused slots included
  void ClickAutoTest();

  static void Describe(Engine::TypeBuilder<BottomView>& type);

 private:
  void FitScale();
  void HideBagPropView();

  Engine::Ref<Engine::TweenComponent> _showAnimation;
  Engine::Ref<Engine::TweenComponent> _hideAnimation;
  std::vector<Engine::Ref<PropView>> _propViewList;
  Engine::OrderedMap<Player::AssetEnum, PropView*> _propViews;  // those in use
  GameViewService* _service = nullptr;
};

}  // namespace GameView
