#include "services/storage/Storage.h"

namespace Services {

namespace {
std::string Uri(const char* route, const std::string& rest) { return std::string(Storage::Pattern) + route + rest; }
}  // namespace

void Storage::Set(const std::string& keyPath, const Value& value, IRouter& router) {
  router.Send(Uri("/set/", keyPath), value, [](const Result&) {});
}

Engine::Routine Storage::Get(std::string keyPath, Atomic<Value>& value, IRouter& router) {
  Atomic<Result> result;
  co_await router.Send(Uri("/get/", keyPath), nullptr, result);
  value.Set(result.Get().Data);
}

Value Storage::Get(const std::string& keyPath, IRouter& router) {
  return router.Send(Uri("/get/", keyPath), nullptr).Data;
}

void Storage::Tell(const std::string& route, const Value& data, IRouter& router) {
  router.Send(Uri("/table/", route), data, [](const Result&) {});
}

}  // namespace Services
