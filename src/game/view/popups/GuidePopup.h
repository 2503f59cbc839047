#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/motion/TweenComponent.h"
#include "framework/popup/PopupBaseV2.h"
#include "game/view/popups/param/PopupGuideParam.h"
#include "kit/component/OverlapText.h"

namespace GameView {

enum class GuidePopupType { Prop = 1, Enemy = 2, Rules = 3 };

// Introduces a new prop or obstacle, or the game itself, before a level. It can be closed once it has appeared.
class GuidePopup : public Framework::PopupBaseV2<PopupGuideParam> {
 public:
  bool CanBeReusable() const override { return false; }
  static void Describe(Engine::TypeBuilder<GuidePopup>& type);

 protected:
  void WillAppear() override;

 private:
  void AppearAnimationCompleted() { _isClick = true; }
  void Close();

  Engine::Ref<Engine::SpriteView> _icon;
  Engine::Ref<App::OverlapText> _title;
  Engine::Ref<Engine::TextView> _tips;
  Engine::Ref<Engine::TweenComponent> _appearAnimation;
  bool _isClick = false;  // takes presses
};

}  // namespace GameView
