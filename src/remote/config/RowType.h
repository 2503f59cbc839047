#pragma once

#include <optional>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/base/Describe.h"
#include "engine/base/OrderedMap.h"
#include "foundation/data/CsvParser.h"
#include "foundation/pattern/TypeName.h"
#include "remote/config/IPrimaryKey.h"

namespace Remote {

using CellTexts = Engine::OrderedMap<std::string, std::string>;  // column name to text

// The class of a table's rows: RowType::Of<ConfigLevelRawMeta>() is its one object, so types compare by address.
// The class derives IPrimaryKey, describes its columns, and marks its key column with Key().
class RowType {
 public:
  template <class T>
  static const RowType& Of() {
    static_assert(std::is_base_of_v<IPrimaryKey, T>, "rows of tables have a key");
    static const RowType type(
        typeid(T), Foundation::CsvRowType::Of<T>(),
        [](const Foundation::CsvRow& row) -> RowPointer { return std::static_pointer_cast<T>(row); },
        [](const IPrimaryKey& row) -> const void* { return static_cast<const T*>(&row); });
    return type;
  }
  RowType(const RowType&) = delete;
  RowType& operator=(const RowType&) = delete;

  const std::string& Name() const { return _name; }
  std::string ShortName() const { return _name.substr(_name.rfind(':') + 1); }  // without its namespace
  const Engine::TypeInfo& Columns() const { return *_csv.Members; }

  // The rows of a file of a table; its three first lines are headers. Throws when it cannot be read.
  RowList ReadFile(const std::string& path, const std::string& table) const;

  RowPointer Copy(const IPrimaryKey& row) const;
  void Assign(IPrimaryKey& row, const IPrimaryKey& from) const;

  // Null, and what was wrong, when a column of the class is missing or cannot take its cell.
  std::pair<RowPointer, std::string> Create(const CellTexts& cells) const;
  // Sets the cells in order until one does not fit; answers what was wrong, or an empty text.
  std::string Change(IPrimaryKey& row, const CellTexts& cells) const;

  // The cell as text; nothing when there is no such column.
  std::optional<std::string> Read(const IPrimaryKey& row, const std::string& column) const;

  // What a cell of the column would hold; null when there is no such column.
  Engine::Value Convert(const std::string& column, const std::string& text) const;

 private:
  using ToRow = RowPointer (*)(const Foundation::CsvRow&);
  using ToObject = const void* (*)(const IPrimaryKey&);

  RowType(const std::type_info& type, const Foundation::CsvRowType& csv, ToRow toRow, ToObject toObject)
      : _name(Foundation::NameOf(type)), _csv(csv), _toRow(toRow), _toObject(toObject) {}

  void* Object(IPrimaryKey& row) const { return const_cast<void*>(_toObject(row)); }

  std::string _name;
  const Foundation::CsvRowType& _csv;
  ToRow _toRow;
  ToObject _toObject;
};

// Table name (the CSV file's name without extension) to the class of its rows, in the order of loading.
using TableMap = Engine::OrderedMap<std::string, const RowType*>;
using TableList = std::vector<std::pair<std::string, const RowType*>>;

}  // namespace Remote
