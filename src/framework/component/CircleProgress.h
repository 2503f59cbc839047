#pragma once

#include "engine/draw/SpriteView.h"

namespace Engine {
class Routine;
}

namespace Framework {

// A ring that fills frame by frame. Its picture has a material with the effect Ring.
class CircleProgress : public Engine::Component {
 public:
  static constexpr int TotalAngle = 360;
  static constexpr int LightInitAngle = 90;

  float ProgressFrame = 44;  // frames of a full turn
  Engine::Ref<Engine::SpriteView> Progress;
  Engine::Ref<Engine::Node> LightTransform;  // turns with the head of the ring

  // To a share from 0 to 1; from empty when that lies below the present one.
  void UpdateProgress(float value, Engine::Action onFinished = nullptr);

  static void Describe(Engine::TypeBuilder<CircleProgress>& type);

 private:
  Engine::Routine Run(float from, float to, Engine::Action onFinished);
  void Show(int angle);

  float _lastProgress = 0;
  int _runNumber = 0;
};

}  // namespace Framework
