/*
 * Turns pointer events into feedback and calls. A press sounds, vibrates and shrinks the button,
 * and a release brings it back to its rest scale. In each event the template's bindings run before
 * the handler set by code.
 */
#include "framework/component/UiButton.h"

#include "engine/scene/Node.h"
#include "framework/audio/AudioManager.h"
#include "framework/audio/AudioOppotunityConst.h"
#include "framework/vibration/VibrationManager.h"
#include "framework/vibration/VibrationUtil.h"

namespace Framework {

// Both animations work from this scale, so it is read before ScaleTo can change anything.
void UiButton::OnStart() { OrgScale = Animated().LocalScale(); }

void UiButton::ScaleTo(Engine::Vec2 scale) {
  if (OrgScale == Engine::Vec2{}) return;  // a click into the frame in which it appeared
  // A quick release can come while the button is still shrinking; without this, two tweens would
  // drive the same scale.
  _scaling.Kill();
  _scaling = Engine::Tween::Scale(Animated(), scale, 0.12f);
}

// Reckoned from the rest scale and not the present one, so repeated presses do not add up: 1 goes
// to 0.95 each time.
void UiButton::ClickDownAnimation() { ScaleTo(OrgScale * OnClickReducedScale); }

void UiButton::ClickUpAnimation() { ScaleTo(OrgScale); }

void UiButton::OnPointerPress(const Engine::PointerEvent& event) {
  AudioManager::Instance().PlayWithKey(AudioOppotunityConst::button_click);
  VibrationManager::Instance().PlayVibration(VibrationUtil::GetWeakType());
  if (NeedDefaultAnimation) ClickDownAnimation();
  Pressed();
  if (OnClickDown) OnClickDown(event);
}

void UiButton::OnPointerRelease(const Engine::PointerEvent& event) {
  if (NeedDefaultAnimation) ClickUpAnimation();
  Released();
  if (OnClickUp) OnClickUp(event);
}

void UiButton::OnPointerClick(const Engine::PointerEvent& event) {
  Clicked();
  if (OnClick) OnClick(event);
}

void UiButton::Describe(Engine::TypeBuilder<UiButton>& type) {
  using T = UiButton;
  type.Members<&T::NeedDefaultAnimation, &T::AniTransform, &T::OnClickReducedScale, &T::Pressed, &T::Released,
               &T::Clicked>();
}

}  // namespace Framework
