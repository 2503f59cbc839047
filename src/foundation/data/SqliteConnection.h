#pragma once

#include <functional>
#include <memory>
#include <mutex>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/base/Value.h"
#include "foundation/data/TableInfo.h"

struct sqlite3;

namespace Foundation {

// The file is no database, or a damaged one.
class DamagedDatabase : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// A SQLite database whose tables hold described classes, as their TableInfo says. Values go in as parameters, never as
// part of the statement. Any thread may use it. Failures are exceptions.
class SqliteConnection {
 public:
  using Values = std::vector<Engine::Value>;

  explicit SqliteConnection(const std::string& path);  // made when it is missing

  template <class T>
  void CreateTable() {
    CreateTable(TableInfo::Of<T>());
  }

  // Answer the number of rows written. conflict: such as "OR REPLACE".
  template <class T>
  int Insert(const T& row, const std::string& conflict = "") {
    return InsertAll(std::vector<const T*>{&row}, conflict);
  }
  template <class T>
  int InsertAll(const std::vector<const T*>& rows, const std::string& conflict = "") {
    return InsertRows(TableInfo::Of<T>(), {rows.begin(), rows.end()}, conflict);
  }

  // condition: what follows the table's name, with ? for each value: "WHERE Level > ? ORDER BY Id".
  template <class T>
  std::vector<T> Select(const std::string& condition = "", const Values& values = {}) {
    std::vector<T> rows;
    for (const Engine::Value& row : Query("SELECT * FROM \"" + TableInfo::Of<T>().Name + "\" " + condition, values)) {
      Engine::ReadInto(row, rows.emplace_back());
    }
    return rows;
  }

  // For objects whose class is known only at run time. All answer the number of rows changed.
  void CreateTable(const TableInfo& table);             // nothing when it is there
  int InsertNew(const TableInfo& table, void* row);     // writes a key that the database gives into the object
  int Update(const TableInfo& table, const void* row);  // the row with the object's key, like the next
  int Delete(const TableInfo& table, const void* row);

  // Rows as objects of their columns.
  std::vector<Engine::Value> Query(const std::string& statement, const Values& values = {});
  int Execute(const std::string& statement, const Values& values = {});  // the number of rows changed

  // Everything that the work changes is kept, or nothing when it throws.
  void Together(const std::function<void()>& work);

 private:
  int InsertRows(const TableInfo& table, const std::vector<const void*>& rows, const std::string& conflict);

  std::recursive_mutex _lock;
  std::unique_ptr<sqlite3, int (*)(sqlite3*)> _database;
};

}  // namespace Foundation
