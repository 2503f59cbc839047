/*
 * Declares a popup with two ways out, which differ in the flag handed to Close: the close button
 * gives false, the advert's callback gives true.
 */
#pragma once

#include "engine/text/TextView.h"
#include "framework/popup/PopupBaseV2.h"
#include "game/view/popups/param/PopupLetHelpParam.h"

namespace GameView {

// Offers one more slot in the bar for a watched advert.
class LetHelpPopup : public Framework::PopupBaseV2<PopupLetHelpParam> {
 public:
  static void Describe(Engine::TypeBuilder<LetHelpPopup>& type);

 protected:
  void OnInit() override;

 private:
  void OnWatchAdPressed();
  void CloseButtonPressed() { Close(false); }
  void Close(bool hasReward);
  void TakeClicks() { _isClickedReward = false; }

  Engine::Ref<Engine::TextView> _tileContent;
  Engine::Ref<Engine::TextView> _descContent;
  Engine::Ref<Engine::TextView> _btnContent;
  // Set for half a second after a tap on the advert button; TakeClicks clears it.
  bool _isClickedReward = false;
};

}  // namespace GameView
