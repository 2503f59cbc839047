#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <typeindex>
#include <typeinfo>
#include <vector>

#include "engine/base/Value.h"

namespace Engine {
struct FieldType;
struct MemberInfo;
class TypeInfo;
template <class T>
const TypeInfo& TypeOf();
}  // namespace Engine

namespace Foundation {

// One row of a table whose class is only known at run time; it points at the class given by its CsvRowType.
using CsvRow = std::shared_ptr<void>;

// The described class of a table's rows: CsvRowType::Of<LevelRow>().
struct CsvRowType {
  std::type_index Class;
  const Engine::TypeInfo* Members;
  CsvRow (*Make)();
  CsvRow (*Copy)(const void* row);
  void (*Assign)(void* row, const void* from);

  template <class T>
  static const CsvRowType& Of() {
    static const CsvRowType type{
        typeid(T), &Engine::TypeOf<T>(), [] { return CsvRow(std::make_shared<T>()); },
        [](const void* row) { return CsvRow(std::make_shared<T>(*static_cast<const T*>(row))); },
        [](void* row, const void* from) { *static_cast<T*>(row) = *static_cast<const T*>(from); }};
    return type;
  }
};

// Turns CSV text into rows: a line of column names, then cells between commas, without quoting. Columns are matched
// to the members by their alias.
class CsvParser {
 public:
  // lines: the first names the columns, the rows begin at startIndex. A line of the wrong length is logged with the
  // table's name and skipped. Throws on a cell that its member cannot take.
  static std::vector<CsvRow> Parse(const std::vector<std::string_view>& lines, int startIndex, const CsvRowType& type,
                                   const std::string& table);

  static bool ParseBoolFromStr(std::string_view text);
  // The cell as the type has it; enumerations are given by name or number. Throws on a type that no cell can hold:
  // ParseValueFromStr("3", Engine::FieldType::Of<int>())
  static Engine::Value ParseValueFromStr(std::string_view text, const Engine::FieldType& type);
  // Converts the cell by the same rules and stores it in the member of the row.
  static void SetMember(const Engine::MemberInfo& member, void* row, std::string_view text);
};

}  // namespace Foundation
