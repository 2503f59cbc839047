#pragma once

#include <any>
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

// One described member of a class: what CSV rows, JSON, SQL rows, stored forms, templates and panels read.
struct MemberInfo {
  std::string Name;
  std::string Alias;  // its other name (JSON member, column); Name when it has none
  int Number = 0;     // its number in stored forms; 0 when it has none
  bool IsKey = false;
  std::type_index Type = typeid(void);
  Value Default;  // what a fresh object holds

  std::function<Value(const void* object)> Get;
  // Both answer whether the value could be read; the member keeps its value otherwise. Empty for read-only members.
  std::function<bool(void* object, const Value&)> Set;
  std::function<bool(void* object, std::string_view)> SetText;
  // From one object to its copy. Only members of Tracked classes and members that hold references have it.
  std::function<void(const void* from, void* to, const CopyMap&)> Copy;
  // The field itself; empty for members behind a getter and a setter.
  std::function<void*(void* object)> Field;
};

// A method that buttons, end events and named actions reach by name.
struct MethodInfo {
  std::string Name;
  std::function<Action(void* object)> BindTo;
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
};

template <class T>
const TypeInfo& TypeOf();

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
    MemberInfo member;
    member.Get = [field](const void* object) {
      return ValueTraits<Field>::ToValue(static_cast<const T*>(object)->*field);
    };
    member.Set = [field](void* object, const Value& value) {
      return ValueTraits<Field>::FromValue(value, static_cast<T*>(object)->*field);
    };
    member.SetText = [field](void* object, std::string_view text) {
      return ReadText(text, static_cast<T*>(object)->*field);
    };
    member.Field = [field](void* object) -> void* { return &(static_cast<T*>(object)->*field); };
    if constexpr (std::is_base_of_v<Tracked, T> || CopyTraits<Field>::HoldsReferences) {
      member.Copy = [field](const void* from, void* to, const CopyMap& map) {
        CopyTraits<Field>::Copy(static_cast<const T*>(from)->*field, static_cast<T*>(to)->*field, map);
      };
    }
    return Add(std::move(name), typeid(Field), std::move(member));
  }

  // setter: a member function with one argument.
  template <class Getter, class Setter>
  Refine Property(std::string name, Getter getter, Setter setter) {
    using Field = std::remove_cvref_t<std::invoke_result_t<Getter, const T&>>;
    MemberInfo member;
    member.Get = [getter](const void* object) {
      return ValueTraits<Field>::ToValue(std::invoke(getter, *static_cast<const T*>(object)));
    };
    member.Set = [setter](void* object, const Value& value) {
      Field field{};
      if (!ValueTraits<Field>::FromValue(value, field)) return false;
      std::invoke(setter, *static_cast<T*>(object), std::move(field));
      return true;
    };
    member.SetText = [setter](void* object, std::string_view text) {
      Field field{};
      if (!ReadText(text, field)) return false;
      std::invoke(setter, *static_cast<T*>(object), std::move(field));
      return true;
    };
    if constexpr (std::is_base_of_v<Tracked, T>) {
      member.Copy = [getter, setter](const void* from, void* to, const CopyMap& map) {
        Field field{};
        CopyTraits<Field>::Copy(std::invoke(getter, *static_cast<const T*>(from)), field, map);
        std::invoke(setter, *static_cast<T*>(to), std::move(field));
      };
    }
    return Add(std::move(name), typeid(Field), std::move(member));
  }

  template <class Owner>
  void Method(std::string name, void (Owner::*method)()) {
    _type.Methods.push_back(
        {std::move(name), [method](void* object) -> Action { return Bind(static_cast<T*>(object), method); }});
  }

  // Takes over everything that the base class describes. Call it first.
  template <class Parent>
  void Base() {
    const TypeInfo& parent = TypeOf<Parent>();
    for (MemberInfo member : parent.Members) {
      if (auto get = member.Get) member.Get = [get](const void* o) { return get(AsParent<const Parent, const T>(o)); };
      if (auto set = member.Set) {
        member.Set = [set](void* o, const Value& value) { return set(AsParent<Parent, T>(o), value); };
      }
      if (auto set = member.SetText) {
        member.SetText = [set](void* o, std::string_view text) { return set(AsParent<Parent, T>(o), text); };
      }
      if (auto copy = member.Copy) {
        member.Copy = [copy](const void* from, void* to, const CopyMap& map) {
          copy(AsParent<const Parent, const T>(from), AsParent<Parent, T>(to), map);
        };
      }
      if (auto field = member.Field) member.Field = [field](void* o) { return field(AsParent<Parent, T>(o)); };
      _type.Members.push_back(std::move(member));
    }
    for (MethodInfo method : parent.Methods) {
      method.BindTo = [bind = method.BindTo](void* o) { return bind(AsParent<Parent, T>(o)); };
      _type.Methods.push_back(std::move(method));
    }
  }

 private:
  template <class Parent, class Child, class Pointer>
  static Parent* AsParent(Pointer* object) {
    return static_cast<Child*>(object);
  }

  Refine Add(std::string name, std::type_index type, MemberInfo member) {
    member.Alias = name;
    member.Name = std::move(name);
    member.Type = type;
    if constexpr (std::is_default_constructible_v<T> && !std::is_polymorphic_v<T>)
      member.Default = member.Get(&Fresh());
    _type.Members.push_back(std::move(member));
    return Refine(_type.Members.back());
  }

  static const T& Fresh() {
    static const T fresh{};
    return fresh;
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
    if (member && member->Set && !member->Set(&object, part)) isSound = false;
  }
  return isSound;
}

template <Described T>
struct ValueTraits<T> {
  static Value ToValue(const T& object) { return Describe(object); }
  static bool FromValue(const Value& value, T& object) { return ReadInto(value, object); }
};

}  // namespace Engine
