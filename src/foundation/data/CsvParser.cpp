/*
 * Fills objects of a class known only at run time from lines of comma-separated cells. The first
 * line is matched once against the members' aliases, and the resulting columns then store the
 * cells of each row by position. Common types are written straight into the field; other types,
 * and members without an address, take the slower way through SetMember. The cells are views into
 * the caller's lines, which must stay alive until the parse is over.
 */
#include "foundation/data/CsvParser.h"

#include <functional>
#include <stdexcept>

#include "engine/base/Describe.h"
#include "engine/base/Invariant.h"
#include "foundation/data/ValueUtils.h"
#include "foundation/log/LogManager.h"
#include "foundation/pattern/TypeName.h"

namespace Foundation {

using Engine::MemberInfo;

namespace {

enum class CellKind { None, Text, Int, Bool, Float, Double, Other };

// Only exact types match, so an enumeration or a 64-bit integer is Other and is converted by its
// own type description.
CellKind KindOf(std::type_index type) {
  if (type == typeid(std::string)) return CellKind::Text;
  if (type == typeid(int32_t)) return CellKind::Int;
  if (type == typeid(bool)) return CellKind::Bool;
  if (type == typeid(float)) return CellKind::Float;
  if (type == typeid(double)) return CellKind::Double;
  return CellKind::Other;
}

std::runtime_error Unsupported(std::string_view text, std::type_index type) {
  return std::runtime_error("不支持数据类型：" + NameOf(type) + "  val：" + std::string(text));
}

template <class Number>
Number Read(bool (*parse)(std::string_view, Number&), std::string_view text) {
  // The parser's answer is not looked at, so a cell that is no number raises no error here; 0 is
  // the value it starts from.
  Number number = 0;
  parse(text, number);
  return number;
}

// A column and the member that takes its cells; no member when the class has none of that name.
struct Column {
  const MemberInfo* Member = nullptr;
  CellKind Kind = CellKind::None;

  void Store(void* row, std::string_view cell) const {
    if (!Member) return;
    void* field = Member->Field(row);
    // The casts below rely on Kind having been derived from this member's exact type.
    if (Kind == CellKind::Other || !field) return CsvParser::SetMember(*Member, row, cell);
    switch (Kind) {
      case CellKind::Text: static_cast<std::string*>(field)->assign(cell); break;
      case CellKind::Int: ValueUtils::IntTryParse(cell, *static_cast<int32_t*>(field)); break;
      case CellKind::Bool: *static_cast<bool*>(field) = CsvParser::ParseBoolFromStr(cell); break;
      case CellKind::Float: ValueUtils::FloatTryParse(cell, *static_cast<float*>(field)); break;
      case CellKind::Double: ValueUtils::DoubleTryParse(cell, *static_cast<double*>(field)); break;
      default: break;
    }
  }
};

// Keeps empty cells: "a,,b" gives three and "a," two. An empty line still gives one empty cell.
void Cut(std::string_view line, std::vector<std::string_view>& cells) {
  cells.clear();
  for (size_t at = 0;;) {
    const size_t comma = line.find(',', at);
    // For the last cell comma is npos; the length is then far too large, and substr cuts it at the
    // end of the line.
    cells.push_back(line.substr(at, comma - at));
    if (comma == std::string_view::npos) return;
    at = comma + 1;
  }
}

}  // namespace

std::vector<CsvRow> CsvParser::Parse(const std::vector<std::string_view>& lines, int startIndex, const CsvRowType& type,
                                     const std::string& table) {
  std::vector<CsvRow> rows;
  // A start of 0 or less makes the line of names a row too.
  const size_t start = startIndex < 0 ? 0 : static_cast<size_t>(startIndex);
  // Also covers an empty list, which has no first line to read the names from.
  if (start >= lines.size()) return rows;

  std::vector<std::string_view> cells;
  Cut(lines[0], cells);
  std::vector<Column> columns(cells.size());
  for (size_t i = 0; i < cells.size(); ++i) {
    for (const MemberInfo& member : type.Members->Members) {  // the last of a name counts
      // The match is exact, spaces and case included. The column keeps the member's address, so
      // the loop must not run over copies.
      if (member.Alias == cells[i]) columns[i] = {&member, KindOf(member.Type())};
    }
  }

  rows.reserve(lines.size() - start);
  for (size_t at = start; at < lines.size(); ++at) {
    const std::string_view line = lines[at];
    Cut(line, cells);
    // The test for an empty line matters with a single column, where its one empty cell would
    // otherwise pass as a row.
    if (cells.size() == columns.size() && !line.empty()) {
      rows.push_back(type.Make());
      for (size_t i = 0; i < cells.size(); ++i) columns[i].Store(rows.back().get(), cells[i]);
    } else if (!line.empty()) {
      LogManager::LogFatal("Error --- " + table + "  values:" + std::to_string(cells.size()) +
                               "  keys:" + std::to_string(columns.size()) + "  line:" + std::string(line),
                           nullptr, LogModules::Utils, FatalLevel::P1);
    }
  }
  return rows;
}

// Anything not in the list is false, an empty cell too: " TRUE " is true, "2" is false.
bool CsvParser::ParseBoolFromStr(std::string_view text) {
  text = Engine::Invariant::Trim(text);
  for (const std::string_view yes : {"1", "true", "yes", "t", "y"}) {
    if (Engine::Invariant::EqualsIgnoringCase(text, yes)) return true;
  }
  return false;
}

Engine::Value CsvParser::ParseValueFromStr(std::string_view text, const Engine::FieldType& type) {
  switch (KindOf(type.Type)) {
    case CellKind::Text: return text;
    case CellKind::Int: return Read(ValueUtils::IntTryParse, text);
    case CellKind::Bool: return ParseBoolFromStr(text);
    case CellKind::Float: return Read(ValueUtils::FloatTryParse, text);
    case CellKind::Double: return Read(ValueUtils::DoubleTryParse, text);
    default: break;
  }
  Engine::Value value;
  // A type outside the common ones can only be read into a field of its own, so a temporary one
  // takes the text and the value is fetched from it.
  type.WithFresh([&](void* field) {
    if (!type.SetText(field, text)) throw Unsupported(text, type.Type);
    value = type.Get(field);
  });
  return value;
}

void CsvParser::SetMember(const MemberInfo& member, void* row, std::string_view text) {
  const bool isSet = KindOf(member.Type()) == CellKind::Other ? member.SetText(row, text)
                                                              : member.Set(row, ParseValueFromStr(text, *member.Kind));
  if (!isSet) throw Unsupported(text, member.Type());
}

}  // namespace Foundation
