/*
 * A popup with two ways out, play and close, which both end in Close and differ in the answer left
 * in the param. Derived popups extend WillAppear and must call this one, which fills the selector
 * and title.
 */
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
  void OnFinish() override { _preGameSelector->Release(); }

 private:
  void PlayButtonPressed();
  void CloseButtonPressed() { Close(true); }
  void Close(bool hasDeclined);

  Engine::Ref<PreGameSelector> _preGameSelector;
  Engine::Ref<Engine::Node> _play;
  // Takes the place of _play after a failed level.
  Engine::Ref<Engine::Node> _tryAgain;
  Engine::Ref<Engine::TextView> _title;
};

}  // namespace Home
