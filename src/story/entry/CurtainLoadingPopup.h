#pragma once

#include "framework/popup/PopupBaseV2.h"
#include "story/entry/SceneTransitionPopupParam.h"

namespace Story {

// The curtain over the whole screen, behind which a scene is loaded.
class CurtainLoadingPopup : public Framework::PopupBaseV2<SceneTransitionPopupParam> {
 public:
  static void Show(Engine::Action didAppear, const Engine::Action& closed);
  static void ClosePopup();  // in a moment

  static void Describe(Engine::TypeBuilder<CurtainLoadingPopup>& type) { type.Base<PopupBase>(); }

 protected:
  void WillAppear() override { Param()->DidAppearCallback(); }
};

}  // namespace Story
