/*
 * Decodes a picture with its smaller copies into memory, then passes them to the driver in
 * portions through a PreparedTexture, whose handle is copied after each portion.
 */
#include "engine/draw/DecodedTexture.h"

#include <limits>
#include <utility>

#include "engine/draw/Graphics.h"
#include "engine/draw/MipLevels.h"

namespace Engine {
namespace {

// Opens the protected constructor to std::make_shared.
struct MadeDecoded : DecodedTexture {
  MadeDecoded(std::string name, std::vector<Pixels> levels) : DecodedTexture(std::move(name), std::move(levels)) {}
};

}  // namespace

// There must be at least one level; the first gives the texture its size.
DecodedTexture::DecodedTexture(std::string name, std::vector<Pixels> levels)
    : Texture(std::move(name), levels.front().Width, levels.front().Height), _prepared(std::move(levels)) {}

DecodedTexture::Ptr DecodedTexture::FromBytes(std::string_view bytes, std::string name) {
  auto pixels = PictureFile::Read(bytes);
  return pixels ? std::make_shared<MadeDecoded>(std::move(name), MipLevels(std::move(*pixels))) : nullptr;
}

size_t DecodedTexture::HandOver(size_t bytes) {
  if (!Graphics::Instance().IsOpen()) return 0;
  const size_t done = _prepared.HandOver(bytes);
  _handle = _prepared.Handle();
  return done;
}

unsigned DecodedTexture::Handle() {
  // The largest number asks for all remaining rows at once.
  HandOver(std::numeric_limits<size_t>::max());
  return _handle;
}

}  // namespace Engine
