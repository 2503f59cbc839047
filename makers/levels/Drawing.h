#pragma once

#include <filesystem>
#include <string>
#include <vector>

namespace LevelMaker {

// A board seen from above, with one character for each tile of its lowest layer: a gap '.', a digit that says how high
// the board rises there beside its other places, or '#' where a layering says so.
struct Drawing {
  static constexpr char Gap = '.';
  static constexpr char Open = '#';

  std::string Name;
  std::vector<std::string> Rows;

  // Texts of names, rows and an empty line; lines that begin with "//" are remarks.
  static std::vector<Drawing> Read(const std::filesystem::path& file);

  int Width() const { return static_cast<int>(Rows.front().size()); }
  int Height() const { return static_cast<int>(Rows.size()); }
  int Tiles() const;
};

}  // namespace LevelMaker
