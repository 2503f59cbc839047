/*
 * Divides the alpha out of the canvas's pixels, since PNG stores plain colours, and writes the
 * result with libpng's simplified interface.
 */
#include "Png.h"

#include <png.h>

#include <stdexcept>
#include <vector>

void WritePng(const Canvas& picture, const std::filesystem::path& file) {
  const size_t width = picture.Width(), height = picture.Height();
  std::vector<uint32_t> pixels(width * height);
  for (size_t y = 0; y < height; ++y) {
    const uint32_t* from = picture.Line(static_cast<int>(y));
    uint32_t* to = &pixels[y * width];
    for (size_t x = 0; x < width; ++x) {
      const uint32_t alpha = from[x] >> 24;
      // Rounded to the nearest: a stored 64 at alpha 128 is (64 * 255 + 64) / 128 = 128. Alpha 0
      // would divide by zero and has no colour to recover.
      const auto plain = [&](int shift) {
        return alpha == 0 ? 0 : (((from[x] >> shift & 0xFF) * 255 + alpha / 2) / alpha) << shift;
      };
      to[x] = alpha == 255 ? from[x] : alpha << 24 | plain(16) | plain(8) | plain(0);
    }
  }
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  image.width = static_cast<png_uint_32>(width);
  image.height = static_cast<png_uint_32>(height);
  image.format = PNG_FORMAT_BGRA;
  image.flags = PNG_IMAGE_FLAG_FAST;
  // A stride of 0 tells libpng that the rows follow each other without gaps.
  if (png_image_write_to_file(&image, file.c_str(), 0, pixels.data(), 0, nullptr) == 0) {
    throw std::runtime_error(file.string() + ": " + image.message);
  }
}
