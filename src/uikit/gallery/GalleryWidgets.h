#pragma once

#include "engine/motion/Animator.h"
#include "uikit/widgets/AnimationData.h"
#include "uikit/widgets/LoadProcessSqueezeColor.h"

namespace UiKit {

// Loading views, fitted texts, turned and faded pictures, and a control above a dimming cover.
class GalleryWidgets : public Engine::Component {
 public:
  void OnStart() override;
  static void Describe(Engine::TypeBuilder<GalleryWidgets>& type);

 private:
  void OnLoadClicked();
  void OnLiftClicked();
  void OnTurnClicked();
  void OnFlyClicked();
  Engine::Routine Lift();

  Engine::Ref<LoadProcessSqueezeColor> _loading;
  Engine::Ref<Engine::SpriteView> _picture;
  Engine::Ref<Engine::Node> _lifted;
  Engine::Ref<Engine::Node> _cover;
  Engine::Ref<Engine::Animator> _flight;
  Engine::Ref<Engine::TextView> _cut;
  AnimationData _way;
  float _turn = 0;
  bool _isAway = false;
};

}  // namespace UiKit
