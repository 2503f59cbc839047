#include "Drawing.h"

#include <librsvg/rsvg.h>
#include <turbojpeg.h>

#include <cmath>
#include <fstream>
#include <iterator>
#include <memory>
#include <stdexcept>

namespace {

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

Canvas MakeCanvas(int width, int height, int detail) {
  Canvas canvas(width * detail, height * detail);
  cairo_surface_set_device_scale(canvas.Surface(), detail, detail);
  return canvas;
}

Drawing Draw(const std::filesystem::path& file, int detail) {
  const std::string text = ReadFile(file);
  GError* error = nullptr;
  const std::unique_ptr<RsvgHandle, decltype(&g_object_unref)> handle(
      rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(text.data()), text.size(), &error), &g_object_unref);
  if (!handle) Fail(file, error->message);
  gboolean hasBox = false;
  RsvgRectangle box{};
  rsvg_handle_get_intrinsic_dimensions(handle.get(), nullptr, nullptr, nullptr, nullptr, &hasBox, &box);
  if (!hasBox) Fail(file, "has no view box, which says where it lies");

  const auto pixels = [](double length) { return static_cast<int>(std::lround(length)); };
  Drawing drawing{pixels(box.x), pixels(box.y), pixels(box.width), pixels(box.height),
                  MakeCanvas(pixels(box.width), pixels(box.height), detail)};
  const RsvgRectangle whole{0, 0, box.width, box.height};
  if (!rsvg_handle_render_document(handle.get(), Pen(drawing.Picture), &whole, &error)) Fail(file, error->message);
  return drawing;
}

void Drawing::Paint(cairo_t* pen) const {
  cairo_set_source_surface(pen, Picture.Surface(), X, Y);
  cairo_paint(pen);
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
                                  &size, isFine ? TJSAMP_444 : TJSAMP_420, isFine ? 92 : 32, TJFLAG_ACCURATEDCT);
  const std::unique_ptr<unsigned char, void (*)(unsigned char*)> owned(bytes, tjFree);
  if (outcome != 0) throw std::runtime_error("a picture cannot be written");
  return {reinterpret_cast<const char*>(bytes), size};
}
