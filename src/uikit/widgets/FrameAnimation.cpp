/*
 * Loads a run of numbered sprites, keeps it pooled by address prefix, and moves through it by
 * Speed at each update. OnStart fills _sprites, from which LastFrame and Refresh take their
 * bounds, and switches off a component with fewer than two pictures, as nothing would move.
 */
#include "uikit/widgets/FrameAnimation.h"

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <map>

#include "engine/scene/Node.h"

namespace UiKit {

void FrameAnimation::OnStart() {
  if (!TargetImage) TargetImage = Owner()->Get<Engine::SpriteView>();
  _sprites = Preload();
  _time = 0;
  Refresh(0);
  if (LastFrame() < 1) SetEnabled(false);
}

const FrameAnimation::Series& FrameAnimation::Preload() const {
  static std::map<std::string, Series> pool;  // a series is looked up once
  // Keeps the underscore: "a/spark_0" gives "a/spark_". Without one, rfind gives npos, adding 1
  // wraps to 0, and the prefix is empty.
  const std::string prefix = FirstFrameAddress.substr(0, FirstFrameAddress.rfind('_') + 1);
  const auto [entry, isNew] = pool.try_emplace(prefix);
  for (int i = 0; isNew && i <= MaxFrame; ++i) {
    char number[16];
    std::snprintf(number, sizeof(number), EnableFrameAnimeSuffixFormat ? "%05d" : "%d", i);
    const auto sprite = Engine::Sprite::Find(prefix + number);
    // The first missing number ends the series; higher ones are not looked for.
    if (!sprite) break;
    entry->second.push_back(sprite);
  }
  return entry->second;
}

void FrameAnimation::OnUpdate() {
  _time += Speed;
  // With three pictures, 2.9 still shows index 2, and 3.0 goes back to 0.
  if (Loop && IsLastFrame(static_cast<int>(std::floor(_time)))) _time = 0;
  Refresh(static_cast<int>(std::floor(_time)));
}

void FrameAnimation::Refresh(int frame) {
  // The clamp holds the last picture once the time has run past it without Loop.
  if (!_sprites.empty() && TargetImage) TargetImage->SetSprite(_sprites[std::clamp(frame, 0, LastFrame())]);
}

std::string FrameAnimation::GetLegacyAddressPrefix(const Engine::Node& object) {
  const std::string& name = object.Name();
  if (name == "LoadingPage1") return "Image/Loading/LoadingPage1/Loading_";
  if (name == "LoadingPage4") return "Image/Loading/LoadingPage4/loadingPenHolder_";
  if (name == "Loading" || name == "LoadingPage3") return "Image/Loading/LoadingPage3/aniLogoLoading_";
  return "";
}

void FrameAnimation::Describe(Engine::TypeBuilder<FrameAnimation>& type) {
  using T = FrameAnimation;
  type.Members<&T::TargetImage, &T::FirstFrameAddress, &T::EnableFrameAnimeSuffixFormat, &T::Loop, &T::MaxFrame,
               &T::Speed>();
}

}  // namespace UiKit
