#pragma once

#include <bit>
#include <cstddef>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeindex>
#include <vector>

#include "engine/base/Delegate.h"
#include "engine/base/References.h"
#include "engine/base/ValueTraits.h"

namespace Engine {

// What can be done with a field of one type, given its address.
struct FieldType {
  std::type_index Type;
  Value (*Get)(const void* field);
  // Both answer whether the value could be read; the field keeps its value otherwise.
  bool (*Set)(void* field, const Value&);
  bool (*SetText)(void* field, std::string_view text);
  void (*Copy)(const void* from, void* to, const CopyMap&);
  bool HoldsReferences;
  void (*WithFresh)(const std::function<void(void* field)>& use);  // a field for values that pass by

  template <class Field>
  static const FieldType& Of();
};

// One described member of a class: what CSV rows, JSON, SQL rows, stored forms, templates and panels read.
struct MemberInfo {
  std::string Name;
  std::string Alias;  // its other name (JSON member, column); Name when it has none
  int Number = 0;     // its number in stored forms; 0 when it has none
  bool IsKey = false;
  const FieldType* Kind = nullptr;
  Value Default;  // what a fresh object holds

  // Where the field lies within the object; for members behind a getter and a setter, where their class does.
  std::ptrdiff_t Offset = 0;
  std::function<void(const void* object, void* field)> Getter;  // empty for plain fields
  std::function<void(void* object, void* field)> Setter;

  std::type_index Type() const { return Kind->Type; }
  Value Get(const void* object) const;
  // Both answer whether the value could be read; the member keeps its value otherwise.
  bool Set(void* object, const Value& value) const;
  bool SetText(void* object, std::string_view text) const;
  // From one object to its copy.
  void Copy(const void* from, void* to, const CopyMap& map) const;
  // The field itself; null for members behind a getter and a setter.
  void* Field(void* object) const { return Getter ? nullptr : static_cast<char*>(object) + Offset; }

 private:
  template <class Read>
  bool Write(void* object, Read read) const;
};

// A method that buttons, end events and named actions reach by name.
struct MethodInfo {
  std::string Name;
  std::function<Action(void* object)> Make;
  std::ptrdiff_t Offset = 0;  // where its class lies within the object

  Action BindTo(void* object) const { return Make(static_cast<char*>(object) + Offset); }
};

// The description of a class: its members in the order in which they were declared, its base's first.
class TypeInfo {
 public:
  std::string Name;
  std::vector<MemberInfo> Members;
  std::vector<MethodInfo> Methods;

  const MemberInfo* FindMember(std::string_view nameOrAlias) const;
  const MemberInfo* FindMember(int number) const;
  const MemberInfo* KeyMember() const;
  const MethodInfo* FindMethod(std::string_view name) const;

  TypeInfo();
  TypeInfo(TypeInfo&& other) noexcept;
  ~TypeInfo();

  MemberInfo& AddMember(std::string name, const FieldType& kind);
  void AddMethod(std::string name, std::function<Action(void* object)> make);
  // Takes over what a base describes that lies at `offset` within the class.
  void AddBase(const TypeInfo& base, std::ptrdiff_t offset);
};

template <class T>
const TypeInfo& TypeOf();

template <class T>
const FieldType& FieldType::Of() {
  static const FieldType type{
      .Type = typeid(T),
      .Get = [](const void* field) { return ValueTraits<T>::ToValue(*static_cast<const T*>(field)); },
      .Set = [](void* field, const Value& value) { return ValueTraits<T>::FromValue(value, *static_cast<T*>(field)); },
      .SetText = [](void* field, std::string_view text) { return ReadText(text, *static_cast<T*>(field)); },
      .Copy = [](const void* from, void* to,
                 const CopyMap& map) { CopyTraits<T>::Copy(*static_cast<const T*>(from), *static_cast<T*>(to), map); },
      .HoldsReferences = CopyTraits<T>::HoldsReferences,
      .WithFresh =
          [](const std::function<void(void*)>& use) {
            T fresh{};
            use(&fresh);
          },
  };
  return type;
}

// What the compiler calls a function whose template argument is the pointer to a member ends in that member's name.
std::string MemberNameIn(std::string_view signature);
template <auto Pointer>
std::string MemberName() {
  return MemberNameIn(__PRETTY_FUNCTION__);
}

// Handed to `static void Describe(TypeBuilder<T>&)` of a class.
template <class T>
class TypeBuilder {
 public:
  explicit TypeBuilder(TypeInfo& type) : _type(type) {}

  // Refines the member that was described last: type.Member("Id", &T::Id).Alias("id").Number(1).Key()
  class Refine {
   public:
    explicit Refine(MemberInfo& member) : _member(member) {}
    Refine& Alias(std::string alias) {
      _member.Alias = std::move(alias);
      return *this;
    }
    Refine& Number(int number) {
      _member.Number = number;
      return *this;
    }
    Refine& Key() {
      _member.IsKey = true;
      return *this;
    }

   private:
    MemberInfo& _member;
  };

  template <class Owner, class Field>
  requires(!std::is_function_v<Field>) Refine Member(std::string name, Field Owner::*field) {
    Field T::*own = field;  // the compilers keep it as the field's offset
    MemberInfo& member = Add(std::move(name), FieldType::Of<Field>());
    member.Offset = std::bit_cast<std::ptrdiff_t>(own);
    return Refined(member);
  }

  // Members and methods by their own names: `play` is "play", `_play` is "Play". Not for what players' files or servers
  // hold, since a new name in the code would be a new one there.
  //   type.Members<&HomeView::play, &HomeView::_title, &HomeView::OnPlayClicked>();
  template <auto... Pointers>
  void Members() {
    (AddOwn(MemberName<Pointers>(), Pointers), ...);
  }

  // setter: a member function with one argument.
  template <class Getter, class Setter>
  Refine Property(std::string name, Getter getter, Setter setter) {
    using Field = std::remove_cvref_t<std::invoke_result_t<Getter, const T&>>;
    MemberInfo& member = Add(std::move(name), FieldType::Of<Field>());
    member.Getter = [getter](const void* object, void* field) {
      *static_cast<Field*>(field) = std::invoke(getter, *static_cast<const T*>(object));
    };
    member.Setter = [setter](void* object, void* field) {
      std::invoke(setter, *static_cast<T*>(object), std::move(*static_cast<Field*>(field)));
    };
    return Refined(member);
  }

  template <class Owner>
  void Method(std::string name, void (Owner::*method)()) {
    _type.AddMethod(std::move(name),
                    [method](void* object) -> Action { return Bind(static_cast<T*>(object), method); });
  }

  // Takes over everything that the base class describes. Call it first.
  template <class Parent>
  void Base() {
    char* anywhere = reinterpret_cast<char*>(alignof(std::max_align_t) << 16);  // nothing is read there
    const Parent* parent = reinterpret_cast<T*>(anywhere);
    _type.AddBase(TypeOf<Parent>(), reinterpret_cast<const char*>(parent) - anywhere);
  }

 private:
  template <class Pointer>
  void AddOwn(std::string name, Pointer pointer) {
    if constexpr (std::is_member_function_pointer_v<Pointer>) {
      Method(std::move(name), pointer);
    } else {
      Member(std::move(name), pointer);
    }
  }

  MemberInfo& Add(std::string name, const FieldType& kind) { return _type.AddMember(std::move(name), kind); }

  Refine Refined(MemberInfo& member) {
    if constexpr (std::is_default_constructible_v<T> && !std::is_polymorphic_v<T>) {
      static const T fresh{};
      member.Default = member.Get(&fresh);
    }
    return Refine(member);
  }

  TypeInfo& _type;
};

// The description of T, made at first use.
template <class T>
const TypeInfo& TypeOf() {
  static const TypeInfo type = [] {
    TypeInfo made;
    TypeBuilder<T> builder(made);
    T::Describe(builder);
    return made;
  }();
  return type;
}

// Whole described objects. Unknown members are skipped; a member of the wrong kind makes the answer false.
template <class T>
Value Describe(const T& object) {
  Value::Object members;
  for (const MemberInfo& member : TypeOf<T>().Members) members.Set(member.Alias, member.Get(&object));
  return members;
}

template <class T>
bool ReadInto(const Value& value, T& object) {
  bool isSound = value.IsObject();
  for (const auto& [key, part] : value.AsObject()) {
    const MemberInfo* member = TypeOf<T>().FindMember(key);
    if (member && !member->Set(&object, part)) isSound = false;
  }
  return isSound;
}

template <Described T>
struct ValueTraits<T> {
  static Value ToValue(const T& object) { return Describe(object); }
  static bool FromValue(const Value& value, T& object) { return ReadInto(value, object); }
};

}  // namespace Engine
