#pragma once

#include <vector>

#include "engine/draw/Canvas.h"

namespace Engine {

class GroupAlpha;
class Mask;
class Node;
class Painted;

// Puts everything visible of the scene tree on a canvas, in drawing order. What surrounds each component (groups
// that fade it, masks) is looked up only when the order has changed.
class TreePainter {
 public:
  void Paint(Canvas& canvas);

 private:
  static constexpr int None = -1;

  // A group or mask with the next one around it.
  template <class T>
  struct Link {
    T* What;
    int Outer;
  };
  struct Item {
    Painted* What;
    int Fade;
    int Clip;
  };

  void Refresh();
  void SetClips(Canvas& canvas, int clip, const Mask* own) const;

  std::vector<Item> _items;
  std::vector<Link<GroupAlpha>> _fades;
  std::vector<Link<Mask>> _clips;
  unsigned _version = 0;
};

}  // namespace Engine
