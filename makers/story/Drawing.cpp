/*
 * Reads and writes files, draws SVG files onto canvases and encodes canvases as PNG or JPEG in
 * memory. A Drawing keeps the corner of its view box next to its pixels, so that Paint can put it
 * back where it lies in the scene. Failures of files and drawings are thrown with the name of the
 * file in front.
 */
#include "Drawing.h"

#include <jpeglib.h>
#include <librsvg/rsvg.h>

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <fstream>
#include <iterator>
#include <memory>
#include <stdexcept>

namespace {

[[noreturn]] void Fail(const std::filesystem::path& file, const std::string& what) {
  throw std::runtime_error(file.string() + ": " + what);
}

void SetFine(jpeg_compress_struct& writer) {
  jpeg_set_quality(&writer, 92, true);
  writer.comp_info[0].h_samp_factor = writer.comp_info[0].v_samp_factor = 1;  // colours as fine as the light
}

// Edges are rough, since they move; but what changes slowly, as the sky does, stays free of steps.
void SetSmall(jpeg_compress_struct& writer) {
  jpeg_set_quality(&writer, 18, true);
  for (JQUANT_TBL* table : {writer.quant_tbl_ptrs[0], writer.quant_tbl_ptrs[1]}) {
    for (int i = 0; i < DCTSIZE2; ++i) {
      // The table runs by rows of eight, so row plus column tells how fine a pattern is. The step
      // is capped at 8 for the even part, 14 for one wave and 32 for index 9, where row and column
      // are 1. Slow changes thus keep small steps, while fine ones keep the coarse steps of the
      // low quality.
      const int waves = i / DCTSIZE + i % DCTSIZE;
      UINT16& step = table->quantval[i];
      step = static_cast<UINT16>(std::min<int>(step, 8 + 6 * waves * waves));
    }
  }
}

}  // namespace

std::string ReadFile(const std::filesystem::path& file) {
  std::ifstream stream(file, std::ios::binary);
  if (!stream) Fail(file, "cannot be read");
  return {std::istreambuf_iterator<char>(stream), {}};
}

void WriteFile(const std::filesystem::path& file, const std::string& bytes) {
  std::ofstream stream(file, std::ios::binary);
  // Flushed before the test, since a failed write may not show while the bytes are still in the
  // buffer.
  if (!(stream << bytes).flush()) Fail(file, "cannot be written");
}

Json ReadJson(const std::filesystem::path& file) {
  // Comments in the JSON are skipped; other errors of syntax throw.
  return Reading(file, [&] { return Json::parse(ReadFile(file), nullptr, true, true); });
}

Canvas MakeCanvas(int width, int height, int detail) {
  Canvas canvas(width * detail, height * detail);
  // The device scale lets callers go on drawing in scene units: 100 x 50 at a detail of 2 has 200
  // x 100 pixels but the same coordinates.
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
  // Position and size are rounded to whole units, and the detail multiplies just the pixels of the
  // canvas.
  Drawing drawing{pixels(box.x), pixels(box.y), pixels(box.width), pixels(box.height),
                  MakeCanvas(pixels(box.width), pixels(box.height), detail)};
  // Drawn from the canvas's own origin; the box's corner is kept in X and Y instead.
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
  // The callback itself always succeeds, so a failure here comes from cairo.
  if (cairo_surface_write_to_png_stream(canvas.Surface(), append, &png) != CAIRO_STATUS_SUCCESS) {
    throw std::runtime_error("a picture cannot be written");
  }
  return png;
}

std::string AsJpeg(const Canvas& canvas, Jpeg kind) {
  jpeg_error_mgr errors{};  // a failure is told and ends the program
  jpeg_compress_struct writer{};
  writer.err = jpeg_std_error(&errors);
  jpeg_create_compress(&writer);
  unsigned char* bytes = nullptr;
  unsigned long size = 0;
  // The library allocates the buffer and may replace it as it grows, so bytes and size are to be
  // used after jpeg_finish_compress.
  jpeg_mem_dest(&writer, &bytes, &size);
  writer.image_width = canvas.Width();
  writer.image_height = canvas.Height();
  writer.input_components = 4;
  // The fourth byte is ignored. Colours are already multiplied by alpha, so transparent places
  // turn out black.
  writer.in_color_space = JCS_EXT_BGRX;
  jpeg_set_defaults(&writer);
  writer.optimize_coding = true;
  // The quality is set after jpeg_set_defaults, which would overwrite the tables and sampling, and
  // before jpeg_start_compress, which puts them to use.
  kind == Jpeg::Fine ? SetFine(writer) : SetSmall(writer);

  jpeg_start_compress(&writer, true);
  for (int y = 0; y < canvas.Height(); ++y) {
    auto* line = reinterpret_cast<JSAMPLE*>(canvas.Line(y));
    jpeg_write_scanlines(&writer, &line, 1);
  }
  jpeg_finish_compress(&writer);
  jpeg_destroy_compress(&writer);
  // The buffer is the caller's to release, with free; the string takes its copy first.
  const std::unique_ptr<unsigned char, decltype(&free)> owned(bytes, &free);
  return {reinterpret_cast<const char*>(bytes), size};
}
