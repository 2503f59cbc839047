#pragma once

#include "engine/motion/TweenComponent.h"
#include "home/bars/StarViewText.h"

namespace Home {

// The number of stars: in the top bar when the story is entered from the bottom bar, else on the story's icon.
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
  void StarAnimationFinished();  // bound to the end of _getStarAnimation
  void StarButtonClicked();
  void UpdateText();
  bool AwaitsStars() const;  // that fly in before the number counts them

  float _starAnimationBegin = -4.5f;  // this high on the screen, in its middle
  Engine::Ref<Engine::Node> _starAnimationEnd;
  Engine::Ref<Engine::TweenComponent> _getStarAnimation;  // its group plays along
  Engine::Ref<StarViewText> _starText;
  Engine::Action _flyFlowComplete;
};

}  // namespace Home
