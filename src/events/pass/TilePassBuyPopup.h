#pragma once

#include "engine/draw/SpriteView.h"
#include "events/entrance/ActivityTimerView.h"
#include "framework/popup/PopupBaseV2.h"
#include "kit/features/TilePassBuyPopupParam.h"

namespace Events {

// Sells the pass: in its own popup, in the shop and in the strips of offers.
class TilePassBuyPopup : public Framework::PopupBaseV2<App::TilePassBuyPopupParam> {
 public:
  static void Describe(Engine::TypeBuilder<TilePassBuyPopup>& type);

 protected:
  void OnInit() override;
  void WillAppear() override;
  void WillDisappear() override { _timerView->Release(); }
  Engine::Vec2 GetContentScale() const override;  // short screens have it smaller

 private:
  void BuyButtonPressed();
  void CloseButtonPressed();
  void ShowThanks();
  void ShowFailure();

  Engine::Ref<Engine::TextView> _price;
  Engine::Ref<ActivityTimerView> _timerView;
  Engine::Ref<Engine::SpriteView> _spriteRendererPopup;  // all of it

  bool _canBuy = false;
  std::string _productId;
};

}  // namespace Events
