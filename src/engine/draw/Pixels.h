#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// A picture in memory: four bytes a pixel (red, green, blue, straight alpha), the top row first.
struct Pixels {
  int Width = 0;
  int Height = 0;
  std::vector<uint8_t> Bytes;

  static Pixels Filled(int width, int height, uint32_t rrggbbaa);

  const uint8_t* At(int x, int y) const { return Bytes.data() + (static_cast<size_t>(y) * Width + x) * 4; }
  uint8_t* At(int x, int y) { return Bytes.data() + (static_cast<size_t>(y) * Width + x) * 4; }
  // The rectangle with its left top corner at (x, y), as far as it lies inside.
  Pixels Cut(int x, int y, int width, int height) const;
  bool operator==(const Pixels&) const = default;
};

// Picture files: reads PNG and JPEG, writes PNG. Any thread.
namespace PictureFile {

struct Size {
  int Width = 0;
  int Height = 0;
};

// From the file's head alone.
std::optional<Size> SizeOf(std::string_view bytes);
std::optional<Pixels> Read(std::string_view bytes);
std::string WritePng(const Pixels& pixels);

}  // namespace PictureFile

}  // namespace Engine
