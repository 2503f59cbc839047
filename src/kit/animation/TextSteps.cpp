/*
 * Animates a text by rewriting the corners of its letters. PlayAni notes the start, then OnUpdate
 * redraws until OnCompleted. A redraw goes through UpdateText, which regenerates the label before
 * it calls the virtual UpdateTextGeometry, so a step reckons its corners afresh and does not add
 * to its last frame. Growth depends on startTime alone, which lets one step drive others by
 * handing them its own.
 */
#include "kit/animation/TextSteps.h"

#include <algorithm>

#include "engine/base/GameTime.h"
#include "kit/animation/LineToArcHelper.h"

namespace App {

using Engine::GameTime;
using Engine::Vec2;

void AnimationScriptText::PlayAni() {
  startTime = GameTime::Now();
  _needUpdate = true;
  // OnCompleted draws the last frame only while _needUpdate is set, so the flag has to be raised
  // before this early end.
  if (duration <= 0) return OnCompleted();
  UpdateText();
  StartRoutine(CompleteWithDelay(this, duration));
}

void AnimationScriptText::OnUpdate() {
  if (_needUpdate) UpdateText();
}

void AnimationScriptText::OnCompleted() {
  if (std::exchange(_needUpdate, false)) {
    // Moves the start back until the whole duration has passed, so that the last drawing shows the
    // end: begun at 10 with a duration of 2 and stopped at 11, the start becomes 9.
    startTime = std::min(startTime, GameTime::Now() - duration);
    UpdateText();
  }
  AnimationScriptBase::OnCompleted();
}

void AnimationScriptText::UpdateText() {
  if (!textLabel) return;
  textLabel->Regenerate();
  UpdateTextGeometry();
}

void AnimationScriptText::Describe(Engine::TypeBuilder<AnimationScriptText>& type) {
  type.Base<AnimationScriptBase>();
  type.Members<&AnimationScriptText::textLabel, &AnimationScriptText::duration>();
}

float AnimationScriptTextArise::ResetWholeDuration() {
  const int letters = textLabel ? textLabel->CharacterCount() : 0;
  // Counts one delay for each letter, though the last one waits for one less: 5 letters, a delay
  // of 0.1 and a growth of 0.3 give 0.8, and the last letter is full at 0.7.
  return duration = nextDelay * static_cast<float>(letters) + oneWordDuration;
}

void AnimationScriptTextArise::PlayAni() {
  ResetWholeDuration();
  AnimationScriptText::PlayAni();
}

void AnimationScriptTextArise::OnLateUpdate() {
  if (std::exchange(_needReset, false) && startTime == Never) UpdateText();
}

void AnimationScriptTextArise::ResetAniToStart() {
  startTime = Never;
  UpdateText();
}

float AnimationScriptTextArise::SizeOf(size_t letter) const {
  if (startTime == Never) return 0;
  // With 0.1 between letters and 0.3 for each growth, letter 3 at 0.45 seconds has had 0.15 and is
  // at half, before the curve is applied.
  const auto passed = static_cast<float>(GameTime::Now() - startTime) - nextDelay * static_cast<float>(letter);
  const float part = oneWordDuration > 0 ? std::clamp(passed / oneWordDuration, 0.0f, 1.0f) : 1;
  return curve.IsEmpty() ? part : curve.At(part);
}

void AnimationScriptTextArise::UpdateTextGeometry() {
  auto& letters = textLabel->Characters();
  for (size_t i = 0; i < letters.size(); ++i) {
    if (!letters[i].IsVisible) continue;
    auto& corners = letters[i].Corners;
    const Vec2 centre = (corners[0] + corners[1] + corners[2] + corners[3]) / 4;
    const float size = SizeOf(i);
    for (Vec2& corner : corners) corner = centre + (corner - centre) * size;
  }
}

void AnimationScriptTextArise::Describe(Engine::TypeBuilder<AnimationScriptTextArise>& type) {
  using T = AnimationScriptTextArise;
  type.Base<AnimationScriptText>();
  type.Members<&T::nextDelay, &T::oneWordDuration, &T::curve>();
}

void AnimationScriptTextCircleCurve::UpdateTextGeometry() {
  auto& letters = textLabel->Characters();
  const Engine::Rect bounds = textLabel->LocalBounds();
  if (letters.empty() || bounds.Width <= 0) return;
  const Vec2 center{0, -radius};
  const LineToArcHelper arc({bounds.X, 0}, {bounds.Right(), 0}, center, {});
  for (auto& letter : letters) {
    if (!letter.IsVisible) continue;
    const float middle = (letter.Corners[0].X + letter.Corners[2].X) / 2;
    const Vec2 place = arc.MapLinePoint({middle, letter.BaseLine});
    const Vec2 up = (place - center) / Vec2::Distance(place, center);
    for (Vec2& corner : letter.Corners) {
      const Vec2 offset{corner.X - middle, corner.Y + letter.BaseLine};
      // Turning up a quarter clockwise gives the direction of the writing: at the top of the
      // circle (0, 1) becomes (1, 0).
      corner = place + Vec2{up.Y, -up.X} * offset.X + up * offset.Y;
    }
  }
}

void AnimationScriptTextCircleCurve::Describe(Engine::TypeBuilder<AnimationScriptTextCircleCurve>& type) {
  type.Base<AnimationScriptText>();
  type.Members<&AnimationScriptTextCircleCurve::radius>();
}

void AnimationScriptTextCurveArise::PlayAni() {
  if (ariseAni) duration = ariseAni->ResetWholeDuration();
  if (curveAni) curveAni->duration = duration;
  AnimationScriptText::PlayAni();
}

void AnimationScriptTextCurveArise::UpdateTextGeometry() {
  if (!ariseAni || !curveAni) return;
  // The parts' UpdateTextGeometry is called directly, because their UpdateText would regenerate
  // the label again and lose what the other part did to it.
  curveAni->startTime = ariseAni->startTime = startTime;
  curveAni->UpdateTextGeometry();
  ariseAni->UpdateTextGeometry();
}

void AnimationScriptTextCurveArise::Describe(Engine::TypeBuilder<AnimationScriptTextCurveArise>& type) {
  type.Base<AnimationScriptText>();
  type.Members<&AnimationScriptTextCurveArise::ariseAni, &AnimationScriptTextCurveArise::curveAni>();
}

}  // namespace App
