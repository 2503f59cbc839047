/*
 * Holds a colour as four floats and calculates part by part without clamping, so a Lerp with t
 * outside 0 to 1 can leave the range.
 */
#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace Engine {

// Straight alpha, each part from 0 to 1.
struct Color {
  float R = 1;
  float G = 1;
  float B = 1;
  float A = 1;

  // "#rgb", "#rrggbb" or "#rrggbbaa".
  static std::optional<Color> FromHex(std::string_view text);
  std::string ToHex() const;

  Color WithAlpha(float alpha) const { return {R, G, B, alpha}; }
  Color operator*(Color o) const { return {R * o.R, G * o.G, B * o.B, A * o.A}; }
  static Color Lerp(Color a, Color b, float t) {
    return {a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t};
  }
  // Compares the floats exactly; a colour that went through ToHex and FromHex may differ slightly
  // from its source.
  bool operator==(const Color&) const = default;
};

}  // namespace Engine
