/*
 * Loads a rig of parts with their drawings and paints them at a moment of an animation. For each
 * part PlaceOf follows the parents up to the root and combines their movements, with ValueAt
 * giving the value of each animated property. Paint then draws the parts in the order that the
 * constructor sorted them into.
 */
#include "Character.h"

#include <algorithm>
#include <cmath>
#include <numbers>

using Json = nlohmann::json;

namespace {

struct Pair {
  double X, Y;
};

// A single number stands for both directions, as in an even scale.
Pair PairOf(const Json& value) {
  return value.is_array() ? Pair{value[0], value[1]} : Pair{value.get<double>(), value.get<double>()};
}

// The value of keyed changes; between two keys it moves with a soft start and end.
Pair ValueAt(const Json& keys, double seconds) {
  // The first key later than the moment; the keys must be in order of time, and there must be at
  // least one. Before the first and after the last key their values hold.
  const auto next = std::ranges::find_if(keys, [&](const Json& key) { return key[0].get<double>() > seconds; });
  if (next == keys.begin()) return PairOf(keys.front()[1]);
  const Json& from = *std::prev(next);
  const Pair begin = PairOf(from[1]);
  if (next == keys.end()) return begin;
  const Pair end = PairOf((*next)[1]);
  const double part = (seconds - from[0].get<double>()) / ((*next)[0].get<double>() - from[0].get<double>());
  // Half a cosine wave: with keys at 1 and 3 seconds, 1.5 seconds is a part of 0.25 and a share of
  // about 0.15, so a value going from 0 to 10 stands at about 1.5.
  const double share = (1 - std::cos(part * std::numbers::pi)) / 2;
  return {std::lerp(begin.X, end.X, share), std::lerp(begin.Y, end.Y, share)};
}

}  // namespace

Character::Character(const std::filesystem::path& folder) {
  const Json rig = Json::parse(ReadFile(folder / "rig.json"));
  _place = rig.at("place");
  for (const Json& part : rig.at("parts")) {
    const std::string name = part.at("name");
    _parts.push_back({name, part, Draw(folder / (name + ".svg"))});
  }
  // The order decides what covers what, since Paint goes through the parts from first to last.
  std::ranges::sort(_parts, {}, [](const Part& part) { return part.Notes.at("order").get<int>(); });
}

cairo_matrix_t Character::PlaceOf(const Part& part, const Json& animation, double seconds) const {
  cairo_matrix_t place;
  Pair above{0, 0};
  // A parent that names no part makes this one a root, which starts at the rig's place. Parents
  // must not form a circle, or the calls would never end.
  const auto parent = std::ranges::find_if(_parts, [&](const Part& it) { return part.Notes["parent"] == it.Name; });
  if (parent == _parts.end()) {
    cairo_matrix_init_translate(&place, _place["x"], _place["y"]);
  } else {
    place = PlaceOf(*parent, animation, seconds);
    above = PairOf(parent->Notes["pivot"]);
  }
  const Json track = animation.at("tracks").value(part.Name, Json::object());
  const auto changed = [&](const char* property, Pair otherwise) {
    return track.contains(property) ? ValueAt(track[property], seconds) : otherwise;
  };
  const Pair pivot = PairOf(part.Notes["pivot"]);
  const Pair move = changed("position", {0, 0});
  // A hidden part rests at scale 0, and Paint skips it until an animation gives it a scale.
  const double rest = part.Notes.value("hidden", false) ? 0 : 1;
  const Pair scale = changed("scale", {rest, rest});
  // Pivots are all measured in the same space, while the matrix already stands on the parent's
  // pivot, so just the difference is added: from (100, 50) to (120, 90) it is 20 and 40. Rotation
  // and scale come after the move and so work about the part's own joint.
  cairo_matrix_translate(&place, pivot.X - above.X + move.X, pivot.Y - above.Y + move.Y);
  cairo_matrix_rotate(&place, changed("rotation", {0, 0}).X * std::numbers::pi / 180);
  cairo_matrix_scale(&place, scale.X, scale.Y);
  return place;
}

void Character::Paint(cairo_t* pen, const Json& animation, double seconds) const {
  for (const Part& part : _parts) {
    const cairo_matrix_t place = PlaceOf(part, animation, seconds);
    if (std::abs(place.xx * place.yy - place.xy * place.yx) < 0.001) continue;  // the pen would refuse it
    const Pair pivot = PairOf(part.Notes["pivot"]);
    cairo_save(pen);
    cairo_transform(pen, &place);
    // The origin is now the joint, so the picture is set off by its distance from it.
    cairo_set_source_surface(pen, part.Picture.Surface(), part.Notes["x"].get<double>() - pivot.X,
                             part.Notes["y"].get<double>() - pivot.Y);
    cairo_paint(pen);
    cairo_restore(pen);
  }
}
