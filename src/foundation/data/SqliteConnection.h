#pragma once

#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "engine/base/Describe.h"
#include "engine/base/Value.h"
#include "foundation/pattern/TypeName.h"

struct sqlite3;

namespace Foundation {

// A SQLite database whose tables hold described classes: a table has the class's name, a column for each member, and
// the member marked with Key() as its primary key. Values go in as parameters, never as part of the statement.
// Any thread may use it. Failures are exceptions.
class SqliteConnection {
 public:
  using Values = std::vector<Engine::Value>;

  explicit SqliteConnection(const std::string& path);  // made when it is missing

  template <class T>
  void CreateTable() {
    CreateTable(TableOf<T>(), Engine::TypeOf<T>());
  }

  // Answer the number of rows written. conflict: such as "OR REPLACE".
  template <class T>
  int Insert(const T& row, const std::string& conflict = "") {
    return InsertAll(std::vector<const T*>{&row}, conflict);
  }
  template <class T>
  int InsertAll(const std::vector<const T*>& rows, const std::string& conflict = "") {
    return InsertRows(TableOf<T>(), Engine::TypeOf<T>(), {rows.begin(), rows.end()}, conflict);
  }

  // condition: what follows the table's name, with ? for each value: "WHERE Level > ? ORDER BY Id".
  template <class T>
  std::vector<T> Select(const std::string& condition = "", const Values& values = {}) {
    std::vector<T> rows;
    for (const Engine::Value& row : Query("SELECT * FROM \"" + TableOf<T>() + "\" " + condition, values)) {
      Engine::ReadInto(row, rows.emplace_back());
    }
    return rows;
  }

  // Rows as objects of their columns.
  std::vector<Engine::Value> Query(const std::string& statement, const Values& values = {});
  int Execute(const std::string& statement, const Values& values = {});  // the number of rows changed

 private:
  template <class T>
  static std::string TableOf() {
    const std::string name = NameOf(typeid(T));
    return name.substr(name.rfind(':') + 1);
  }
  void CreateTable(const std::string& table, const Engine::TypeInfo& type);
  int InsertRows(const std::string& table, const Engine::TypeInfo& type, const std::vector<const void*>& rows,
                 const std::string& conflict);

  std::recursive_mutex _lock;
  std::unique_ptr<sqlite3, int (*)(sqlite3*)> _database;
};

}  // namespace Foundation
