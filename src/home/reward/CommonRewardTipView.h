#pragma once

#include "engine/motion/TweenComponent.h"
#include "engine/text/TextView.h"

namespace Home {

// The line below a reward that asks for a tap.
class CommonRewardTipView : public Engine::Component {
 public:
  void UpdateText(int languageId);  // unknown: "Tap to Claim"
  // Without a word where the view is switched off.
  void PlayShowAni(Engine::Action onFinish) { Play(_showAni, std::move(onFinish)); }
  void PlayHideAni(Engine::Action onFinish) { Play(_hideAni, std::move(onFinish)); }

  static void Describe(Engine::TypeBuilder<CommonRewardTipView>& type);

 private:
  void Play(const Engine::Ref<Engine::TweenComponent>& ani, Engine::Action onFinish);

  Engine::Ref<Engine::TextView> _tipText;
  Engine::Ref<Engine::TweenComponent> _showAni;
  Engine::Ref<Engine::TweenComponent> _hideAni;
};

}  // namespace Home
