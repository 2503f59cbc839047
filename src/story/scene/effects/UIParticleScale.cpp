/*
 * Shrinks particle effects on narrow screens: OnCreated records their original scales, and OnStart
 * multiplies these by one common factor.
 */
#include "story/scene/effects/UIParticleScale.h"

#include <algorithm>

#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"

namespace Story {

void UIParticleScale::OnCreated() {
  for (const auto& effect : particleSystem) {
    if (effect) _scaleDatas.push_back({effect->Owner(), effect->Owner()->LocalScale()});
  }
}

void UIParticleScale::OnStart() {
  constexpr float DesignAspect = 0.5625f;
  const Engine::Vec2 screen = Engine::Screen::Instance().PixelSize();
  // 1080 x 2400 pixels give 0.45 / 0.5625 = 0.8; a wider 1536 x 2048 gives 1.33, which is capped
  // at 1, so effects never grow.
  const float factor = std::min(screen.X / screen.Y / DesignAspect, 1.0f);
  for (const ScaleData& data : _scaleDatas) {
    if (data.Transform) data.Transform->SetLocalScale(data.BeginScale * factor);
  }
}

void UIParticleScale::Describe(Engine::TypeBuilder<UIParticleScale>& type) {
  type.Members<&UIParticleScale::particleSystem>();
}

}  // namespace Story
