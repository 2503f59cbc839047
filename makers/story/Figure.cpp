/*
 * Reads a rig from rig.json, draws the SVG files that its parts name, and paints the figure as it
 * stands at a moment of an animation. Each part hangs on its parent: PlaceOf climbs to the topmost
 * part and builds the matrix on the way back, asking ValueAt for what the tracks change. Paint
 * then draws the parts in the order of the list, so later ones cover earlier ones. The constructor
 * runs PlaceOf once for every part and animation, so that most gaps in a rig show on loading.
 */
#include "Figure.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

struct Pair {
  double X, Y;
};

Pair PairOf(const Json& value) {
  return value.is_array() ? Pair{value[0], value[1]} : Pair{value.get<double>(), value.get<double>()};
}

// What share of the way to a key is done after a part of the time. The game's clips know more eases.
double Eased(const Json& key, double part) {
  const std::string ease = key.size() > 2 ? key[2] : "InOutSine";
  if (ease == "Linear") return part;
  if (ease == "InSine") return 1 - std::cos(part * std::numbers::pi / 2);
  if (ease == "OutSine") return std::sin(part * std::numbers::pi / 2);
  if (ease == "InOutSine") return (1 - std::cos(part * std::numbers::pi)) / 2;
  throw std::runtime_error("the ease " + ease + " cannot be painted");
}

// Keys are [seconds, value, ease], at least one, in rising order of time. Before the first key its
// value holds, after the last one the last. The ease is that of the key ahead: from [0, 10] to [2,
// 30] at second 0.5, a quarter of the time makes an InOutSine share of 0.146, so the value is
// 12.9.
Pair ValueAt(const Json& keys, double seconds) {
  const auto next = std::ranges::find_if(keys, [&](const Json& key) { return key[0].get<double>() > seconds; });
  if (next == keys.begin()) return PairOf(keys.front()[1]);
  const Json& from = *std::prev(next);
  const Pair begin = PairOf(from[1]);
  if (next == keys.end()) return begin;
  const Pair end = PairOf((*next)[1]);
  const double part = (seconds - from[0].get<double>()) / ((*next)[0].get<double>() - from[0].get<double>());
  const double share = Eased(*next, part);
  return {std::lerp(begin.X, end.X, share), std::lerp(begin.Y, end.Y, share)};
}

// Parts may share a picture.
std::string PictureOf(const Json& part) { return part.value("picture", part.at("name").get<std::string>()); }

}  // namespace

Figure::Figure(const std::filesystem::path& folder, int detail) : _rig(ReadJson(folder / "rig.json")) {
  Reading(folder / "rig.json", [&] {
    for (const Json& part : _rig.at("parts")) {
      const std::string name = PictureOf(part);
      if (!_pictures.contains(name)) _pictures.emplace(name, Draw(folder / (name + ".svg"), detail));
      for (const Json& animation : _rig.at("animations")) PlaceOf(part, animation, 0);  // whether nothing is missing
    }
  });
}

Json Figure::Rig() const {
  Json rig = _rig;
  int order = 0;
  for (Json& part : rig["parts"]) {
    const Drawing& picture = _pictures.at(PictureOf(part));
    part.update({{"x", picture.X}, {"y", picture.Y}, {"width", picture.Width}, {"height", picture.Height}});
    part["order"] = order++;
  }
  return rig;
}

// The result puts the origin on the part's pivot. Pivots share the coordinates of the drawings, so
// a child moves only by the difference: 100,50 for the parent and 130,40 for the child give 30,-10
// along the parent's turned axes. The chain of parents must come to an end.
cairo_matrix_t Figure::PlaceOf(const Json& part, const Json& animation, double seconds) const {
  cairo_matrix_t place;
  Pair above{0, 0};
  const Json& parts = _rig.at("parts");
  const std::string followed = part.value("parent", "");
  const auto parent = std::ranges::find_if(parts, [&](const Json& it) { return it.at("name") == followed; });
  if (parent == parts.end()) {
    cairo_matrix_init_translate(&place, _rig.at("place").at("x"), _rig.at("place").at("y"));
  } else {
    place = PlaceOf(*parent, animation, seconds);
    above = PairOf(parent->at("pivot"));
  }
  const Json track = animation.at("tracks").value(part.at("name").get<std::string>(), Json::object());
  const auto changed = [&](const char* property, Pair otherwise) {
    return track.contains(property) ? ValueAt(track[property], seconds) : otherwise;
  };
  const Pair pivot = PairOf(part.at("pivot"));
  const Pair move = changed("position", {0, 0});
  // A hidden part rests at scale 0, until a scale track shows it; its children inherit that scale.
  const double rest = part.value("hidden", false) ? 0 : 1;
  const Pair scale = changed("scale", {rest, rest});
  // Cairo applies the last step first: the part is scaled, then turned about its pivot, then
  // moved.
  cairo_matrix_translate(&place, pivot.X - above.X + move.X, pivot.Y - above.Y + move.Y);
  cairo_matrix_rotate(&place, changed("rotation", {0, 0}).X * std::numbers::pi / 180);
  cairo_matrix_scale(&place, scale.X, scale.Y);
  return place;
}

void Figure::Paint(cairo_t* pen, const Json& animation, double seconds) const {
  for (const Json& part : _rig.at("parts")) {
    const cairo_matrix_t place = PlaceOf(part, animation, seconds);
    // The determinant is the factor for areas. A cairo pen that meets a matrix without an inverse
    // keeps the error and draws nothing more.
    if (std::abs(place.xx * place.yy - place.xy * place.yx) < 0.001) continue;  // the pen would refuse it
    const Pair pivot = PairOf(part.at("pivot"));
    cairo_save(pen);
    cairo_transform(pen, &place);
    // Brings the pivot to the origin, about which the place turns.
    cairo_translate(pen, -pivot.X, -pivot.Y);
    _pictures.at(PictureOf(part)).Paint(pen);
    cairo_restore(pen);
  }
}
