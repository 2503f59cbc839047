#pragma once

#include "engine/text/TextView.h"
#include "framework/popup/PopupBaseV2.h"
#include "framework/popup/PopupParam.h"

namespace Story {

// Tells that a scene could not be fetched.
class SceneNoInternetPopup : public Framework::PopupBaseV2<Framework::PopupNoneParam> {
 public:
  static void Describe(Engine::TypeBuilder<SceneNoInternetPopup>& type);

 protected:
  void OnInit() override;

 private:
  void OnCloseButtonPressed();

  Engine::Ref<Engine::TextView> _title;
  Engine::Ref<Engine::TextView> _content;
};

}  // namespace Story
