/*
 * Reads the comma-separated files of a folder and hands out their cells by column name. Rows does
 * the lookup, and Cells and DistinctCells narrow its result to one column. Nothing is cached, so
 * each call reads the file again.
 */
#include "app/check/TableFiles.h"

#include <algorithm>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"

using Engine::Invariant::Replace;
using Engine::Invariant::Split;

namespace App {

// A file that cannot be read counts as empty text. Columns and Rows take the first line unchecked,
// so Split must give at least one element even then.
std::vector<std::string> TableFiles::Lines(const std::string& table) const {
  const std::string text = Engine::Files::ReadText(_folder / (table + ".csv")).value_or("");
  return Split(Replace(text, "\r", ""), '\n');
}

std::vector<std::string> TableFiles::Columns(const std::string& table) const { return Split(Lines(table)[0], ','); }

std::vector<std::vector<std::string>> TableFiles::Rows(const std::string& table,
                                                       const std::vector<std::string>& columns) const {
  constexpr size_t HeadLines = 3;  // names, types, a remark
  const std::vector<std::string> lines = Lines(table);
  const std::vector<std::string> names = Split(lines[0], ',');
  std::vector<std::vector<std::string>> rows;
  for (size_t i = HeadLines; i < lines.size(); ++i) {
    if (lines[i].empty()) continue;
    const std::vector<std::string> cells = Split(lines[i], ',');
    std::vector<std::string>& row = rows.emplace_back();
    for (const std::string& column : columns) {
      // An empty name means the first column. An unknown one gives the index names.size(): with 4
      // names and a row of 4 cells that is 4, past the end, so the cell reads as empty.
      const auto found = column.empty() ? names.begin() : std::find(names.begin(), names.end(), column);
      const auto at = static_cast<size_t>(found - names.begin());
      row.push_back(at < cells.size() ? cells[at] : "");
    }
  }
  return rows;
}

std::vector<std::string> TableFiles::Cells(const std::string& table, const std::string& column) const {
  std::vector<std::string> cells;
  for (auto& row : Rows(table, {column})) {
    if (!row[0].empty()) cells.push_back(std::move(row[0]));
  }
  return cells;
}

std::set<std::string> TableFiles::DistinctCells(const std::string& table, const std::string& column) const {
  const std::vector<std::string> cells = Cells(table, column);
  return {cells.begin(), cells.end()};
}

}  // namespace App
