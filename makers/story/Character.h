#pragma once

#include <filesystem>
#include <nlohmann/json.hpp>
#include <vector>

#include "Drawing.h"

// The character of a scene as the game's CutOut shows it: parts that turn about their joints.
class Character {
 public:
  // folder: with rig.json and a drawing for each part.
  explicit Character(const std::filesystem::path& folder);

  struct Part {
    std::string Name;
    nlohmann::json Notes;  // of the rig
    Canvas Picture;
  };
  const std::vector<Part>& Parts() const { return _parts; }

  // As it looks at a moment of an animation. The pen draws in pixels of the scene.
  void Paint(cairo_t* pen, const nlohmann::json& animation, double seconds) const;

 private:
  cairo_matrix_t PlaceOf(const Part& part, const nlohmann::json& animation, double seconds) const;

  std::vector<Part> _parts;  // back to front
  nlohmann::json _place;
};
