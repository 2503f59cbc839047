/*
 * Watches the alpha of the sprite on its own node and copies it to the listed sprites and texts.
 * Without such a sprite it does nothing.
 */
#include "framework/component/SpriteRendererGroup.h"

#include "engine/scene/Node.h"

namespace Framework {

void SpriteRendererGroup::OnCreated() { _spriteRenderer = Owner()->Get<Engine::SpriteView>(); }

void SpriteRendererGroup::OnLateUpdate() {
  // Nothing is written while the alpha stays the same, so a value that other code sets on a listed
  // item lasts until the next change.
  if (!_spriteRenderer || _spriteRenderer->Alpha() == _lastAlpha) return;
  _lastAlpha = _spriteRenderer->Alpha();
  for (const auto& sprite : SpriteRenderers) {
    if (sprite) sprite->SetAlpha(_lastAlpha);
  }
  for (const auto& text : TextMeshes) {
    if (text) text->SetAlpha(_lastAlpha);
  }
}

void SpriteRendererGroup::Describe(Engine::TypeBuilder<SpriteRendererGroup>& type) {
  type.Members<&SpriteRendererGroup::SpriteRenderers, &SpriteRendererGroup::TextMeshes>();
}

}  // namespace Framework
