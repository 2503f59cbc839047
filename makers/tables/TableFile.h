#pragma once

#include <stdexcept>
#include <string>
#include <vector>

#include "remote/config/RowType.h"

// Something wrong with a table; the message says where.
class TableError : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// A table's CSV file, read strictly: the game skips what it cannot read, the build does not let it pass.
class TableFile {
 public:
  TableFile(std::string name, const std::string& path);

  // Every row has a cell for each column, and the class can take every cell.
  void Check(const Remote::RowType& type) const;

  // Gives every text without a translation the one of the column "en".
  void FillTranslations();

  std::string Text() const;

 private:
  static constexpr size_t HeaderLines = 3;

  struct Line {
    size_t Number;  // from 1
    std::vector<std::string> Cells;
  };

  [[noreturn]] void Fail(const Line& line, const std::string& message) const;

  std::string _name;
  std::vector<Line> _lines;
};
