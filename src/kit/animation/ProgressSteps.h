#pragma once

// The steps of animation scripts that count a value up, with its label, bar or marker.

#include "engine/draw/SpriteView.h"
#include "engine/motion/Easing.h"
#include "engine/motion/TweenComponent.h"
#include "engine/scene/Node.h"
#include "engine/text/TextView.h"
#include "kit/animation/AnimationScriptBase.h"

namespace App {

class AnimationScriptProgress : public AnimationScriptBase {
 public:
  Engine::Ref<Engine::TextView> progressText;  // "30/100"; may be none
  float wholeDuration = 1;                     // seconds from nothing to the whole; a part takes its share

  // From startP to targetP, out of maxP.
  void SetProgressInfo(float startP, float targetP, float maxP, Engine::Easing curve = Engine::Ease::Linear);
  float Duration() const { return _duration; }
  float NowProgress() const { return _nowProgress; }
  void UpdateAll();

  void PlayAni() override;
  void OnCompleted() override;
  void OnUpdate() override;
  static void Describe(Engine::TypeBuilder<AnimationScriptProgress>& type);

 protected:
  virtual void UpdateText();
  virtual void UpdateOther() {}
  bool Begin();

  float _duration = 0;
  float _startProgress = 0, _targetProgress = 0, _maxProgress = 1, _nowProgress = 0;
  Engine::Easing _progressCurve = Engine::Ease::Linear;

 private:
  double _startTime = -1;  // negative while idle
};

// With a stretchable picture as the bar.
class AnimationScriptSpriteProgress : public AnimationScriptProgress {
 public:
  Engine::Ref<Engine::SpriteView> spriteRenderer;
  bool isChangeWidth = true;  // else the height
  float maxWidth = 1, maxHeight = 1;

  static void Describe(Engine::TypeBuilder<AnimationScriptSpriteProgress>& type);

 protected:
  void UpdateOther() override;
};

// With a marker, its object, that moves along the track.
class AnimationScriptMoveTweenProgress : public AnimationScriptProgress {
 public:
  Engine::Vec2 startPos, endPos;
  Engine::Ref<Engine::TweenComponent> doAni;
  bool isLocalMove = false;

  void PlayAni() override;
  void ResetStartAni();
  virtual Engine::Vec2 GetStartAniPos() const { return PlaceOf(_startProgress); }
  virtual Engine::Vec2 GetEndAniPos() const { return PlaceOf(_targetProgress); }
  static void Describe(Engine::TypeBuilder<AnimationScriptMoveTweenProgress>& type);

 protected:
  void UpdateText() override;
  Engine::Vec2 PlaceOf(float progress) const;
};

// The marker of a finished track moves past the track's end.
class AnimationScriptWaterRaceMove : public AnimationScriptMoveTweenProgress {
 public:
  Engine::Vec2 endExPos;

  Engine::Vec2 GetStartAniPos() const override { return PlaceOrPast(_startProgress); }
  Engine::Vec2 GetEndAniPos() const override { return PlaceOrPast(_targetProgress); }
  static void Describe(Engine::TypeBuilder<AnimationScriptWaterRaceMove>& type);

 private:
  Engine::Vec2 PlaceOrPast(float progress) const { return progress >= _maxProgress ? endExPos : PlaceOf(progress); }
};

}  // namespace App
