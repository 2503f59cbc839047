/*
 * Loads all drawings and figures of a scene's folder and can paint them as one picture. The names
 * are settled first, then drawn in parallel, then put into the map. Together lays the items on the
 * ground from the last to the first, and PaintItem sets each between the figures that belong below
 * and above it.
 */
#include "SceneDrawings.h"

#include <optional>
#include <ranges>

#include "pictures/Parallel.h"

namespace fs = std::filesystem;

SceneDrawings::SceneDrawings(const fs::path& folder, int detail) : _detail(detail), _names{"b0", "a0"} {
  // Counting ends at the first number without a "b" file: with b1, b2 and b4 there are two items.
  for (int item = 1; fs::exists(folder / ("b" + std::to_string(item) + ".svg")); ++item) {
    for (const char* kind : {"b", "a", "redlight"}) _names.push_back(kind + std::to_string(item));
  }
  // Each call fills its own slot; the map, which cannot take insertions from several threads, is
  // filled afterwards.
  std::vector<std::optional<Drawing>> drawn(_names.size());
  Parallel(_names.size(), [&](size_t i) { drawn[i] = Draw(folder / (_names[i] + ".svg"), detail); });
  for (size_t i = 0; i < _names.size(); ++i) _drawings.emplace(_names[i], std::move(*drawn[i]));

  for (const auto& entry : fs::directory_iterator(folder)) {
    if (fs::exists(entry.path() / "rig.json")) _figures.emplace(entry.path().filename(), Figure(entry, detail));
  }
  if (!_figures.contains("character"))
    throw std::runtime_error((folder / "character/rig.json").string() + " is missing");
}

Canvas SceneDrawings::Together(char kind) const {
  const Drawing& ground = _drawings.at({kind, '0'});
  Canvas scene = MakeCanvas(ground.Width, ground.Height, _detail);
  const Pen pen(scene);
  ground.Paint(pen);
  for (const std::string& name : std::views::reverse(_names)) {  // the first items lie on top
    if (!name.starts_with(kind) || name.ends_with('0')) continue;
    PaintItem(pen, name);
  }
  return scene;
}

// For "a3" the figures in folders that begin with "a-3-spine-l" come first, then the item, then
// those with "a-3-spine-h".
void SceneDrawings::PaintItem(cairo_t* pen, const std::string& name) const {
  const std::string object = name.substr(0, 1) + "-" + name.substr(1) + "-spine-";
  const auto paint = [&](const char* flag) {
    for (const auto& [folder, figure] : _figures) {
      if (folder.starts_with(object + flag)) figure.Paint(pen);
    }
  };
  paint("l");  // low: below the picture
  _drawings.at(name).Paint(pen);
  paint("h");
}
