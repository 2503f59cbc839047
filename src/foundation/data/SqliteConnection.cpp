#include "foundation/data/SqliteConnection.h"

#include <sqlite3.h>

#include <stdexcept>

#include "engine/base/Invariant.h"

namespace Foundation {

using namespace Engine;

namespace {

constexpr int BusyMilliseconds = 2000;

[[noreturn]] void Fail(sqlite3* database) {
  throw std::runtime_error(std::string("SQLite: ") + sqlite3_errmsg(database));
}

class Statement {
 public:
  Statement(sqlite3* database, const std::string& text) : _database(database) {
    if (sqlite3_prepare_v2(database, text.c_str(), -1, &_statement, nullptr) != SQLITE_OK) Fail(database);
  }
  ~Statement() { sqlite3_finalize(_statement); }
  Statement(const Statement&) = delete;
  Statement& operator=(const Statement&) = delete;

  void Bind(int at, const Value& value) {
    int result = SQLITE_OK;
    if (value.IsNull())
      result = sqlite3_bind_null(_statement, at);
    else if (value.IsBool())
      result = sqlite3_bind_int(_statement, at, value.AsBool());
    else if (value.IsInteger())
      result = sqlite3_bind_int64(_statement, at, value.AsLong());
    else if (value.IsNumber())
      result = sqlite3_bind_double(_statement, at, value.AsReal());
    else {
      const std::string text = value.ToText();
      result = sqlite3_bind_text(_statement, at, text.data(), static_cast<int>(text.size()), SQLITE_TRANSIENT);
    }
    if (result != SQLITE_OK) Fail(_database);
  }

  // False at the end.
  bool Step() {
    const int result = sqlite3_step(_statement);
    if (result != SQLITE_ROW && result != SQLITE_DONE) Fail(_database);
    return result == SQLITE_ROW;
  }

  void Restart() { sqlite3_reset(_statement); }

  Value Row() const {
    Value::Object row;
    for (int i = 0; i < sqlite3_column_count(_statement); ++i) row.Set(sqlite3_column_name(_statement, i), Cell(i));
    return row;
  }

 private:
  Value Cell(int at) const {
    switch (sqlite3_column_type(_statement, at)) {
      case SQLITE_INTEGER: {
        const int64_t wide = sqlite3_column_int64(_statement, at);
        return std::in_range<int32_t>(wide) ? Value(static_cast<int32_t>(wide)) : Value(wide);
      }
      case SQLITE_FLOAT: return sqlite3_column_double(_statement, at);
      case SQLITE_NULL: return nullptr;
      default: {
        const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(_statement, at));
        return std::string(text, sqlite3_column_bytes(_statement, at));
      }
    }
  }

  sqlite3* _database;
  sqlite3_stmt* _statement = nullptr;
};

const char* ColumnTypeOf(const MemberInfo& member) {
  if (member.Type() == typeid(float) || member.Type() == typeid(double)) return "REAL";
  return member.Type() == typeid(std::string) ? "TEXT" : "";  // the others keep what they are given
}

}  // namespace

SqliteConnection::SqliteConnection(const std::string& path) : _database(nullptr, sqlite3_close) {
  sqlite3* database = nullptr;
  const int result = sqlite3_open(path.c_str(), &database);
  _database.reset(database);
  if (result != SQLITE_OK) Fail(database);
  sqlite3_busy_timeout(database, BusyMilliseconds);
}

std::vector<Value> SqliteConnection::Query(const std::string& text, const Values& values) {
  std::lock_guard lock(_lock);
  Statement statement(_database.get(), text);
  for (size_t i = 0; i < values.size(); ++i) statement.Bind(static_cast<int>(i) + 1, values[i]);
  std::vector<Value> rows;
  while (statement.Step()) rows.push_back(statement.Row());
  return rows;
}

int SqliteConnection::Execute(const std::string& statement, const Values& values) {
  std::lock_guard lock(_lock);
  const int before = sqlite3_total_changes(_database.get());
  Query(statement, values);
  return sqlite3_total_changes(_database.get()) - before;
}

void SqliteConnection::CreateTable(const std::string& table, const TypeInfo& type) {
  std::vector<std::string> columns;
  for (const MemberInfo& member : type.Members) {
    columns.push_back("\"" + member.Alias + "\" " + ColumnTypeOf(member) + (member.IsKey ? " PRIMARY KEY" : ""));
  }
  Execute("CREATE TABLE IF NOT EXISTS \"" + table + "\" (" + Invariant::Join(columns, ", ") + ")");
}

int SqliteConnection::InsertRows(const std::string& table, const TypeInfo& type, const std::vector<const void*>& rows,
                                 const std::string& conflict) {
  std::vector<std::string> columns;
  for (const MemberInfo& member : type.Members) columns.push_back("\"" + member.Alias + "\"");
  const std::vector<std::string> places(columns.size(), "?");

  std::lock_guard lock(_lock);
  Execute("SAVEPOINT rows");
  try {
    Statement statement(_database.get(), "INSERT " + conflict + " INTO \"" + table + "\" (" +
                                             Invariant::Join(columns, ", ") + ") VALUES (" +
                                             Invariant::Join(places, ", ") + ")");
    for (const void* row : rows) {
      int at = 0;
      for (const MemberInfo& member : type.Members) statement.Bind(++at, member.Get(row));
      statement.Step();
      statement.Restart();
    }
  } catch (...) {
    Execute("ROLLBACK TO rows");
    Execute("RELEASE rows");
    throw;
  }
  Execute("RELEASE rows");
  return static_cast<int>(rows.size());
}

}  // namespace Foundation
