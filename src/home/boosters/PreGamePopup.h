#pragma once

#include "engine/text/TextView.h"
#include "framework/popup/PopupBaseV2.h"
#include "home/boosters/PreGamePopupParam.h"
#include "home/boosters/PreGameSelector.h"

namespace Home {

// Offers boosters before a level, also before another try.
class PreGamePopup : public Framework::PopupBaseV2<PreGamePopupParam> {
 public:
  static void Describe(Engine::TypeBuilder<PreGamePopup>& type);

 protected:
  void OnInit() override;
  void WillAppear() override;
  void OnFinish() override { preGameSelector->Release(); }

 private:
  void PlayButtonPressed();
  void CloseButtonPressed() { Close(true); }
  void Close(bool hasDeclined);

  Engine::Ref<PreGameSelector> preGameSelector;
  Engine::Ref<Engine::Node> play;
  Engine::Ref<Engine::Node> tryAgain;
  Engine::Ref<Engine::TextView> title;
};

}  // namespace Home
