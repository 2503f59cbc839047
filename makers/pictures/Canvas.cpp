/*
 * Owns a cairo image surface and gives access to its rows of pixels.
 */
#include "Canvas.h"

#include <stdexcept>

Canvas::Canvas(int width, int height)
    : _surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height), &cairo_surface_destroy) {
  // Cairo answers a failed creation with a surface in an error state, not with null, so the status
  // has to be asked.
  if (cairo_surface_status(_surface.get()) != CAIRO_STATUS_SUCCESS) {
    throw std::runtime_error("no memory for a picture of " + std::to_string(width) + " x " + std::to_string(height));
  }
}

uint32_t* Canvas::Line(int y) const {
  cairo_surface_flush(_surface.get());
  auto* pixels = cairo_image_surface_get_data(_surface.get());
  // The stride counts bytes, so it is added before the cast.
  return reinterpret_cast<uint32_t*>(pixels +
                                     static_cast<ptrdiff_t>(y) * cairo_image_surface_get_stride(_surface.get()));
}
