#pragma once

#include "engine/motion/TweenComponent.h"
#include "kit/animation/TextSteps.h"

namespace Home {

// The title over a reward, whose letters grow one after another.
class CommonRewardTitleView : public Engine::Component {
 public:
  void OnCreated() override;
  void OnLateUpdate() override;

  void UpdateText(int languageId);  // unknown: "Congratulations!"
  void PlayCurveAriseAni(Engine::Action onFinish) { PlayArise(*_titleText, std::move(onFinish)); }  // on an arc
  void PlayNormalAriseAni(Engine::Action onFinish) { PlayArise(*_titleText->ariseAni, std::move(onFinish)); }
  void PlayHideAni(Engine::Action onFinish);

  static void Describe(Engine::TypeBuilder<CommonRewardTitleView>& type);

 private:
  void FitScreen();  // keeps it on low ones
  void PlayArise(App::AnimationScriptText& letters, Engine::Action onFinish);

  Engine::Ref<App::AnimationScriptTextCurveArise> _titleText;
  Engine::Ref<Engine::TweenComponent> _hideAni;
  Engine::Ref<Engine::Node> _posGo;
  float _topSize = 2.4f;    // between the top of the screen and the title, at least
  Engine::Vec2 _place;      // in the design
  float _screenHeight = 0;  // that it is fitted to
};

}  // namespace Home
