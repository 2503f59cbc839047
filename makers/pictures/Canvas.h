#pragma once

#include <cairo.h>

#include <cstdint>
#include <memory>

// A picture in memory: 32-bit pixels, blue first, colours multiplied by alpha.
class Canvas {
 public:
  Canvas(int width, int height);

  int Width() const { return cairo_image_surface_get_width(_surface.get()); }
  int Height() const { return cairo_image_surface_get_height(_surface.get()); }
  cairo_surface_t* Surface() const { return _surface.get(); }
  // The pixels of a line; flushes what was drawn.
  uint32_t* Line(int y) const;

 private:
  std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> _surface;
};
