#pragma once

#include <string>
#include <vector>

#include "engine/draw/SpriteView.h"

namespace UiKit {

// Plays a numbered series of pictures ("…/spark_0", "…/spark_1" and so on), a step in each frame.
class FrameAnimation : public Engine::Component {
 public:
  Engine::Ref<Engine::SpriteView> TargetImage;  // else the one on its node
  std::string FirstFrameAddress;
  bool EnableFrameAnimeSuffixFormat = false;  // numbers have five digits
  bool Loop = false;                          // else it stays at the last picture
  int MaxFrame = 0;                           // the highest number that there may be
  float Speed = 1;                            // pictures in a frame

  void OnStart() override;
  void OnUpdate() override;

  int LastFrame() const { return static_cast<int>(_sprites.size()) - 1; }
  bool IsLastFrame(int frame) const { return frame > LastFrame(); }

  // Of the series that loading views have by their names; empty for others.
  static std::string GetLegacyAddressPrefix(const Engine::Node& object);

  static void Describe(Engine::TypeBuilder<FrameAnimation>& type);

 private:
  using Series = std::vector<Engine::Sprite::Ptr>;

  const Series& Preload() const;
  void Refresh(int frame);

  Series _sprites;
  float _time = 0;
};

}  // namespace UiKit
