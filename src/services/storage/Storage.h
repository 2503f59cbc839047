#pragma once

#include "services/core/Boot.h"
#include "services/core/LogicException.h"
#include "services/storage/TableQuery.h"

namespace Services {

// The store as callers see it. Key paths have dots: Storage::Set("gs.userinfo", info). What was set must not be changed
// any more; after the next start a dictionary of its members is there instead.
class Storage {
 public:
  static constexpr const char* Pattern = "storage://";

  static void Set(const std::string& keyPath, const Value& value, IRouter& router = Boot::Instance());
  // Looks each frame; the value must outlive the routine.
  static Engine::Routine Get(std::string keyPath, Atomic<Value>& value, IRouter& router = Boot::Instance());
  static Value Get(const std::string& keyPath, IRouter& router = Boot::Instance());  // waits; null when there is none

  // Tables of described classes. The first four tell nobody of a failure.
  template <Engine::Described T>
  static void CreateTable(IRouter& router = Boot::Instance()) {
    Tell("create", Value::Class<T>(), router);
  }
  static void Insert(const Value& object, IRouter& router = Boot::Instance()) { Tell("insert", object, router); }
  static void Update(const Value& object, IRouter& router = Boot::Instance()) { Tell("update", object, router); }
  static void Delete(const Value& object, IRouter& router = Boot::Instance()) { Tell("delete", object, router); }
  // Waits. sql: with ? for each argument. Throws a LogicException.
  template <Engine::Described T>
  static std::vector<T> Query(std::string sql, Engine::Value::List args, IRouter& router = Boot::Instance());

 private:
  static void Tell(const std::string& route, const Value& data, IRouter& router);
};

template <Engine::Described T>
std::vector<T> Storage::Query(std::string sql, Engine::Value::List args, IRouter& router) {
  const auto query = std::make_shared<TableQuery>(
      TableQuery{&Foundation::TableInfo::Of<T>(), std::move(sql), Engine::Value(std::move(args))});
  const Result result = router.Send(std::string(Pattern) + "/table/query", query);
  LogicException::Check(result);
  std::vector<T> objects;
  result.Data.EachArray([&](const Value& row) { objects.push_back(std::move(*row.GetObject<T>())); });
  return objects;
}

}  // namespace Services
