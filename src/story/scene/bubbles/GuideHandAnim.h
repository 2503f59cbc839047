#pragma once

#include "engine/draw/CanvasBox.h"
#include "engine/draw/GroupAlpha.h"
#include "engine/motion/Animator.h"
#include "story/scene/bubbles/IAnimator.h"

namespace Story {

// A hand that points at what to tap: for as long as it is there, or twice in a list.
class GuideHandAnim : public Engine::Component, public IAnimator {
 public:
  bool isListShow = false;

  void SetAnimUI(Engine::Vec2 position) { _handRect->SetAnchoredPosition(position); }
  void PlayAnim() override;
  void StopAnim() override;

  static void Describe(Engine::TypeBuilder<GuideHandAnim>& type);

 private:
  // Called by the hand's clip.
  void OnAnimationStart();
  void OnAnimationEnd();

  Engine::Ref<Engine::Animator> _handAnimator;
  Engine::Ref<Engine::CanvasBox> _handRect;
  Engine::Ref<Engine::GroupAlpha> _canvasGroup;
};

}  // namespace Story
