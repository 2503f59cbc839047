#pragma once

#include <concepts>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <typeindex>
#include <vector>

#include "engine/base/Describe.h"
#include "engine/base/Files.h"
#include "engine/base/Value.h"
#include "foundation/data/TableInfo.h"

namespace Services {

// What travels on the bus and lies in the store: nothing, a JSON value, bytes, an object of a described class, or such
// a class itself. Copies share what they hold, so whoever answers a request may write into the caller's object. What
// has been stored must not be changed any more.
class Value {
 public:
  using EachObjectCallback = std::function<bool(const std::string& key, const Value& value)>;  // false ends the walk
  using EachArrayCallback = std::function<void(const Value& value)>;

  Value() = default;
  Value(std::nullptr_t) {}
  template <std::convertible_to<Engine::Value> Json>
  requires(!std::same_as<Json, std::nullptr_t>) Value(Json json)
      : Value(std::make_shared<Engine::Value>(std::move(json))) {}
  Value(Engine::Bytes bytes) : _bytes(std::make_shared<Engine::Bytes>(std::move(bytes))) {}
  template <Engine::Described T>
  Value(std::shared_ptr<T> object)
      : _object(std::move(object)), _table(_object ? &Foundation::TableInfo::Of<T>() : nullptr) {}
  template <Engine::Described T>
  static Value Class() {
    Value value;
    value._table = &Foundation::TableInfo::Of<T>();
    return value;
  }

  // The first value of the text. Malformed text is reported and gives null. Members that are null are left out,
  // elements are not.
  static Value FromJson(std::string_view json);
  std::string ToJson() const;
  Engine::Value Plain() const;  // a copy as JSON has it: an object becomes its members, bytes become Base64 text

  bool IsNull() const { return !_json && !_bytes && !_table; }
  Engine::Value* Json() const { return _json.get(); }  // null when it is none, like the next three
  const Engine::Bytes* Bytes() const { return _bytes.get(); }
  void* Object() const { return _object.get(); }
  const Foundation::TableInfo* Table() const { return _table; }  // of the object, or the class itself
  template <Engine::Described T>
  std::shared_ptr<T> As() const {
    return _table == &Foundation::TableInfo::Of<T>() ? std::static_pointer_cast<T>(_object) : nullptr;
  }

  // The member of a dictionary or an object by its JSON name, the element of a list by its place ("0"); null when there
  // is none. A path leads through several.
  Value Get(const std::string& key) const;
  Value Get(const std::vector<std::string>& keys) const;
  void EachObject(const EachObjectCallback& visit) const;
  void EachArray(const EachArrayCallback& visit) const;  // of lists, bytes and the letters of texts
  int ArrayLength() const;
  // Itself when it is a dictionary; anything else gives a new one of its members, null gives null.
  Value GetDictionary() const;

  // The value as a number, truth or text. Texts are read; one that is no number, or neither true nor false, throws.
  int32_t IntValue() const;  // the low 32 bits of a larger number
  uint32_t UintValue() const;
  int64_t LongValue() const;
  uint64_t UlongValue() const;
  float FloatValue() const;
  double DoubleValue() const;
  bool BooleanValue() const;  // true for everything that is no text, no number and not null
  std::string StringValue() const;

  // The value as the type has it: by the conversions above, lists element by element; null when there is no way.
  Engine::Value GetValue(std::type_index type) const;
  template <class T>
  T GetValue() const;

  // The object itself when it is a T; a new one when this is a dictionary of its members; else null.
  template <Engine::Described T>
  std::shared_ptr<T> GetObject() const;

  // The key under which a member is looked up: its JSON name, or its own with a small first letter.
  static std::string GetMemberKey(const Engine::MemberInfo& member);

 private:
  explicit Value(std::shared_ptr<Engine::Value> json);
  void ReadMember(const Engine::MemberInfo& member, void* object) const;
  template <class Number>
  Number Parsed(std::optional<Number> number) const;

  std::shared_ptr<Engine::Value> _json;
  std::shared_ptr<Engine::Bytes> _bytes;
  std::shared_ptr<void> _object;
  const Foundation::TableInfo* _table = nullptr;
};

template <class T>
T Value::GetValue() const {
  T read{};
  const Engine::Value value = GetValue(typeid(T));
  if (!Engine::ValueTraits<T>::FromValue(value, read) && value.IsList()) {
    throw std::invalid_argument("an element of the list has another type");
  }
  return read;
}

template <Engine::Described T>
std::shared_ptr<T> Value::GetObject() const {
  if (_table) return As<T>();
  if (!_json || !_json->IsObject()) return nullptr;
  auto object = std::make_shared<T>();
  for (const Engine::MemberInfo& member : Engine::TypeOf<T>().Members) ReadMember(member, object.get());
  return object;
}

}  // namespace Services
