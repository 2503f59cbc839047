/*
 * Implements a variant whose readers do not throw on a wrong kind: they answer a fallback or a
 * shared empty object. The other readers build on AsLong, AsList and AsObject, so range and kind
 * checks sit in few places.
 */
#include "engine/base/Value.h"

#include <cmath>
#include <limits>

#include "engine/base/Invariant.h"
#include "engine/base/Json.h"

namespace Engine {

namespace {
// Readers that return references need something that outlives the call when there is nothing to
// refer to.
const Value NullValue;
const std::string NoText;
const Value::List NoList;
const Value::Object NoObject;
}  // namespace

// A float keeps its own short decimal form (0.1f is 0.1, not 0.10000000149).
Value::Value(float value) : _data(static_cast<double>(value)) {
  // Infinity and NaN skip the way through text and keep the plain conversion.
  if (std::isfinite(value)) _data = Invariant::ToDouble(Invariant::ToText(value)).value_or(value);
}

template class OrderedMap<std::string, Value>;

Value::Value(const Value& other) = default;
Value::Value(Value&& other) noexcept = default;
Value& Value::operator=(const Value& other) = default;
Value& Value::operator=(Value&& other) noexcept = default;
Value::~Value() = default;

Value::Value(List value) : _data(std::move(value)) {}
Value::Value(Object value) : _data(std::move(value)) {}

bool Value::AsBool(bool otherwise) const {
  const bool* value = std::get_if<bool>(&_data);
  return value ? *value : otherwise;
}

int64_t Value::AsLong(int64_t otherwise) const {
  switch (GetKind()) {
    case Kind::Int32: return std::get<int32_t>(_data);
    case Kind::Int64: return std::get<int64_t>(_data);
    case Kind::Real: {
      const double real = std::get<double>(_data);
      // 2^63 itself is the first double that no longer fits.
      return real >= -9223372036854775808.0 && real < 9223372036854775808.0 ? static_cast<int64_t>(real) : otherwise;
    }
    default: return otherwise;
  }
}

int32_t Value::AsInt(int32_t otherwise) const {
  if (!IsNumber()) return otherwise;
  // The fallback is chosen so that it cannot fit 32 bits: a real of 1e30 comes back as the largest
  // int64_t and ends as `otherwise`, not as a number.
  const int64_t wide = AsLong(std::numeric_limits<int64_t>::max());
  const bool fits = wide >= std::numeric_limits<int32_t>::min() && wide <= std::numeric_limits<int32_t>::max();
  return fits ? static_cast<int32_t>(wide) : otherwise;
}

double Value::AsReal(double otherwise) const {
  // Integers beyond 2^53 may lose their last digits as a double.
  if (GetKind() == Kind::Real) return std::get<double>(_data);
  return IsInteger() ? static_cast<double>(AsLong()) : otherwise;
}

const std::string& Value::AsText() const { return IsText() ? std::get<std::string>(_data) : NoText; }
std::string Value::AsText(std::string_view otherwise) const { return IsText() ? AsText() : std::string(otherwise); }
const Value::List& Value::AsList() const { return IsList() ? std::get<List>(_data) : NoList; }
const Value::Object& Value::AsObject() const { return IsObject() ? std::get<Object>(_data) : NoObject; }

Value::List& Value::MakeList() {
  if (!IsList()) _data = List();
  return std::get<List>(_data);
}

Value::Object& Value::MakeObject() {
  if (!IsObject()) _data = Object();
  return std::get<Object>(_data);
}

// A missing member answers null, which can be indexed again, so a chain such as v["a"]["b"] needs
// no checks between. The reference holds only while this value stays unchanged.
const Value& Value::operator[](std::string_view key) const {
  const Value* member = AsObject().Find(key);
  return member ? *member : NullValue;
}

// A negative int index arrives here as a huge size_t and gives null.
const Value& Value::operator[](size_t index) const { return index < AsList().size() ? AsList()[index] : NullValue; }

std::string Value::ToText() const {
  switch (GetKind()) {
    case Kind::Null: return {};
    case Kind::Bool: return AsBool() ? "true" : "false";
    case Kind::Int32:
    case Kind::Int64: return std::to_string(AsLong());
    case Kind::Real: return Invariant::ToText(AsReal());
    case Kind::Text: return AsText();
    default: return Json::Write(*this);
  }
}

bool operator==(const Value& a, const Value& b) {
  // An Int32 of 5 equals an Int64 of 5. An integer never equals a real, though: 1 and 1.0 are
  // different alternatives of the variant.
  if (a.IsInteger() && b.IsInteger()) return a.AsLong() == b.AsLong();
  return a._data == b._data;
}

}  // namespace Engine
