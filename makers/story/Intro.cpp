#include "Intro.h"

#include <cmath>
#include <memory>

#include "FilmFile.h"
#include "pictures/Parallel.h"

using Json = nlohmann::json;

namespace {

constexpr int Width = 720;
constexpr int Height = 1280;
constexpr int PicturesPerSecond = 20;

struct Camera {
  double X, Y, Seen;

  // One sweep through all its places, at rest only at the first and the last one.
  static Camera At(const Json& keys, double seconds) {
    const double last = keys.back()[0];
    const double share = std::clamp(seconds / last, 0.0, 1.0);
    const double time = last * share * share * (3 - 2 * share);
    size_t next = 1;
    while (next + 1 < keys.size() && keys[next][0].get<double>() < time) ++next;
    const double begin = keys[next - 1][0], end = keys[next][0];
    const double part = (time - begin) / (end - begin);
    const auto through = [&](int i) {
      const auto place = [&](size_t key) { return keys[std::min(key, keys.size() - 1)][1][i].get<double>(); };
      const double a = place(next > 1 ? next - 2 : 0), b = place(next - 1), c = place(next), d = place(next + 1);
      return b + part / 2 * (c - a + part * (2 * a - 5 * b + 4 * c - d + part * (3 * (b - c) + d - a)));
    };
    return {through(0), through(1), through(2)};
  }

  // Nothing beyond the picture is ever seen.
  Camera Within(const Canvas& scene) const {
    const double seen = std::min(Seen, static_cast<double>(scene.Height()));
    const double side = seen * Width / Height;
    return {std::clamp(X, side / 2, scene.Width() - side / 2), std::clamp(Y, seen / 2, scene.Height() - seen / 2),
            seen};
  }
};

}  // namespace

std::string MakeIntro(const Canvas& scene, const Character& character, const Json& notes) {
  std::vector<std::string> pictures(static_cast<size_t>(notes.at("seconds").get<double>() * PicturesPerSecond));
  Parallel(pictures.size(), [&](size_t i) {
    const double seconds = static_cast<double>(i) / PicturesPerSecond;
    const Camera camera = Camera::At(notes.at("camera"), seconds).Within(scene);
    const Canvas picture(Width, Height);
    const std::unique_ptr<cairo_t, decltype(&cairo_destroy)> pen(cairo_create(picture.Surface()), &cairo_destroy);
    cairo_translate(pen.get(), Width / 2.0, Height / 2.0);
    cairo_scale(pen.get(), Height / camera.Seen, Height / camera.Seen);
    cairo_translate(pen.get(), -camera.X, -camera.Y);
    cairo_set_source_surface(pen.get(), scene.Surface(), 0, 0);
    cairo_paint(pen.get());
    character.Paint(pen.get(), notes, seconds);
    pictures[i] = AsJpeg(picture, Jpeg::Small);
  });
  return FilmFile(pictures, Width, Height, PicturesPerSecond);
}
