#pragma once

#include <memory>
#include <string_view>

#include "engine/base/Provided.h"

namespace Engine {
class Texture;
}

namespace Foundation {

// The side that draws.
class ITextureDecoder : public Engine::Provided<ITextureDecoder> {
 public:
  // Turns a picture file's bytes into a texture, null when they are none. Runs beside the main thread.
  virtual std::shared_ptr<Engine::Texture> Decode(std::string_view /*bytes*/) { return nullptr; }
};

}  // namespace Foundation
