/*
 * Holds members and fields in maps by name, and looks up classes in a table built at the first
 * request. A missing name throws from FindIn in each case.
 */
#include "foundation/system/NativeObject.h"

#include <stdexcept>

#include "foundation/system/NativeStandIns.h"

namespace Foundation {

namespace {

template <class Map>
const auto& FindIn(const Map& map, const std::string& name) {
  // Uses find and not operator[], which would add an empty entry and cannot work on a const map.
  const auto found = map.find(name);
  if (found == map.end()) throw std::runtime_error("The native side has no " + name);
  return found->second;
}

}  // namespace

NativeObject& NativeObject::Add(const std::string& name, Member member) {
  // A member of the same name is replaced.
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

std::shared_ptr<NativeObject> NativeClasses::Find(const std::string& name) {
  // Built once and never destroyed. All callers share the same objects, so what one call changes,
  // such as init on the identifiers, the next call sees.
  static const auto& classes = *new auto(MakeNativeStandIns());
  return FindIn(classes, name);
}

}  // namespace Foundation
