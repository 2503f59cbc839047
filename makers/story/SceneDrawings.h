#pragma once

#include "Figure.h"

// The drawings of one scene, and what they look like together. They are named as the game names them: "b0" is the
// ground of the broken scene, "a3" the third item repaired, "redlight3" its glow.
class SceneDrawings {
 public:
  explicit SceneDrawings(const std::filesystem::path& folder, int detail = 1);

  const std::vector<std::string>& Names() const { return _names; }
  const Drawing& operator[](const std::string& name) const { return _drawings.at(name); }
  // By their folders: "character", or objects of the scene's template, "a-3-spine-l-3".
  const std::map<std::string, Figure>& Figures() const { return _figures; }
  const Figure& Character() const { return _figures.at("character"); }

  Canvas Together(char kind) const;  // 'b': broken, 'a': repaired; without the character

 private:
  void PaintItem(cairo_t* pen, const std::string& name) const;

  int _detail;
  std::vector<std::string> _names;  // the grounds, then the items in the order of their repair
  std::map<std::string, Drawing> _drawings;
  std::map<std::string, Figure> _figures;
};
