#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "engine/base/OrderedMap.h"
#include "foundation/pattern/TypeName.h"

namespace Foundation {

// What a column asks for beyond its name and type.
struct ColumnRules {
  bool IsAutomatic = false;  // a whole-number key: the database gives each new row a higher one than ever before
  bool IsIndexed = false;
  bool IsUnique = false;
  bool IsRequired = false;  // never null
  int Length = 0;           // of a text, for whoever reads the table; SQLite keeps longer ones whole
};

// How the objects of a described class lie in a table: a column for each member, the member marked with Key() is the
// primary key. The table has the class's name, and its columns no rules, unless the class has a
// `static void DescribeTable(TableInfo& table)`.
struct TableInfo {
  const Engine::TypeInfo* Type = nullptr;
  std::string Name;
  Engine::OrderedMap<std::string, ColumnRules> Rules;  // by column

  template <class T>
  static const TableInfo& Of() {
    static const TableInfo table = [] {
      const std::string name = NameOf(typeid(T));
      TableInfo made{&Engine::TypeOf<T>(), name.substr(name.rfind(':') + 1), {}};
      if constexpr (requires { T::DescribeTable(made); }) T::DescribeTable(made);
      return made;
    }();
    return table;
  }
};

}  // namespace Foundation
