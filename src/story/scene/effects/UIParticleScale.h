#pragma once

#include <vector>

#include "engine/motion/Particles.h"

namespace Story {

// Makes effects smaller on screens that are narrower than 9:16.
class UIParticleScale : public Engine::Component {
 public:
  void OnCreated() override;
  void OnStart() override;
  static void Describe(Engine::TypeBuilder<UIParticleScale>& type);

 private:
  struct ScaleData {
    Engine::Ref<Engine::Node> Transform;
    Engine::Vec2 BeginScale{1, 1};
  };

  std::vector<Engine::Ref<Engine::Particles>> particleSystem;
  std::vector<ScaleData> _scaleDatas;
};

}  // namespace Story
