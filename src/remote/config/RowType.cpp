/*
 * Reads, copies and edits rows whose class is known only at run time. The column description in
 * _csv does the work, while _toRow and _toObject convert between its untyped rows and IPrimaryKey.
 * Create and Change turn standard exceptions into error texts, whereas ReadFile lets them through.
 */
#include "remote/config/RowType.h"

#include <filesystem>
#include <stdexcept>

#include "foundation/data/CSVUtils.h"

namespace Remote {

using Foundation::CsvParser;
using Foundation::CSVUtils;

RowList RowType::ReadFile(const std::string& path, const std::string& table) const {
  constexpr int HeaderLines = 3;
  // For a missing file file_size itself throws, so both cases end in an exception.
  if (std::filesystem::file_size(path) == 0) throw std::runtime_error(path + " is empty");
  RowList rows;
  for (const Foundation::CsvRow& row : CSVUtils::ModelListWithPath(path, HeaderLines, _csv, table)) {
    rows.push_back(_toRow(row));
  }
  return rows;
}

RowPointer RowType::Copy(const IPrimaryKey& row) const { return _toRow(_csv.Copy(_toObject(row))); }

// The object's address can differ from that of its IPrimaryKey part, so both sides are converted
// first.
void RowType::Assign(IPrimaryKey& row, const IPrimaryKey& from) const { _csv.Assign(Object(row), _toObject(from)); }

std::pair<RowPointer, std::string> RowType::Create(const CellTexts& cells) const {
  try {
    const auto [row, error] = CSVUtils::CreateCsvModel(_csv, cells);
    return {row ? _toRow(row) : nullptr, error};
  } catch (const std::exception& unknownWord) {
    return {nullptr, unknownWord.what()};
  }
}

std::string RowType::Change(IPrimaryKey& row, const CellTexts& cells) const {
  try {
    return CSVUtils::ResetPropertyValues(Object(row), _csv, cells).second;
  } catch (const std::exception& unknownWord) {
    return unknownWord.what();
  }
}

std::optional<std::string> RowType::Read(const IPrimaryKey& row, const std::string& column) const {
  const Engine::MemberInfo* member = CSVUtils::GetPropertyInfo(_csv, column);
  return member ? std::optional(member->Get(_toObject(row)).ToText()) : std::nullopt;
}

Engine::Value RowType::Convert(const std::string& column, const std::string& text) const {
  const Engine::MemberInfo* member = CSVUtils::GetPropertyInfo(_csv, column);
  if (!member) return nullptr;
  // A temporary row takes the text, so the result has the member's own type and no real row
  // changes.
  const Foundation::CsvRow probe = _csv.Make();
  CsvParser::SetMember(*member, probe.get(), text);
  return member->Get(probe.get());
}

}  // namespace Remote
