#include "foundation/system/NativeObject.h"

#include <mutex>
#include <stdexcept>

#include "foundation/system/NativeStandIns.h"

namespace Foundation {

namespace {

template <class Map>
const auto& FindIn(const Map& map, const std::string& name) {
  const auto found = map.find(name);
  if (found == map.end()) throw std::runtime_error("The native side has no " + name);
  return found->second;
}

struct Registry {
  std::mutex Lock;
  std::map<std::string, std::shared_ptr<NativeObject>> Classes = MakeNativeStandIns();
};

Registry& Classes() {
  static auto* registry = new Registry;
  return *registry;
}

}  // namespace

NativeObject& NativeObject::Add(const std::string& name, Member member) {
  _members[name] = std::move(member);
  return *this;
}

NativeObject& NativeObject::SetField(const std::string& name, std::any value) {
  _fields[name] = std::move(value);
  return *this;
}

std::any NativeObject::Call(const std::string& name, const Arguments& arguments) const {
  return FindIn(_members, name)(arguments);
}

std::any NativeObject::Get(const std::string& name) const { return FindIn(_fields, name); }

void NativeClasses::Register(const std::string& name, std::shared_ptr<NativeObject> type) {
  std::lock_guard lock(Classes().Lock);
  Classes().Classes[name] = std::move(type);
}

std::shared_ptr<NativeObject> NativeClasses::Find(const std::string& name) {
  std::lock_guard lock(Classes().Lock);
  return FindIn(Classes().Classes, name);
}

}  // namespace Foundation
