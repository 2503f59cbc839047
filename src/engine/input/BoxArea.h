#pragma once

#include "engine/base/Vec2.h"
#include "engine/scene/Drawn.h"

namespace Engine {

// A box that takes touches, in its node's own units. Without a size it fills the node's CanvasBox. It lies where its
// node's picture is drawn: at the layer and order of the first picture at or below the node.
class BoxArea : public Drawn {
 public:
  Vec2 Size() const { return LocalRect().Size(); }
  void SetSize(Vec2 size) { _size = size; }  // zero: that of the node's CanvasBox
  Vec2 Offset() const { return _offset; }    // of its middle
  void SetOffset(Vec2 offset) { _offset = offset; }

  Rect LocalRect() const;

  bool IsHit(Vec2 worldPoint) const override;
  bool FollowsPicture() const override { return true; }

  static void Describe(TypeBuilder<BoxArea>& type);

 private:
  Vec2 _size;
  Vec2 _offset;
};

}  // namespace Engine
