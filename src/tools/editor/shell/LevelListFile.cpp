/*
 * Reads the level list into rows by level id and puts single rows back into it. Save works on the
 * text of the file, read afresh each time, so the title lines and the rows of other levels stay as
 * they are.
 */
#include "tools/editor/shell/LevelListFile.h"

#include <algorithm>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "foundation/data/CSVUtils.h"
#include "tools/Project.h"

namespace Invariant = Engine::Invariant;

namespace Tools {

std::filesystem::path LevelListFile::Path() { return Project::Folder / FilePath; }

bool LevelListFile::Exists() { return !Project::Folder.empty() && std::filesystem::is_regular_file(Path()); }

LevelListFile::Rows LevelListFile::Read() {
  Rows rows;
  if (!Exists()) return rows;
  const std::string text = Engine::Files::ReadText(Path()).value_or("");
  for (const auto& row : Foundation::CSVUtils::ModelListWithContent<Player::ConfigLevelRawMeta>(text, TitleLineNum)) {
    // When an id occurs twice, the later row wins.
    rows[row->LevelId] = *row;
  }
  return rows;
}

bool LevelListFile::Save(const std::string& levelId, const std::string& line) {
  const auto text = Exists() ? Engine::Files::ReadText(Path()) : std::nullopt;
  if (!text) return false;
  // One "\r\n" anywhere is enough for the whole file to be written with it.
  const char* lineEnd = text->find("\r\n") == std::string::npos ? "\n" : "\r\n";
  auto lines = Invariant::Split(Invariant::Replace(*text, "\r", ""), '\n');
  // Also drops the empty piece after the last line break, so a new row follows directly on the
  // last one.
  std::erase(lines, "");
  if (lines.size() < TitleLineNum) return false;
  // Starts below the title lines. The comma keeps level 12 from matching the row of 123.
  const auto old = std::find_if(lines.begin() + TitleLineNum, lines.end(),
                                [&](const std::string& other) { return other.starts_with(levelId + ","); });
  if (old == lines.end()) {
    lines.push_back(line);
  } else {
    *old = line;
  }
  return Engine::Files::WriteSafely(Path(), Invariant::Join(lines, lineEnd) + lineEnd);
}

}  // namespace Tools
