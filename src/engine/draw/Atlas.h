#pragma once

#include <filesystem>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/OrderedMap.h"
#include "engine/draw/Sprite.h"

namespace Engine {

// Pictures that share a few pages. Its file is JSON beside the pages:
// {"pages": ["Common-0.png"], "sprites": {"tile_1001": {"page": 0, "x": 4, "y": 4, "w": 148, "h": 180,
//  "slice": [left, top, right, bottom], "margin": [left, top, right, bottom], "solid": [left, top, right, bottom]}}}
class Atlas {
 public:
  using Ptr = std::shared_ptr<const Atlas>;

  // A damaged or missing file is logged and gives null. The pages are read when they are first drawn.
  static Ptr FromFile(const std::filesystem::path& file);
  // Of pictures that came from elsewhere than the package, each with a page of its own. It is found by its name as long
  // as somebody holds it.
  static Ptr FromPictures(std::string name, const OrderedMap<std::string, Texture::Ptr>& pictures);
  // One of the package ("Common"), or one made of pictures. Null when there is none.
  static Ptr Named(std::string_view name);

  const std::string& Name() const { return _name; }
  Sprite::Ptr Find(std::string_view sprite) const;  // null when there is none
  const OrderedMap<std::string, Sprite::Ptr>& Sprites() const { return _sprites; }

 private:
  std::string _name;
  OrderedMap<std::string, Sprite::Ptr> _sprites;
};

}  // namespace Engine
