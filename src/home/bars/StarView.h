#pragma once

#include "engine/motion/TweenComponent.h"
#include "home/bars/StarViewText.h"

namespace Home {

// The star counter of the top bar. It is there when the story is entered from the bottom bar.
class StarView : public Engine::Component {
 public:
  void OnCreated() override;
  void OnDestroyed() override;

  // New stars fly in; without any it is over at once.
  void FlyStarAnimation(Engine::Action finishCb);
  void UpdateIcon();

  static void Describe(Engine::TypeBuilder<StarView>& type);

 private:
  void OnStarArrived();
  void StarAnimationFinished();  // bound to the end of getStarAnimation
  void StarButtonClicked();
  void UpdateText();

  Engine::Ref<Engine::Node> starAnimationEnd;
  Engine::Ref<Engine::TweenComponent> getStarAnimation;  // its group plays along
  Engine::Ref<StarViewText> starText;
  Engine::Action _flyFlowComplete;
};

}  // namespace Home
