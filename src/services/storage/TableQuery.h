#pragma once

#include "foundation/data/TableInfo.h"

namespace Services {

// Asks the store for rows of a class. A dictionary with "table", the name of a created one, "sql" and "args" does too.
struct TableQuery {
  const Foundation::TableInfo* Table = nullptr;
  std::string Sql;     // with ? for each argument
  Engine::Value Args;  // a list

  static void Describe(Engine::TypeBuilder<TableQuery>& type) {
    type.Member("Sql", &TableQuery::Sql);
    type.Member("Args", &TableQuery::Args);
  }
};

}  // namespace Services
