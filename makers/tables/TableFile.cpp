/*
 * Holds a CSV file as numbered lines of cells, with the column names in the first line and the
 * rows after the header. The constructor only splits the text; Check compares it with the class
 * that will take the rows, and stops at the first mistake with a TableError. FillTranslations
 * changes the cells in place, so it has to run before Check and Text if these are to see its work.
 */
#include "TableFile.h"

#include <algorithm>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"

using namespace Engine;

namespace {

// Whether the game reads from the cell what stands in it; bad numbers would become 0.
bool IsReadable(const Remote::RowType& type, const std::string& column, const std::string& cell) {
  const MemberInfo* member = type.Columns().FindMember(column);
  // A column that the class does not know is no mistake, and a string takes any cell.
  if (!member || member->Type() == typeid(std::string)) return true;
  if (member->Type() == typeid(int32_t)) return Invariant::ToInt(cell).has_value();
  if (member->Type() == typeid(float) || member->Type() == typeid(double)) return Invariant::ToDouble(cell).has_value();
  if (member->Type() == typeid(bool)) {
    static const std::vector<std::string> words = {"1", "true", "yes", "t", "y", "0", "false", "no", "f", "n"};
    // Capitals do not matter, but an empty cell is none of these words, so a bool must be written
    // out.
    return std::find(words.begin(), words.end(), Invariant::ToLower(cell)) != words.end();
  }
  // For the other types the conversion itself is the test; its result is dropped.
  try {
    type.Convert(column, cell);
    return true;
  } catch (const std::exception&) {
    return false;
  }
}

}  // namespace

TableFile::TableFile(std::string name, const std::string& path) : _name(std::move(name)) {
  const auto text = Files::ReadText(path);
  if (!text) throw TableError(path + ": the table is missing");
  size_t number = 0;
  for (const std::string& line : Invariant::Split(Invariant::Replace(*text, "\r", ""), '\n')) {
    // Among the header lines an empty one counts.
    if (++number <= HeaderLines || !line.empty()) _lines.push_back({number, Invariant::Split(line, ',')});
  }
  // The other methods read _lines[0] without asking, and rely on this.
  if (_lines.size() < HeaderLines) throw TableError(path + ": a table begins with three header lines");
}

void TableFile::Fail(const Line& line, const std::string& message) const {
  throw TableError(_name + ".csv:" + std::to_string(line.Number) + ": " + message);
}

void TableFile::Check(const Remote::RowType& type) const {
  const std::vector<std::string>& columns = _lines[0].Cells;
  for (const MemberInfo& member : type.Columns().Members) {
    if (std::find(columns.begin(), columns.end(), member.Alias) == columns.end()) {
      Fail(_lines[0], "the column " + member.Alias + " is missing");
    }
  }
  for (size_t i = HeaderLines; i < _lines.size(); ++i) {
    const std::vector<std::string>& cells = _lines[i].Cells;
    // Must come before the cells are looked at, since the loop below uses one index for both
    // lists.
    if (cells.size() != columns.size()) {
      Fail(_lines[i], std::to_string(cells.size()) + " cells for " + std::to_string(columns.size()) + " columns");
    }
    for (size_t column = 0; column < columns.size(); ++column) {
      if (!IsReadable(type, columns[column], cells[column])) {
        Fail(_lines[i], "column " + columns[column] + " cannot hold \"" + cells[column] + "\"");
      }
    }
  }
}

void TableFile::FillTranslations() {
  const std::vector<std::string>& columns = _lines[0].Cells;
  // Without a column "en" this is the number of columns, which lies past the end of a full row, so
  // its empty cells stay empty.
  const size_t english = std::find(columns.begin(), columns.end(), "en") - columns.begin();
  for (size_t i = HeaderLines; i < _lines.size(); ++i) {
    std::vector<std::string>& cells = _lines[i].Cells;
    // A copy, because the row is changed while it is in use. With the columns key, en, fr, the row
    // "a,Hi," becomes "a,Hi,Hi".
    const std::string text = english < cells.size() ? cells[english] : "";
    std::replace(cells.begin(), cells.end(), std::string(), text);
  }
}

// Not the file byte for byte: empty lines after the header and carriage returns are gone, and
// every line ends with a newline.
std::string TableFile::Text() const {
  std::string text;
  for (const Line& line : _lines) text += Invariant::Join(line.Cells, ",") + "\n";
  return text;
}
