// Tables of described classes in the store's database:
//   /table/create   a class             whether the table is new here
//   /table/query    a TableQuery        a list of dictionaries, which GetObject turns into objects of the class
//   /table/exec     "sql" and "args"    the number of rows changed, as for the next three
//   /table/insert   an object           writes a key that the database gives into it
//   /table/update, /table/delete        an object; its row is found by the key
#include "services/storage/StorageService.h"
#include "services/storage/TableQuery.h"

namespace Services {

using Foundation::SqliteConnection;
using Foundation::TableInfo;

namespace {

// A row as its class has it: the members by their keys, each in its own type.
Engine::Value Typed(const TableInfo& table, const Engine::Value& row) {
  Engine::Value::Object members;
  for (const Engine::MemberInfo& member : table.Type->Members) {
    if (!row.Has(member.Alias)) continue;
    member.Kind->WithFresh([&](void* field) {
      member.Kind->Set(field, row[member.Alias]);
      members.Set(Value::GetMemberKey(member), member.Kind->Get(field));
    });
  }
  return members;
}

}  // namespace

void StorageService::UseTables() {
  const auto use = [this](const char* pattern, std::function<Value(const Value&)> work) {
    Use(std::regex(pattern), [this, work](const std::string&, const Value& data, const ResultCallback& result) {
      Answer(result, [work, data] { return work(data); });
    });
  };
  // change: a method that takes an object of any class.
  const auto useRow = [&](const char* pattern, auto change) {
    use(pattern, [this, change](const Value& data) -> Value {
      if (!data.Object()) throw std::invalid_argument("no object of a described class");
      return (Database().*change)(*data.Table(), data.Object());
    });
  };
  use("^/table/create", [this](const Value& data) { return Create(data); });
  use("^/table/query", [this](const Value& data) { return Query(data); });
  use("^/table/exec", [this](const Value& data) { return Execute(data); });
  useRow("^/table/insert", &SqliteConnection::InsertNew);
  useRow("^/table/update", &SqliteConnection::Update);
  useRow("^/table/delete", &SqliteConnection::Delete);
}

void StorageService::Answer(const ResultCallback& result, std::function<Value()> work) {
  _taskQueue.Run([result, work = std::move(work)] { result(Result::Of([&] { return Result(work()); })); });
}

SqliteConnection& StorageService::Database() const {
  if (!_conn) throw std::runtime_error("the store has no database");
  return *_conn;
}

Value StorageService::Create(const Value& data) {
  const TableInfo* table = data.Table();
  if (!table || data.Object()) throw std::invalid_argument("not found table Type");
  if (_tables.contains(table->Name)) return false;
  Database().CreateTable(*table);
  _tables[table->Name] = table;
  return true;
}

Value StorageService::Query(const Value& data) const {
  const auto query = data.As<TableQuery>();
  const auto named = _tables.find(data.Get("table").StringValue());
  const TableInfo* table = query ? query->Table : named != _tables.end() ? named->second : nullptr;
  const Value sql = data.Get("sql");
  const Value args = data.Get("args");
  if (!table || !sql.Json() || !sql.Json()->IsText() || !args.Json() || !args.Json()->IsList()) {
    throw std::invalid_argument("not support table/query data");
  }
  Engine::Value::List rows = Database().Query(sql.Json()->AsText(), args.Json()->AsList());
  for (Engine::Value& row : rows) row = Typed(*table, row);
  return rows;
}

Value StorageService::Execute(const Value& data) const {
  const Value sql = data.Get("sql");
  const Value args = data.Get("args");
  if (!sql.Json() || !sql.Json()->IsText() || !args.Json() || !args.Json()->IsList()) {
    throw std::invalid_argument("not support table/exec data");
  }
  return Database().Execute(sql.Json()->AsText(), args.Json()->AsList());
}

}  // namespace Services
