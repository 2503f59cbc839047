#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "engine/base/OrderedMap.h"

namespace Engine {

// A dynamic value: what JSON, settings, events and described members carry. 32- and 64-bit integers stay exact
// and apart; numbers read as one another where the value allows it.
class Value {
 public:
  enum class Kind { Null, Bool, Int32, Int64, Real, Text, List, Object };
  using List = std::vector<Value>;
  using Object = OrderedMap<std::string, Value>;

  Value() = default;
  Value(const Value& other);
  Value(Value&& other) noexcept;
  Value& operator=(const Value& other);
  Value& operator=(Value&& other) noexcept;
  ~Value();
  Value(std::nullptr_t) {}
  Value(bool value) : _data(value) {}
  Value(int32_t value) : _data(value) {}
  Value(uint32_t value) : _data(static_cast<int64_t>(value)) {}
  Value(int64_t value) : _data(value) {}
  Value(long long value) : _data(static_cast<int64_t>(value)) {}
  Value(uint64_t value) : _data(static_cast<int64_t>(value)) {}
  Value(float value);
  Value(double value) : _data(value) {}
  Value(const char* value) : _data(std::string(value)) {}
  Value(std::string_view value) : _data(std::string(value)) {}
  Value(std::string value) : _data(std::move(value)) {}
  Value(List value);
  Value(Object value);

  Kind GetKind() const { return static_cast<Kind>(_data.index()); }
  bool IsNull() const { return GetKind() == Kind::Null; }
  bool IsBool() const { return GetKind() == Kind::Bool; }
  bool IsInteger() const { return GetKind() == Kind::Int32 || GetKind() == Kind::Int64; }
  bool IsNumber() const { return IsInteger() || GetKind() == Kind::Real; }
  bool IsText() const { return GetKind() == Kind::Text; }
  bool IsList() const { return GetKind() == Kind::List; }
  bool IsObject() const { return GetKind() == Kind::Object; }

  // The value, or `otherwise` when it is of another kind. Numbers and booleans are not read from texts.
  bool AsBool(bool otherwise = false) const;
  int32_t AsInt(int32_t otherwise = 0) const;
  int64_t AsLong(int64_t otherwise = 0) const;
  double AsReal(double otherwise = 0) const;
  float AsFloat(float otherwise = 0) const { return static_cast<float>(AsReal(otherwise)); }
  const std::string& AsText() const;  // empty when it is no text
  std::string AsText(std::string_view otherwise) const;
  const List& AsList() const;      // empty when it is no list
  const Object& AsObject() const;  // empty when it is no object

  // For building: turns anything else into an empty list or object first.
  List& MakeList();
  Object& MakeObject();

  // The member of an object or the element of a list; null when it is not there.
  const Value& operator[](std::string_view key) const;
  const Value& operator[](const char* key) const { return (*this)[std::string_view(key)]; }
  const Value& operator[](size_t index) const;
  const Value& operator[](int index) const { return (*this)[static_cast<size_t>(index)]; }
  bool Has(std::string_view key) const { return AsObject().Contains(key); }
  void Set(const std::string& key, Value value) { MakeObject().Set(key, std::move(value)); }
  void Append(Value value) { MakeList().push_back(std::move(value)); }
  size_t Count() const { return IsList() ? AsList().size() : AsObject().Count(); }

  // Plain text of a scalar, the same in every locale; JSON of a list or object.
  std::string ToText() const;

  // Integers of both widths compare by value.
  friend bool operator==(const Value& a, const Value& b);

 private:
  std::variant<std::monostate, bool, int32_t, int64_t, double, std::string, List, Object> _data;
};

extern template class OrderedMap<std::string, Value>;

}  // namespace Engine
