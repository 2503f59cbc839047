#pragma once

#include <map>

#include "Drawing.h"

// What moves in a scene, as the game's CutOut shows it: parts that turn about their joints. The character is one.
class Figure {
 public:
  // folder: with rig.json and the drawings of the parts; README.md describes the rig.
  explicit Figure(const std::filesystem::path& folder, int detail = 1);

  const std::map<std::string, Drawing>& Pictures() const { return _pictures; }
  Json Rig() const;  // as the CutOut reads it

  // As it looks at a moment of an animation. The pen draws in pixels of the scene.
  void Paint(cairo_t* pen, const Json& animation, double seconds) const;
  // At the moment of its first animation that the rig calls "still".
  void Paint(cairo_t* pen) const { Paint(pen, _rig.at("animations").front(), _rig.value("still", 0.0)); }

 private:
  cairo_matrix_t PlaceOf(const Json& part, const Json& animation, double seconds) const;

  Json _rig;
  std::map<std::string, Drawing> _pictures;
};
