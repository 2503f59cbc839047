/*
 * Builds a matrix from place, turn and scale, and inverts one by dividing through its determinant,
 * the signed area that the unit square takes up.
 */
#include "engine/scene/Matrix2D.h"

#include <cmath>
#include <numbers>

namespace Engine {

Matrix2D Matrix2D::Of(Vec2 position, float degrees, Vec2 scale) {
  if (degrees == 0) return {{scale.X, 0}, {0, scale.Y}, position};
  const float radians = degrees * std::numbers::pi_v<float> / 180;
  const float cosine = std::cos(radians);
  const float sine = std::sin(radians);
  return {{cosine * scale.X, sine * scale.X}, {-sine * scale.Y, cosine * scale.Y}, position};
}

Matrix2D Matrix2D::Inverse() const {
  const float area = X.X * Y.Y - X.Y * Y.X;
  if (area == 0) return {{}, {}, {}};
  Matrix2D inverse{{Y.Y / area, -X.Y / area}, {-Y.X / area, X.X / area}, {}};
  // The inverse has to lead Origin back to zero, so its shift is Origin sent through the inverted
  // axes and negated.
  inverse.Origin = -inverse.ApplyVector(Origin);
  return inverse;
}

}  // namespace Engine
