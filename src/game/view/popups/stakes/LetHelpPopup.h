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

  Engine::Ref<Engine::TextView> _title;
  Engine::Ref<Engine::TextView> _text;
  Engine::Ref<Engine::TextView> _buttonText;
  bool _isClickedReward = false;
};

}  // namespace GameView
