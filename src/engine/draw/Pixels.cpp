/*
 * Fills and cuts pictures in memory, and converts them from PNG or JPEG files and to PNG. The
 * format is told by the first bytes, not by a file name. Reading takes the size from the head
 * first, checks it against the limits and the file's length, and only then allocates and decodes.
 * Failures come back as an empty optional, or as an empty string when writing.
 */
#include "engine/draw/Pixels.h"

#include <png.h>
#include <turbojpeg.h>

#include <algorithm>
#include <cstring>
#include <memory>

namespace Engine {

Pixels Pixels::Filled(int width, int height, uint32_t rrggbbaa) {
  Pixels made{width, height, std::vector<uint8_t>(static_cast<size_t>(width) * height * 4)};
  // The highest byte goes first: 0x11223344 becomes 11, 22, 33, 44 in each pixel.
  for (size_t i = 0; i < made.Bytes.size(); ++i) made.Bytes[i] = static_cast<uint8_t>(rrggbbaa >> (24 - i % 4 * 8));
  return made;
}

Pixels Pixels::Cut(int x, int y, int width, int height) const {
  // Clamping edges instead of sizes keeps the part that overlaps: x = -5 with width 10 in a
  // picture 20 wide gives columns 0 to 4. Right and bottom never fall below left and top, so a
  // negative size gives an empty cut.
  const int left = std::clamp(x, 0, Width);
  const int top = std::clamp(y, 0, Height);
  const int right = std::clamp(x + width, left, Width);
  const int bottom = std::clamp(y + height, top, Height);
  Pixels cut{right - left, bottom - top, {}};
  cut.Bytes.reserve(static_cast<size_t>(cut.Width) * cut.Height * 4);
  for (int row = top; row < bottom && cut.Width > 0; ++row) {
    cut.Bytes.insert(cut.Bytes.end(), At(left, row), At(left, row) + static_cast<size_t>(cut.Width) * 4);
  }
  return cut;
}

namespace PictureFile {
namespace {

// Larger pictures are taken for damaged: no part of the game has one, and a few from a server would fill the memory.
constexpr int LongestSide = 4096;

bool IsSound(int width, int height) { return width > 0 && height > 0 && width <= LongestSide && height <= LongestSide; }

// Whether a file of so many bytes can hold the picture that its head names: one bit a pixel, packed as tightly as a PNG
// allows, is the least.
bool CanHold(size_t bytes, Size size) {
  // Eight pixels a byte times deflate's greatest ratio: 100 bytes can hold at most 825600 pixels,
  // and a larger claim is refused before memory is taken for it.
  constexpr size_t mostPixelsInAByte = 8 * 1032;
  return static_cast<size_t>(size.Width) * size.Height <= bytes * mostPixelsInAByte;
}

bool IsPng(std::string_view bytes) { return bytes.starts_with("\x89PNG\r\n\x1a\n"); }

bool IsJpeg(std::string_view bytes) { return bytes.starts_with("\xff\xd8\xff"); }

// Frees libpng's state on every way out of Read. It cannot be copied, as two copies would free the
// same state.
struct PngImage : png_image {
  explicit PngImage(std::string_view bytes) : png_image{} {
    version = PNG_IMAGE_VERSION;
    IsOpen = png_image_begin_read_from_memory(this, bytes.data(), bytes.size()) != 0;
  }
  ~PngImage() { png_image_free(this); }
  PngImage(const PngImage&) = delete;
  PngImage& operator=(const PngImage&) = delete;

  bool IsOpen = false;
};

using JpegReader = std::unique_ptr<void, int (*)(tjhandle)>;

std::optional<Size> JpegSize(tjhandle reader, std::string_view bytes) {
  Size size;
  int sampling = 0;
  int space = 0;
  const auto* data = reinterpret_cast<const unsigned char*>(bytes.data());
  if (tjDecompressHeader3(reader, data, bytes.size(), &size.Width, &size.Height, &sampling, &space) != 0) return {};
  return size;
}

}  // namespace

std::optional<Size> SizeOf(std::string_view bytes) {
  std::optional<Size> size;
  // The 8 byte signature, a 4 byte length and the name IHDR come before the width at 16 and the
  // height at 20, both big-endian, so 24 bytes are needed.
  if (IsPng(bytes) && bytes.size() >= 24) {
    const auto number = [&](size_t at) {
      uint32_t value = 0;
      for (size_t i = 0; i < 4; ++i) value = value << 8 | static_cast<uint8_t>(bytes[at + i]);
      // Held at INT32_MAX so that a huge value cannot turn negative; IsSound then refuses it as
      // too long.
      return static_cast<int>(std::min<uint32_t>(value, INT32_MAX));
    };
    size = Size{number(16), number(20)};
  } else if (IsJpeg(bytes)) {
    const JpegReader reader(tjInitDecompress(), tjDestroy);
    size = JpegSize(reader.get(), bytes);
  }
  return size && IsSound(size->Width, size->Height) ? size : std::nullopt;
}

std::optional<Pixels> Read(std::string_view bytes) {
  const auto size = SizeOf(bytes);
  if (!size || !CanHold(bytes.size(), *size)) return {};
  Pixels pixels{size->Width, size->Height, std::vector<uint8_t>(static_cast<size_t>(size->Width) * size->Height * 4)};
  if (IsPng(bytes)) {
    PngImage image(bytes);
    image.format = PNG_FORMAT_RGBA;
    // libpng is not told how long the buffer is, so its own idea of the size must match exactly
    // before it writes.
    if (!image.IsOpen || PNG_IMAGE_SIZE(image) != pixels.Bytes.size()) return {};
    if (!png_image_finish_read(&image, nullptr, pixels.Bytes.data(), 0, nullptr)) return {};
    return pixels;
  }
  const JpegReader reader(tjInitDecompress(), tjDestroy);
  const auto* data = reinterpret_cast<const unsigned char*>(bytes.data());
  // A pitch of 0 means rows without gaps, as Pixels has them. Warnings count as failures, so a
  // damaged JPEG is not shown half decoded.
  const int outcome = tjDecompress2(reader.get(), data, bytes.size(), pixels.Bytes.data(), size->Width, 0, size->Height,
                                    TJPF_RGBA, TJFLAG_STOPONWARNING);
  return outcome == 0 ? std::optional(std::move(pixels)) : std::nullopt;
}

std::string WritePng(const Pixels& pixels) {
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  image.width = static_cast<png_uint_32>(pixels.Width);
  image.height = static_cast<png_uint_32>(pixels.Height);
  image.format = PNG_FORMAT_RGBA;
  image.flags = PNG_IMAGE_FLAG_FAST;
  // Room for the worst case; the call then sets size to what it wrote, and the string shrinks to
  // that.
  png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
  std::string bytes(size, '\0');
  if (!png_image_write_to_memory(&image, bytes.data(), &size, 0, pixels.Bytes.data(), 0, nullptr)) size = 0;
  bytes.resize(size);
  return bytes;
}

}  // namespace PictureFile
}  // namespace Engine
