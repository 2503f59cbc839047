/*
 * Declares the popup that ends a scene. It takes no parameters: OnInit reads the current scene
 * from DataManager, and the registered fields supply the views that it fills.
 */
#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/sound/SoundClip.h"
#include "engine/text/TextView.h"
#include "framework/popup/PopupBaseV2.h"
#include "framework/popup/PopupParam.h"
#include "uikit/image/CacheImage.h"

namespace Story {

// Celebrates a restored scene and leads home.
class SceneFinishPopup : public Framework::PopupBaseV2<Framework::PopupNoneParam> {
 public:
  // OnNiceBtnClick removes the click handler for good, and only OnInit attaches one.
  bool CanBeReusable() const override { return false; }

  static void Describe(Engine::TypeBuilder<SceneFinishPopup>& type);

 protected:
  void OnInit() override;
  void WillAppear() override;
  Engine::Vec2 GetContentScale() const override;

 private:
  void ShowPicture();
  // Measures the text, so it has to follow each change of it.
  void FitDescription();
  void OnNiceBtnClick();

  Engine::SoundClip::Ptr _completeAudioClip;
  Engine::Ref<Engine::TextView> _continueText;
  Engine::Ref<Engine::TextView> _descriptionText;
  Engine::Ref<Engine::SpriteView> _descriptionPlate;  // as high as the text needs
  Engine::Ref<UiKit::CacheImage> _sceneImage;
  // Its handler is attached in OnInit and goes with the first tap.
  Engine::Ref<Engine::Node> _button;
};

}  // namespace Story
