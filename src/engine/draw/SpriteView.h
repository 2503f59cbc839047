#pragma once

#include "engine/draw/Painted.h"
#include "engine/draw/Sprite.h"

namespace Engine {

// Shows a picture around its node, or in the node's CanvasBox where it has one.
class SpriteView : public Painted {
 public:
  const Sprite::Ptr& GetSprite() const { return _sprite; }
  void SetSprite(Sprite::Ptr sprite) { _sprite = std::move(sprite); }
  // By atlas and name ("Common/tile_1001"); an unknown one shows nothing.
  void SetSprite(std::string_view name) { SetSprite(Sprite::Find(name)); }
  // The whole texture; null shows nothing.
  void SetTexture(Texture::Ptr texture) { SetSprite(Sprite::Of(std::move(texture))); }

  // Local units at scale 1, without the picture's shadow: the size set, else that of the CanvasBox, else the
  // picture's own. Stretchable pictures keep their edges.
  Vec2 Size() const;
  void SetSize(Vec2 size) { _size = size; }  // zero: back to the picture's own
  Rect Bounds() const;                       // in the world, around a turned picture as well
  Rect LocalRect() const;

  // The part that is shown, from the left, the rest being cut off: for bars that fill.
  float Fill() const { return _fill; }
  void SetFill(float fill) { _fill = fill; }

  void Paint(Canvas& canvas, float alpha) override;
  static void Describe(TypeBuilder<SpriteView>& type);

 private:
  Sprite::Ptr _sprite;
  Vec2 _size;
  float _fill = 1;
  bool _isFlippedX = false;
  bool _isFlippedY = false;
};

}  // namespace Engine
