#include "engine/base/Describe.h"

#include <algorithm>

namespace Engine {

namespace {
template <class List, class Test>
auto* FindIn(const List& list, Test test) {
  auto found = std::find_if(list.begin(), list.end(), test);
  return found == list.end() ? nullptr : &*found;
}
}  // namespace

const MemberInfo* TypeInfo::FindMember(std::string_view nameOrAlias) const {
  return FindIn(Members, [&](const MemberInfo& m) { return m.Name == nameOrAlias || m.Alias == nameOrAlias; });
}

const MemberInfo* TypeInfo::FindMember(int number) const {
  return FindIn(Members, [&](const MemberInfo& m) { return m.Number == number; });
}

const MemberInfo* TypeInfo::KeyMember() const {
  return FindIn(Members, [](const MemberInfo& m) { return m.IsKey; });
}

const MethodInfo* TypeInfo::FindMethod(std::string_view name) const {
  return FindIn(Methods, [&](const MethodInfo& m) { return m.Name == name; });
}

}  // namespace Engine
