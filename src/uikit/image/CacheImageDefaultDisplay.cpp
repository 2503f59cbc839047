#include "uikit/image/CacheImageDefaultDisplay.h"

#include <utility>
#include <vector>

#include "engine/scene/Node.h"

namespace UiKit {

using Engine::Material;

namespace {

// Views with the same colour share one; null for none.
Material::Ptr MaterialFor(const Engine::Color& back) {
  static std::vector<Material::Ptr> materials;
  if (back == Engine::Color{0, 0, 0, 0}) return nullptr;
  for (const Material::Ptr& material : materials) {
    if (material->Back() == back) return material;
  }
  materials.push_back(Material::Make(Engine::Effect::Rounded));
  materials.back()->SetBack(back);
  return materials.back();
}

}  // namespace

Engine::SpriteView& CacheImageDefaultDisplay::Image() const { return *Owner()->GetOrAdd<Engine::SpriteView>(); }

void CacheImageDefaultDisplay::SetNewInfo(const CacheImageDisplayArgs& args) {
  const Material::Ptr material = args.Material ? args.Material : MaterialFor(args.Color);
  Image().SetMaterial(material);
  if (material) CacheImageDisplayArgs::SetRoundCorner(*material, args.Radius);
}

void CacheImageDefaultDisplay::OnTexture2DLoaded(const Engine::Texture::Ptr& texture) {
  Image().SetColor({1, 1, 1, 1});
  Image().SetTexture(texture);
}

Engine::Texture::Ptr CacheImageDefaultDisplay::GetUsingTexture() const {
  const auto& sprite = Image().GetSprite();
  return sprite ? sprite->Page : nullptr;
}

}  // namespace UiKit
