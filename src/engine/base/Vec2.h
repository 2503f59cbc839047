/*
 * Small value types for plane geometry in floats: points or sizes, and upright rectangles built
 * from them.
 */
#pragma once

#include <algorithm>
#include <cmath>

namespace Engine {

struct Vec2 {
  float X = 0;
  float Y = 0;

  Vec2 operator+(Vec2 o) const { return {X + o.X, Y + o.Y}; }
  Vec2 operator-(Vec2 o) const { return {X - o.X, Y - o.Y}; }
  // Component by component, not a dot product: {2, 3} * {4, 5} is {8, 15}.
  Vec2 operator*(Vec2 o) const { return {X * o.X, Y * o.Y}; }
  Vec2 operator*(float f) const { return {X * f, Y * f}; }
  Vec2 operator/(Vec2 o) const { return {X / o.X, Y / o.Y}; }
  Vec2 operator/(float f) const { return {X / f, Y / f}; }
  Vec2 operator-() const { return {-X, -Y}; }
  Vec2& operator+=(Vec2 o) { return *this = *this + o; }
  Vec2& operator-=(Vec2 o) { return *this = *this - o; }
  Vec2& operator*=(float f) { return *this = *this * f; }
  bool operator==(const Vec2&) const = default;

  float Length() const { return std::hypot(X, Y); }
  static float Distance(Vec2 a, Vec2 b) { return (a - b).Length(); }
  // `t` is not clamped: 0 gives a, 1 gives b, and 1.5 goes past b by half the way.
  static Vec2 Lerp(Vec2 a, Vec2 b, float t) { return a + (b - a) * t; }
};

// Left bottom corner and size, y upwards.
struct Rect {
  float X = 0;
  float Y = 0;
  float Width = 0;
  float Height = 0;

  // Centre {10, 10} with size {4, 6} gives the corner {8, 7}.
  static Rect Around(Vec2 centre, Vec2 size) { return {centre.X - size.X / 2, centre.Y - size.Y / 2, size.X, size.Y}; }
  float Right() const { return X + Width; }
  float Top() const { return Y + Height; }
  Vec2 Centre() const { return {X + Width / 2, Y + Height / 2}; }
  Vec2 Size() const { return {Width, Height}; }
  // All four edges belong to the rectangle.
  bool Contains(Vec2 p) const { return p.X >= X && p.X <= Right() && p.Y >= Y && p.Y <= Top(); }
  // Edges that merely touch do not overlap: of 0 to 10 and 10 to 20, both contain 10, yet this is
  // false.
  bool Overlaps(const Rect& o) const { return X < o.Right() && o.X < Right() && Y < o.Top() && o.Y < Top(); }
  bool operator==(const Rect&) const = default;
};

}  // namespace Engine
