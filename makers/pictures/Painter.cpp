/*
 * Turns a Picture into a Canvas with librsvg. A glyph is first wrapped in an SVG text of its own,
 * with the shadow as a filter, so that it goes through the same Open and Draw as the drawing that
 * is laid over it. Failures of the libraries become exceptions, and Paint puts the name of the
 * file before them.
 */
#include "Painter.h"

#include <librsvg/rsvg.h>

#include <algorithm>
#include <memory>
#include <sstream>
#include <stdexcept>

namespace {

// One deleter serves both kinds of pointer; the overload is chosen by the type.
struct Release {
  void operator()(RsvgHandle* handle) const { g_object_unref(handle); }
  void operator()(cairo_t* pen) const { cairo_destroy(pen); }
};
using Handle = std::unique_ptr<RsvgHandle, Release>;

// The message belongs to the error, so it is copied before the error is freed.
[[noreturn]] void Fail(GError* error) {
  const std::string text = error->message;
  g_error_free(error);
  throw std::runtime_error(text);
}

Handle Open(const std::string& drawing) {
  GError* error = nullptr;
  Handle handle(rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(drawing.data()), drawing.size(), &error));
  if (!handle) {
    Fail(error);
  }
  return handle;
}

void Draw(RsvgHandle* handle, const Canvas& canvas) {
  const std::unique_ptr<cairo_t, Release> pen(cairo_create(canvas.Surface()));
  // The document is fitted into this rectangle, so it fills the canvas whatever size it states
  // itself.
  const RsvgRectangle whole{0, 0, static_cast<double>(canvas.Width()), static_cast<double>(canvas.Height())};
  GError* error = nullptr;
  if (!rsvg_handle_render_document(handle, pen.get(), &whole, &error)) {
    Fail(error);
  }
}

// Cairo hands over the PNG in pieces that the callback appends; as base64 text the glyph can then
// stand inside the SVG without a file.
std::string AsDataAddress(const Canvas& picture) {
  std::string png;
  const auto append = [](void* text, const unsigned char* bytes, unsigned count) {
    static_cast<std::string*>(text)->append(reinterpret_cast<const char*>(bytes), count);
    return CAIRO_STATUS_SUCCESS;
  };
  cairo_surface_write_to_png_stream(picture.Surface(), append, &png);
  const std::unique_ptr<gchar, decltype(&g_free)> text(
      g_base64_encode(reinterpret_cast<const guchar*>(png.data()), png.size()), &g_free);
  return std::string("data:image/png;base64,") + text.get();
}

}  // namespace

Canvas Painter::Paint(const Picture& picture) const {
  try {
    const Handle drawing = Open(picture.Drawing);
    double width = 0, height = 0;
    if (!rsvg_handle_get_intrinsic_size_in_pixels(drawing.get(), &width, &height)) {
      throw std::runtime_error("has no size in pixels");
    }
    // Fractions are cut off: a width of 100.7 gives 100 pixels.
    Canvas canvas(static_cast<int>(width), static_cast<int>(height));
    if (picture.Notes.contains("glyph")) {
      Draw(Open(GlyphDrawing(picture.Notes, canvas.Width(), canvas.Height())).get(), canvas);
    }
    Draw(drawing.get(), canvas);
    return canvas;
  } catch (const std::exception& error) {
    throw std::runtime_error(picture.File.string() + ": " + error.what());
  }
}

std::string Painter::GlyphDrawing(const nlohmann::json& notes, int width, int height) const {
  // The code point is written in hexadecimal: "1F600" is 128512.
  const Canvas glyph = _font.Draw(std::stoul(notes.at("glyph").get<std::string>(), nullptr, 16));
  // The longer side of the glyph fills the box: a box of 68 and a glyph of 136 x 128 give a scale
  // of 0.5.
  const double scale = notes.at("box").get<double>() / std::max(glyph.Width(), glyph.Height());
  std::ostringstream text;
  // The transforms work from right to left: the glyph's middle goes to the origin, is scaled and
  // turned there, and then moves to the centre. The filter sits on the group outside them, so the
  // shadow's offset and blur neither turn nor scale with the glyph. The filter's region is the
  // whole drawing, which keeps the shadow from being cut at the glyph's box. The colour has no
  // quotes around it because a JSON string is streamed with its own.
  text << "<svg xmlns='http://www.w3.org/2000/svg' width='" << width << "' height='" << height << "'>"
       << "<filter id='soft' color-interpolation-filters='sRGB' filterUnits='userSpaceOnUse' x='0' y='0' width='"
       << width << "' height='" << height << "'>"
       << "<feGaussianBlur in='SourceAlpha' stdDeviation='" << _glyphShadow.at("blur") << "'/>"
       << "<feOffset dy='" << _glyphShadow.at("down") << "' result='shape'/>"
       << "<feFlood flood-color=" << _glyphShadow.at("colour") << " flood-opacity='" << _glyphShadow.at("alpha")
       << "'/>"
       << "<feComposite in2='shape' operator='in'/>"
       << "<feMerge><feMergeNode/><feMergeNode in='SourceGraphic'/></feMerge></filter>"
       << "<g filter='url(#soft)'><image transform='translate(" << notes.at("centre").at(0) << ' '
       << notes.at("centre").at(1) << ") rotate(" << notes.value("turn", 0.0) << ") scale(" << scale << ") translate("
       << -glyph.Width() / 2.0 << ' ' << -glyph.Height() / 2.0 << ")' width='" << glyph.Width() << "' height='"
       << glyph.Height() << "' href='" << AsDataAddress(glyph) << "'/></g></svg>";
  return text.str();
}
