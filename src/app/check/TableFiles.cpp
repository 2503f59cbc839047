#include "app/check/TableFiles.h"

#include <algorithm>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"

using Engine::Invariant::Split;

namespace App {

std::vector<std::string> TableFiles::Cells(const std::string& table, const std::string& column) const {
  constexpr size_t HeadLines = 3;  // names, types, a remark
  const std::string text = Engine::Files::ReadText(_folder / (table + ".csv")).value_or("");
  const std::vector<std::string> lines = Split(text, '\n');
  const std::vector<std::string> names = Split(lines[0], ',');
  const auto found = column.empty() ? names.begin() : std::find(names.begin(), names.end(), column);
  const auto at = static_cast<size_t>(found - names.begin());
  std::vector<std::string> cells;
  for (size_t i = HeadLines; i < lines.size(); ++i) {
    const std::vector<std::string> row = Split(lines[i], ',');
    if (at < row.size() && !row[at].empty()) cells.push_back(row[at]);
  }
  return cells;
}

std::set<std::string> TableFiles::DistinctCells(const std::string& table, const std::string& column) const {
  const std::vector<std::string> cells = Cells(table, column);
  return {cells.begin(), cells.end()};
}

}  // namespace App
