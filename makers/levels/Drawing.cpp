/*
 * Parses a text file into named drawings, checks that each is a full rectangle, and counts the
 * places that are not gaps.
 */
#include "makers/levels/Drawing.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"

namespace LevelMaker {

std::vector<Drawing> Drawing::Read(const std::filesystem::path& file) {
  const auto text = Engine::Files::ReadText(file);
  if (!text) throw std::runtime_error("there are no drawings in " + file.string());
  std::vector<Drawing> drawings;
  // True while the next line with text is a name, as at the start; several empty lines in a row do
  // no harm.
  bool isNext = true;
  for (const std::string& line : Engine::Invariant::Split(*text, '\n')) {
    // Tested before the empty line, so a remark does not end a drawing.
    if (line.starts_with("//")) continue;
    if (line.empty()) {
      isNext = true;
    } else if (isNext) {
      drawings.push_back({line, {}});
      isNext = false;
    } else {
      drawings.back().Rows.push_back(line);
    }
  }
  for (const Drawing& drawing : drawings) {
    // Rows must be checked first, because Width reads the front one.
    if (drawing.Rows.empty() ||
        std::ranges::any_of(drawing.Rows, [&](auto& row) { return std::ssize(row) != drawing.Width(); })) {
      throw std::runtime_error("the rows of the drawing " + drawing.Name + " are not equally long");
    }
  }
  return drawings;
}

int Drawing::Tiles() const {
  int count = 0;
  for (const std::string& row : Rows) count += static_cast<int>(row.size() - std::ranges::count(row, Gap));
  return count;
}

}  // namespace LevelMaker
