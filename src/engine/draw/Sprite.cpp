/*
 * Makes sprites of whole textures and finds those of an atlas by name, where the text before the
 * last slash leads to the atlas and the text after it to the picture.
 */
#include "engine/draw/Sprite.h"

#include "engine/draw/Atlas.h"

namespace Engine {

namespace {

// The pictures of each folder make an atlas: "Image/common" is in "ImageCommon".
std::string AtlasOf(std::string_view folder) {
  std::string name;
  bool isFirst = true;
  for (const char letter : folder) {
    // Subtracting 32 turns 'a' (97) into 'A' (65). A folder that is already capital, like
    // "Common", comes out unchanged.
    if (letter != '/') name += isFirst && letter >= 'a' && letter <= 'z' ? static_cast<char>(letter - 32) : letter;
    isFirst = letter == '/';
  }
  return name;
}

}  // namespace

Sprite::Ptr Sprite::Of(Texture::Ptr texture) {
  if (!texture) return nullptr;
  const auto width = static_cast<float>(texture->Width());
  const auto height = static_cast<float>(texture->Height());
  // Size and name are read before the move below empties the pointer.
  const std::string name = texture->Name();
  return std::make_shared<Sprite>(Sprite{name, std::move(texture), 0, 0, width, height, {}, {}, {}});
}

Sprite::Ptr Sprite::Find(std::string_view name) {
  const size_t slash = name.rfind('/');
  if (slash == std::string_view::npos) return nullptr;
  const Atlas::Ptr atlas = Atlas::Named(AtlasOf(name.substr(0, slash)));
  return atlas ? atlas->Find(name.substr(slash + 1)) : nullptr;
}

bool ValueTraits<Sprite::Ptr>::FromValue(const Value& value, Sprite::Ptr& out) {
  out = Sprite::Find(value.AsText());
  // Null and empty text succeed without a picture; other values that lead to none fail.
  return out || value.IsNull() || (value.IsText() && value.AsText().empty());
}

}  // namespace Engine
