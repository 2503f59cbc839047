#include "Drawing.h"

#include <librsvg/rsvg.h>
#include <turbojpeg.h>

#include <fstream>
#include <iterator>
#include <memory>
#include <stdexcept>

namespace {

struct Release {
  void operator()(RsvgHandle* handle) const { g_object_unref(handle); }
  void operator()(cairo_t* pen) const { cairo_destroy(pen); }
};

[[noreturn]] void Fail(const std::filesystem::path& file, const std::string& what) {
  throw std::runtime_error(file.string() + ": " + what);
}

}  // namespace

std::string ReadFile(const std::filesystem::path& file) {
  std::ifstream stream(file, std::ios::binary);
  if (!stream) Fail(file, "cannot be read");
  return {std::istreambuf_iterator<char>(stream), {}};
}

void WriteFile(const std::filesystem::path& file, const std::string& bytes) {
  std::ofstream stream(file, std::ios::binary);
  if (!(stream << bytes).flush()) Fail(file, "cannot be written");
}

Canvas Draw(const std::filesystem::path& file) {
  const std::string text = ReadFile(file);
  GError* error = nullptr;
  const std::unique_ptr<RsvgHandle, Release> drawing(
      rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(text.data()), text.size(), &error));
  double width = 0, height = 0;
  if (!drawing || !rsvg_handle_get_intrinsic_size_in_pixels(drawing.get(), &width, &height)) {
    Fail(file, error ? error->message : "has no size in pixels");
  }
  Canvas canvas(static_cast<int>(width), static_cast<int>(height));
  const std::unique_ptr<cairo_t, Release> pen(cairo_create(canvas.Surface()));
  const RsvgRectangle whole{0, 0, width, height};
  if (!rsvg_handle_render_document(drawing.get(), pen.get(), &whole, &error)) Fail(file, error->message);
  return canvas;
}

std::string AsPng(const Canvas& canvas) {
  std::string png;
  const auto append = [](void* text, const unsigned char* bytes, unsigned count) {
    static_cast<std::string*>(text)->append(reinterpret_cast<const char*>(bytes), count);
    return CAIRO_STATUS_SUCCESS;
  };
  if (cairo_surface_write_to_png_stream(canvas.Surface(), append, &png) != CAIRO_STATUS_SUCCESS) {
    throw std::runtime_error("a picture cannot be written");
  }
  return png;
}

std::string AsJpeg(const Canvas& canvas, Jpeg kind) {
  const std::unique_ptr<void, int (*)(tjhandle)> writer(tjInitCompress(), tjDestroy);
  const bool isFine = kind == Jpeg::Fine;
  unsigned char* bytes = nullptr;
  unsigned long size = 0;
  const int outcome = tjCompress2(writer.get(), reinterpret_cast<const unsigned char*>(canvas.Line(0)), canvas.Width(),
                                  cairo_image_surface_get_stride(canvas.Surface()), canvas.Height(), TJPF_BGRX, &bytes,
                                  &size, isFine ? TJSAMP_444 : TJSAMP_420, isFine ? 95 : 68, TJFLAG_ACCURATEDCT);
  const std::unique_ptr<unsigned char, void (*)(unsigned char*)> owned(bytes, tjFree);
  if (outcome != 0) throw std::runtime_error("a picture cannot be written");
  return {reinterpret_cast<const char*>(bytes), size};
}
