/*
 * Runs SQL on one SQLite connection and builds the statements for described classes from their
 * TableInfo. Table and column names go into the text in quotes, while values are bound to places.
 * Queries and changes pass through a Statement, which lives for one call and turns rows into
 * objects of their columns. One recursive lock guards the connection, so a method can hold it over
 * several steps and still call the others. Together puts a savepoint around its work, and inserts
 * use it to write all their rows or none.
 */
#include "foundation/data/SqliteConnection.h"

#include <sqlite3.h>

#include "engine/base/Invariant.h"

namespace Foundation {

using namespace Engine;

namespace {

// How long a statement waits for a lock held by another connection before it fails.
constexpr int BusyMilliseconds = 2000;

// Call it right after the failing call: SQLite keeps only the latest error of a connection, and
// the next call may replace it.
[[noreturn]] void Fail(sqlite3* database) {
  const std::string message = std::string("SQLite: ") + sqlite3_errmsg(database);
  const int code = sqlite3_errcode(database);
  if (code == SQLITE_CORRUPT || code == SQLITE_NOTADB) throw DamagedDatabase(message);
  throw std::runtime_error(message);
}

class Statement {
 public:
  // Compiles only the first statement of the text. When this fails SQLite leaves the handle null,
  // so the throw leaks nothing though the destructor will not run.
  Statement(sqlite3* database, const std::string& text) : _database(database) {
    if (sqlite3_prepare_v2(database, text.c_str(), -1, &_statement, nullptr) != SQLITE_OK) Fail(database);
  }
  ~Statement() { sqlite3_finalize(_statement); }
  Statement(const Statement&) = delete;
  Statement& operator=(const Statement&) = delete;

  // Places count from 1. A value of none of the tested kinds is stored as its text.
  void Bind(int at, const Value& value) {
    int result = SQLITE_OK;
    if (value.IsNull()) {
      result = sqlite3_bind_null(_statement, at);
    } else if (value.IsBool()) {
      result = sqlite3_bind_int(_statement, at, value.AsBool());
    } else if (value.IsInteger()) {
      result = sqlite3_bind_int64(_statement, at, value.AsLong());
    } else if (value.IsNumber()) {
      result = sqlite3_bind_double(_statement, at, value.AsReal());
    } else {
      const std::string text = value.ToText();
      // SQLITE_TRANSIENT makes SQLite copy the text, which is gone at the end of this block,
      // before Step runs.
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

  // Needed before values can be bound again. The old bindings stay, so bind every place anew for
  // the next row.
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
        // The smaller type is chosen when the number fits: 5 comes back as int32_t, 3000000000 as
        // int64_t. A stored bool comes back as 0 or 1.
        return std::in_range<int32_t>(wide) ? Value(static_cast<int32_t>(wide)) : Value(wide);
      }
      case SQLITE_FLOAT: return sqlite3_column_double(_statement, at);
      case SQLITE_NULL: return nullptr;
      default: {
        const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(_statement, at));
        // The size is asked after the text, as fetching the text may convert the cell. Using it
        // keeps zero bytes inside the text.
        return std::string(text, sqlite3_column_bytes(_statement, at));
      }
    }
  }

  sqlite3* _database;
  sqlite3_stmt* _statement = nullptr;
};

// Lets a keyword such as Order serve as a name. The name itself must hold no double quote.
std::string Quoted(const std::string& name) { return "\"" + name + "\""; }

std::string TypeOfColumn(const MemberInfo& member, int length) {
  if (member.Type() == typeid(float) || member.Type() == typeid(double)) return "REAL";
  if (member.Type() != typeid(std::string)) return "";  // keeps what it is given
  // SQLite does not enforce the length; longer text is stored whole.
  return length > 0 ? "VARCHAR(" + std::to_string(length) + ")" : "TEXT";
}

std::string Declare(const MemberInfo& member, const ColumnRules& rules) {
  // SQLite allows AUTOINCREMENT only on an INTEGER PRIMARY KEY, so the member's own type and the
  // other rules are passed over.
  if (rules.IsAutomatic) return Quoted(member.Alias) + " INTEGER PRIMARY KEY AUTOINCREMENT";
  return Quoted(member.Alias) + " " + TypeOfColumn(member, rules.Length) + (member.IsKey ? " PRIMARY KEY" : "") +
         (rules.IsUnique ? " UNIQUE" : "") + (rules.IsRequired ? " NOT NULL" : "");
}

const MemberInfo& KeyOf(const TableInfo& table) {
  const MemberInfo* key = table.Type->KeyMember();
  if (!key) throw std::logic_error("the table " + table.Name + " has no primary key");
  return *key;
}

}  // namespace

SqliteConnection::SqliteConnection(const std::string& path) : _database(nullptr, sqlite3_close) {
  sqlite3* database = nullptr;
  const int result = sqlite3_open(path.c_str(), &database);
  // SQLite usually gives a handle even when opening fails. Owning it before the test lets Fail
  // read the message and still has it closed when the constructor throws.
  _database.reset(database);
  if (result != SQLITE_OK) Fail(database);
  sqlite3_busy_timeout(database, BusyMilliseconds);
}

std::vector<Value> SqliteConnection::Query(const std::string& text, const Values& values) {
  std::lock_guard lock(_lock);
  // Declared after the lock, so it is finalized before the lock is released.
  Statement statement(_database.get(), text);
  for (size_t i = 0; i < values.size(); ++i) statement.Bind(static_cast<int>(i) + 1, values[i]);
  std::vector<Value> rows;
  while (statement.Step()) rows.push_back(statement.Row());
  return rows;
}

int SqliteConnection::Execute(const std::string& statement, const Values& values) {
  std::lock_guard lock(_lock);
  // The difference of the totals is 0 for statements that change no rows, such as CREATE TABLE.
  // The lock is held over both readings, so changes made by other threads are not counted.
  const int before = sqlite3_total_changes(_database.get());
  Query(statement, values);
  return sqlite3_total_changes(_database.get()) - before;
}

// A savepoint, unlike BEGIN, may be nested: the work may call Together again, and the shared name
// then means the innermost one. The lock is held throughout, which keeps statements of other
// threads out of the savepoint.
void SqliteConnection::Together(const std::function<void()>& work) {
  std::lock_guard lock(_lock);
  Execute("SAVEPOINT together");
  try {
    work();
    Execute("RELEASE together");
  } catch (...) {
    // A full disk may have undone everything already.
    if (!sqlite3_get_autocommit(_database.get())) {
      // ROLLBACK TO undoes the changes but leaves the savepoint open; RELEASE then closes it. With
      // no savepoint left both would fail and hide the first exception.
      Execute("ROLLBACK TO together");
      Execute("RELEASE together");
    }
    throw;
  }
}

void SqliteConnection::CreateTable(const TableInfo& table) {
  std::vector<std::string> columns;
  for (const MemberInfo& member : table.Type->Members) {
    columns.push_back(Declare(member, table.Rules.GetOr(member.Alias, {})));
  }
  // A table that is already there keeps its columns, even if the class has changed since.
  Execute("CREATE TABLE IF NOT EXISTS " + Quoted(table.Name) + " (" + Invariant::Join(columns, ", ") + ")");
  for (const auto& [column, rules] : table.Rules) {
    if (!rules.IsIndexed) continue;
    // Index names are shared by the whole database, so the table's name goes in front: Item and
    // Level give "Item_Level".
    Execute("CREATE INDEX IF NOT EXISTS " + Quoted(table.Name + "_" + column) + " ON " + Quoted(table.Name) + " (" +
            Quoted(column) + ")");
  }
}

int SqliteConnection::InsertRows(const TableInfo& table, const std::vector<const void*>& rows,
                                 const std::string& conflict) {
  std::vector<std::string> columns;
  for (const MemberInfo& member : table.Type->Members) columns.push_back(Quoted(member.Alias));
  const std::vector<std::string> places(columns.size(), "?");

  Together([&] {
    // Compiled once for all rows, and finalized when the lambda ends, before Together releases the
    // savepoint.
    Statement statement(_database.get(), "INSERT " + conflict + " INTO " + Quoted(table.Name) + " (" +
                                             Invariant::Join(columns, ", ") + ") VALUES (" +
                                             Invariant::Join(places, ", ") + ")");
    for (const void* row : rows) {
      int at = 0;
      for (const MemberInfo& member : table.Type->Members) {
        // A null in an automatic key makes SQLite choose the number. With a conflict clause the
        // object's own key is sent, as OR REPLACE needs it to meet the existing row.
        const bool isGiven = conflict.empty() && table.Rules.GetOr(member.Alias, {}).IsAutomatic;
        statement.Bind(++at, isGiven ? Value() : member.Get(row));
      }
      statement.Step();
      statement.Restart();
    }
  });
  return static_cast<int>(rows.size());
}

int SqliteConnection::InsertNew(const TableInfo& table, void* row) {
  // Held until the new row id is read: the id belongs to the connection, and an insert by another
  // thread would replace it.
  std::lock_guard lock(_lock);
  const int count = InsertRows(table, {row}, "");
  const MemberInfo* key = table.Type->KeyMember();
  if (key && table.Rules.GetOr(key->Alias, {}).IsAutomatic) {
    key->Set(row, static_cast<int64_t>(sqlite3_last_insert_rowid(_database.get())));
  }
  return count;
}

int SqliteConnection::Update(const TableInfo& table, const void* row) {
  const MemberInfo& key = KeyOf(table);
  std::vector<std::string> changes;
  Values values;
  for (const MemberInfo& member : table.Type->Members) {
    if (member.IsKey) continue;
    changes.push_back(Quoted(member.Alias) + " = ?");
    values.push_back(member.Get(row));
  }
  // The key comes last, as its place does: SET "Name" = ?, "Level" = ? WHERE "Id" = ?.
  values.push_back(key.Get(row));
  return Execute("UPDATE " + Quoted(table.Name) + " SET " + Invariant::Join(changes, ", ") + " WHERE " +
                     Quoted(key.Alias) + " = ?",
                 values);
}

// Reads only the key from the object; the answer is 0 when no row has it.
int SqliteConnection::Delete(const TableInfo& table, const void* row) {
  const MemberInfo& key = KeyOf(table);
  return Execute("DELETE FROM " + Quoted(table.Name) + " WHERE " + Quoted(key.Alias) + " = ?", {key.Get(row)});
}

}  // namespace Foundation
