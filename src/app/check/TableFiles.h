#pragma once

#include <filesystem>
#include <set>
#include <string>
#include <vector>

namespace App {

// The tables of the project as their files have them. The first column, which names the rows, needs no name.
class TableFiles {
 public:
  explicit TableFiles(std::filesystem::path folder) : _folder(std::move(folder)) {}

  std::vector<std::string> Columns(const std::string& table) const;
  std::vector<std::vector<std::string>> Rows(const std::string& table, const std::vector<std::string>& columns) const;
  // One column, without its empty cells.
  std::vector<std::string> Cells(const std::string& table, const std::string& column = "") const;
  std::set<std::string> DistinctCells(const std::string& table, const std::string& column = "") const;

 private:
  std::vector<std::string> Lines(const std::string& table) const;

  std::filesystem::path _folder;
};

}  // namespace App
