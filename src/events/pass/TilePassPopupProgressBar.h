#pragma once

#include "engine/motion/Easing.h"
#include "engine/motion/Particles.h"
#include "events/pass/TilePassPopupData.h"
#include "home/bars/ProgressView.h"

namespace Events {

// The keys of the current stage, and its number.
class TilePassPopupProgressBar : public Engine::Component {
 public:
  void Show(const TilePassPopupData& picture);
  Engine::Routine Play(TilePassFill fill);

  static void Describe(Engine::TypeBuilder<TilePassPopupProgressBar>& type);

 private:
  Engine::Ref<Home::ProgressView> _progress;
  Engine::Ref<Engine::TextView> _indexText;
  Engine::Ref<Engine::Particles> _fullEffect;  // a stage is full
  float _duration = 0.5f;                      // seconds of one fill
  Engine::Easing _aniCurve;
};

}  // namespace Events
