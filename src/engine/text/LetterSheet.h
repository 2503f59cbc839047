#pragma once

#include <cstdint>
#include <optional>
#include <vector>

#include "engine/draw/Texture.h"

namespace Engine {

// A page of letters as distance fields: every texel tells how far it lies from the letter's edge. So one picture
// serves every size, and thicker lines, outlines and shadows are the same letter with its edge elsewhere.
class LetterSheet : public Texture {
 public:
  static constexpr int Side = 2048;
  static constexpr int Em = 64;      // texels
  static constexpr int Spread = 16;  // texels from the edge to the ends of the scale

  LetterSheet() : Texture("letters", Side, Side), _texels(static_cast<size_t>(Side) * Side) {}

  struct Place {
    int X;
    int Y;
  };
  // Nothing when the page is full.
  std::optional<Place> Add(int width, int height, const uint8_t* texels);

  // The scale goes from 0 to 1, with the letter's edge in the middle.
  static constexpr float ScalePerEm = static_cast<float>(Em) / (2 * Spread);
  static constexpr float ScaleAcross = static_cast<float>(Side) / (2 * Spread);
  static constexpr float LargestGrow = static_cast<float>(Spread) / Em;
  static constexpr float EdgeAt(float emOutside) { return 0.5f - emOutside * ScalePerEm; }

  unsigned Handle() override;

 private:
  std::vector<uint8_t> _texels;
  int _x = 0;
  int _y = 0;
  int _shelf = 0;
  int _changedFrom = 0;  // rows that the driver does not have yet
  int _changedTo = 0;
};

}  // namespace Engine
