#pragma once

#include "engine/text/TextView.h"

namespace GameView {

// Tells testers how many frames a second the level shows and how much memory the game takes. In debug builds alone.
class PerfMonitor : public Engine::Component {
 public:
  void OnCreated() override;
  void OnUpdate() override;

  static void Describe(Engine::TypeBuilder<PerfMonitor>& type);

 private:
  Engine::Ref<Engine::TextView> _text;
  int _frames = 0;  // since the text was written
  float _seconds = 0;
};

}  // namespace GameView
