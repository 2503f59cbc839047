#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/draw/Texture.h"
#include "uikit/resource/IResource.h"

namespace UiKit {

// Textures by their names.
class AssetTextureResource : public IResource {
 public:
  using Textures = std::map<std::string, Engine::Texture::Ptr>;

  std::shared_ptr<Textures> ExtraResource;

  std::any GetResource() override { return ExtraResource; }
  bool Ready() const override { return ExtraResource != nullptr; }
  void Release() override { ReleaseTextures(ExtraResource.get()); }

  // Lets go of every texture; what still shows one keeps it.
  static void ReleaseTextures(Textures* textures) {
    if (textures) textures->clear();
  }
};

}  // namespace UiKit
