#pragma once

#include <filesystem>
#include <nlohmann/json.hpp>
#include <stdexcept>
#include <string>

#include "pictures/Canvas.h"

using Json = nlohmann::ordered_json;

std::string ReadFile(const std::filesystem::path& file);
void WriteFile(const std::filesystem::path& file, const std::string& bytes);

// Does something with what a JSON file says. When that fails, the failure names the file and the key.
template <typename Work>
auto Reading(const std::filesystem::path& file, Work work) {
  try {
    return work();
  } catch (const Json::exception& error) {
    throw std::runtime_error(file.string() + ": " + error.what());
  }
}
Json ReadJson(const std::filesystem::path& file);  // may have comments

class Pen {
 public:
  explicit Pen(const Canvas& canvas) : _pen(cairo_create(canvas.Surface()), &cairo_destroy) {}
  operator cairo_t*() const { return _pen.get(); }

 private:
  std::unique_ptr<cairo_t, decltype(&cairo_destroy)> _pen;
};

// An SVG file in its own size. Its view box says where it lies: in the scene, or about the origin of a figure.
struct Drawing {
  int X, Y, Width, Height;
  Canvas Picture;

  void Paint(cairo_t* pen) const;  // in its place
};
Drawing Draw(const std::filesystem::path& file, int detail = 1);  // pixels for one of the file's

Canvas MakeCanvas(int width, int height, int detail);  // pens draw on it in the same lengths, whatever the detail
std::string AsPng(const Canvas& canvas);
// Of a canvas without holes. Small: colours at half the resolution, for the many pictures of a film.
enum class Jpeg { Fine, Small };
std::string AsJpeg(const Canvas& canvas, Jpeg kind);
