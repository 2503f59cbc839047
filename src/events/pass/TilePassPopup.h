#pragma once

#include "events/entrance/ActivityTimerView.h"
#include "events/pass/TilePassPopupProgressBar.h"
#include "events/pass/TilePassScrollView.h"
#include "framework/popup/PopupBaseV2.h"

namespace Events {

// The pass: its ladder of stages, and the way to buy it. It opens as the player saw it last and goes on from there.
class TilePassPopup : public Framework::PopupBaseV2<Framework::PopupNoneParam> {
 public:
  void ActiveButtonPressed();  // leads to the purchase, if that is possible

  static void Describe(Engine::TypeBuilder<TilePassPopup>& type);

 protected:
  void OnInit() override;
  void FitScreen() override { _scrollView->SetTop(_maskCollider->Size().Y); }
  void WillAppear() override;
  void WillDisappear() override;

 private:
  Engine::Routine GoOn(TilePassPopupData seen, TilePassPopupData present);
  void ShowState(const TilePassPopupData& picture);
  void UpdateForTimer() { ShowState(TilePassPopupData::GetData()); }
  void CloseButtonPressed();

  Engine::Ref<Engine::SpriteView> _maskCollider;  // what covers the list above
  Engine::Ref<TilePassScrollView> _scrollView;
  Engine::Ref<TilePassPopupProgressBar> _progressBar;
  Engine::Ref<ActivityTimerView> _stateView;
  Engine::Ref<Engine::TextView> _stateViewText;
  Engine::Ref<Engine::Node> _payButton, _payIcon;  // before and after the purchase
  Engine::Ref<Engine::Node> _asgMask;              // keeps touches away while it goes on
  Engine::Ref<Home::TextBubblePopup> _textBubblePopup;
  Engine::Ref<Home::AssetsBubblePopup> _boxBubblePopup;

  Foundation::DateTime _end;  // of the window whose ladder it shows
};

}  // namespace Events
