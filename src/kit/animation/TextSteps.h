#pragma once

// The steps of animation scripts that move the letters of a text.

#include <limits>

#include "engine/motion/Curve.h"
#include "engine/text/TextView.h"
#include "kit/animation/AnimationScriptBase.h"

namespace App {

// Moves the letters in each frame for `duration` seconds. They stay as they are at its end, also when it is cut short.
class AnimationScriptText : public AnimationScriptBase {
 public:
  Engine::Ref<Engine::TextView> textLabel;
  float duration = 0;
  static constexpr double Never = std::numeric_limits<double>::infinity();
  double startTime = Never;  // of the game's clock

  void PlayAni() override;
  void OnCompleted() override;
  void OnUpdate() override;
  // Moves the corners of the letters from where the text has them.
  virtual void UpdateTextGeometry() {}
  static void Describe(Engine::TypeBuilder<AnimationScriptText>& type);

 protected:
  void UpdateText();

 private:
  bool _needUpdate = false;  // it plays by itself, not as a part of another effect
};

// Each letter grows out of its centre, one after another. Until then none can be seen.
class AnimationScriptTextArise : public AnimationScriptText {
 public:
  float nextDelay = 0;  // seconds from one letter to the next
  float oneWordDuration = 0;
  Engine::Curve curve;  // of a letter's growth; a straight line when empty

  float ResetWholeDuration();  // from the number of letters; answers it
  void ResetAniToStart();      // all letters are hidden again

  void PlayAni() override;
  void OnLateUpdate() override;
  void UpdateTextGeometry() override;
  static void Describe(Engine::TypeBuilder<AnimationScriptTextArise>& type);

 private:
  float SizeOf(size_t letter) const;  // 0 to 1

  bool _needReset = true;  // the letters still stand as the text has them
};

// Bends the text onto the top of a circle.
class AnimationScriptTextCircleCurve : public AnimationScriptText {
 public:
  float radius = 50;

  void UpdateTextGeometry() override;
  static void Describe(Engine::TypeBuilder<AnimationScriptTextCircleCurve>& type);
};

// Both at once: plays two other steps of the same text.
class AnimationScriptTextCurveArise : public AnimationScriptText {
 public:
  Engine::Ref<AnimationScriptTextArise> ariseAni;
  Engine::Ref<AnimationScriptTextCircleCurve> curveAni;

  void PlayAni() override;
  void UpdateTextGeometry() override;
  static void Describe(Engine::TypeBuilder<AnimationScriptTextCurveArise>& type);
};

}  // namespace App
