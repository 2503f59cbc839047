#pragma once

#include "engine/base/Vec2.h"

namespace Engine {

// Scale, turn and shift in one. (a * b).Apply(p) is a.Apply(b.Apply(p)).
struct Matrix2D {
  Vec2 X{1, 0};  // where the unit vectors lead
  Vec2 Y{0, 1};
  Vec2 Origin;

  static Matrix2D Of(Vec2 position, float degrees, Vec2 scale);

  Vec2 Apply(Vec2 point) const { return X * point.X + Y * point.Y + Origin; }
  Vec2 ApplyVector(Vec2 vector) const { return X * vector.X + Y * vector.Y; }
  Matrix2D operator*(const Matrix2D& inner) const {
    return {ApplyVector(inner.X), ApplyVector(inner.Y), Apply(inner.Origin)};
  }
  // All zero where the matrix flattens the plane (a scale of 0).
  Matrix2D Inverse() const;
};

}  // namespace Engine
