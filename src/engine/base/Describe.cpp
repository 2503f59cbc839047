/*
 * Carries out what class descriptions promise: reading, writing and copying members of objects
 * known only by address. Each access adds the member's offset to the object's address and leaves
 * the typed work to its FieldType. A plain field is handled in place, while a member with getter
 * and setter passes through a temporary field. Set, SetText and Copy share Write, which decides
 * between the two ways.
 */
#include "engine/base/Describe.h"

#include <algorithm>
#include <cctype>

namespace Engine {

namespace {
template <class List, class Test>
auto* FindIn(const List& list, Test test) {
  auto found = std::find_if(list.begin(), list.end(), test);
  return found == list.end() ? nullptr : &*found;
}
}  // namespace

// GCC writes "… [with auto Pointer = &Home::HomeView::_play; …]".
std::string MemberNameIn(std::string_view signature) {
  signature.remove_prefix(signature.find("Pointer = "));
  // GCC may list further template arguments after ";", while a lone one ends at "]". The text
  // after the last ":" is the name, so "&Home::HomeView::_play" gives "_play" and then "Play".
  signature = signature.substr(0, signature.find_first_of(";]"));
  std::string name(signature.substr(signature.rfind(':') + 1));
  if (!name.starts_with('_')) return name;
  name.erase(0, 1);
  name[0] = static_cast<char>(std::toupper(name[0]));
  return name;
}

TypeInfo::TypeInfo() = default;
TypeInfo::TypeInfo(TypeInfo&& other) noexcept = default;
TypeInfo::~TypeInfo() = default;

// The reference points into the vector and holds only until the next member is added. The kind is
// kept by address, so it has to outlive the description.
MemberInfo& TypeInfo::AddMember(std::string name, const FieldType& kind) {
  MemberInfo& member = Members.emplace_back();
  member.Alias = name;
  member.Name = std::move(name);
  member.Kind = &kind;
  return member;
}

void TypeInfo::AddMethod(std::string name, std::function<Action(void* object)> make) {
  Methods.push_back({std::move(name), std::move(make)});
}

Value MemberInfo::Get(const void* object) const {
  const void* at = static_cast<const char*>(object) + Offset;
  if (!Getter) return Kind->Get(at);
  Value value;
  Kind->WithFresh([&](void* field) {
    Getter(at, field);
    value = Kind->Get(field);
  });
  return value;
}

template <class Read>
bool MemberInfo::Write(void* object, Read read) const {
  void* at = static_cast<char*>(object) + Offset;
  if (!Setter) return read(at);
  bool isRead = false;
  Kind->WithFresh([&](void* field) {
    isRead = read(field);
    // The setter runs only after a successful read, so a bad value never reaches the object.
    if (isRead) Setter(at, field);
  });
  return isRead;
}

bool MemberInfo::Set(void* object, const Value& value) const {
  return Write(object, [&](void* field) { return Kind->Set(field, value); });
}

bool MemberInfo::SetText(void* object, std::string_view text) const {
  return Write(object, [&](void* field) { return Kind->SetText(field, text); });
}

void MemberInfo::Copy(const void* from, void* to, const CopyMap& map) const {
  const void* source = static_cast<const char*>(from) + Offset;
  const auto copyTo = [&](void* target) {
    if (!Getter) {
      Kind->Copy(source, target, map);
      return true;
    }
    // With a getter the value passes two temporaries: this one is filled by the getter, and target
    // is the one that Write hands to the setter afterwards.
    Kind->WithFresh([&](void* field) {
      Getter(source, field);
      Kind->Copy(field, target, map);
    });
    return true;
  };
  Write(to, copyTo);
}

// Works on copies and shifts them: a member at 8 in a base that lies at 16 gets offset 24. The
// base's own description stays as it is.
void TypeInfo::AddBase(const TypeInfo& base, std::ptrdiff_t offset) {
  for (MemberInfo member : base.Members) {
    member.Offset += offset;
    Members.push_back(std::move(member));
  }
  for (MethodInfo method : base.Methods) {
    method.Offset += offset;
    Methods.push_back(std::move(method));
  }
}

// The first match wins, so a base's member taken over earlier comes before one of the same name
// added later.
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
