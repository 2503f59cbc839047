/*
 * Makes the film of a scene picture by picture. The broken scene is painted once, at double
 * detail, and serves all pictures; for each one the camera picks the piece to show, and the
 * character is painted on it in its pose of that moment. The pictures are compressed as they are
 * made and joined by FilmFile at the end.
 */
#include "Intro.h"

#include <cmath>
#include <memory>

#include "FilmFile.h"
#include "SceneDrawings.h"
#include "pictures/Parallel.h"

namespace {

constexpr int Width = 1080;
constexpr int Height = 1920;
constexpr int PicturesPerSecond = 20;

struct Camera {
  double X, Y, Seen;

  // One sweep through all its places, at rest only at the first and the last one.
  static Camera At(const Json& keys, double seconds) {
    const double last = keys.back()[0];
    const double share = std::clamp(seconds / last, 0.0, 1.0);
    // Slow at both ends: in a film of 4 seconds, second 1 has a share of 0.25 and shows the camera
    // at 0.625. The last key must lie after second 0.
    const double time = last * share * share * (3 - 2 * share);
    // Stops at the last key at the latest, so there is always one before and one to go to; this
    // takes two keys.
    size_t next = 1;
    while (next + 1 < keys.size() && keys[next][0].get<double>() < time) ++next;
    const double begin = keys[next - 1][0], end = keys[next][0];
    const double part = (time - begin) / (end - begin);
    // A curve through the keys b and c that also looks at their neighbours a and d, so the camera
    // does not jerk at a key. At the ends the outermost key stands in for the missing neighbour.
    const auto through = [&](int i) {
      const auto place = [&](size_t key) { return keys[std::min(key, keys.size() - 1)][1][i].get<double>(); };
      const double a = place(next > 1 ? next - 2 : 0), b = place(next - 1), c = place(next), d = place(next + 1);
      return b + part / 2 * (c - a + part * (2 * a - 5 * b + 4 * c - d + part * (3 * (b - c) + d - a)));
    };
    return {through(0), through(1), through(2)};
  }

  // Nothing beyond the scene is ever seen.
  Camera Within(const Drawing& ground) const {
    // The height is limited first, as the limits for the middle follow from it: 960 seen makes a
    // side of 540, so X stays at 270 or more.
    const double seen = std::min(Seen, static_cast<double>(ground.Height));
    const double side = seen * Width / Height;
    return {std::clamp(X, side / 2, ground.Width - side / 2), std::clamp(Y, seen / 2, ground.Height - seen / 2), seen};
  }
};

}  // namespace

std::string MakeIntro(const std::filesystem::path& folder) {
  constexpr int Detail = 2;  // the camera comes close
  const Json notes = ReadJson(folder / "intro.json");
  const SceneDrawings drawings(folder, Detail);
  const Canvas scene = drawings.Together('b');
  std::vector<std::string> pictures(static_cast<size_t>(notes.at("seconds").get<double>() * PicturesPerSecond));
  // Each call writes only its own element, and the scene is only read.
  Parallel(pictures.size(), [&](size_t i) {
    const double seconds = static_cast<double>(i) / PicturesPerSecond;
    const Camera camera = Camera::At(notes.at("camera"), seconds).Within(drawings["b0"]);
    const Canvas picture(Width, Height);
    const Pen pen(picture);
    // Read from the last step up: the camera's middle goes to the origin, is enlarged, and lands
    // in the picture's middle. 960 seen doubles the lengths.
    cairo_translate(pen, Width / 2.0, Height / 2.0);
    cairo_scale(pen, Height / camera.Seen, Height / camera.Seen);
    cairo_translate(pen, -camera.X, -camera.Y);
    cairo_set_source_surface(pen, scene.Surface(), 0, 0);
    cairo_paint(pen);
    drawings.Character().Paint(pen, notes, seconds);
    pictures[i] = AsJpeg(picture, Jpeg::Small);
  });
  return FilmFile(pictures, Width, Height, PicturesPerSecond);
}
