#pragma once

namespace Framework {

// What the screen's corners and cameras take from its edges, in pixels divided by 100.
class SafeAreaMeta {
 public:
  SafeAreaMeta(float top, float bottom, float left, float right)
      : _top(top), _bottom(bottom), _left(left), _right(right) {}

  float Top() const { return _top; }
  float Bottom() const { return _bottom; }
  float Left() const { return _left; }
  float Right() const { return _right; }

 private:
  float _top;
  float _bottom;
  float _left;
  float _right;
};

}  // namespace Framework
