#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/motion/Tween.h"
#include "story/scene/bubbles/IAnimator.h"

namespace Story {

// Lets the glow of an item come and go.
class ImageFlash : public IAnimator {
 public:
  explicit ImageFlash(Engine::SpriteView* glow) : _bgLight(glow) { glow->SetAlpha(0); }
  ~ImageFlash() override { _sequence.Kill(); }

  void PlayAnim() override;
  void StopAnim() override;

 private:
  void ShowBgLight();

  Engine::Ref<Engine::SpriteView> _bgLight;
  Engine::Tween _sequence;
};

}  // namespace Story
