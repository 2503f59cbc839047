#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/text/TextView.h"

namespace Framework {

// Hands the alpha of its own picture on to other pictures and texts.
class SpriteRendererGroup : public Engine::Component {
 public:
  std::vector<Engine::Ref<Engine::SpriteView>> SpriteRenderers;
  std::vector<Engine::Ref<Engine::TextView>> TextMeshes;

  void OnCreated() override;
  void OnLateUpdate() override;
  static void Describe(Engine::TypeBuilder<SpriteRendererGroup>& type);

 private:
  Engine::Ref<Engine::SpriteView> _spriteRenderer;
  float _lastAlpha = 0;
};

}  // namespace Framework
