/*
 * Converts typed members to and from Value, choosing the conversion by type at compile time.
 * Containers and optionals hand their elements to the traits of the element type, so nested types
 * work as soon as the innermost has traits. FromValue answers whether the value fitted and leaves
 * `out` as it was when it did not, so a default set beforehand survives. ReadText does the same
 * for plain text and passes parsed integers on to the traits for their range check.
 */
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Invariant.h"
#include "engine/base/Value.h"
#include "engine/base/Vec2.h"

namespace Engine {

template <class T>
class TypeBuilder;

// Holds for types with a static Describe that takes their builder. A reference is enough here, so
// TypeBuilder need only be declared.
template <class T>
concept Described = requires(TypeBuilder<T>& builder) {
  T::Describe(builder);
};

// The names of an enumeration's values, {{"Red", Colour::Red}}, answered by a function beside it:
// `const EnumNames<Colour>& NamesOf(Colour)`.
template <class Enum>
using EnumNames = OrderedMap<std::string, Enum>;

// NamesOf is found through the enumeration's own namespace, so it must be declared there. Its
// argument only selects the overload.
template <class T>
concept NamedEnum = std::is_enum_v<T> && requires(T value) {
  NamesOf(value);
};

// How a type of member reads from and writes to a Value. Specialise it for further types.
template <class T>
struct ValueTraits;

template <>
struct ValueTraits<Value> {
  static Value ToValue(const Value& value) { return value; }
  static bool FromValue(const Value& value, Value& out) {
    out = value;
    return true;
  }
};

template <>
struct ValueTraits<bool> {
  static Value ToValue(bool value) { return value; }
  static bool FromValue(const Value& value, bool& out) {
    // Any integer but 0 is true. Reals and texts are refused.
    if (value.IsInteger()) {
      out = value.AsLong() != 0;
      return true;
    }
    out = value.AsBool(out);
    return value.IsBool();
  }
};

template <std::integral T>
struct ValueTraits<T> {
  static Value ToValue(T value) {
    // Small integers and int32_t become Int32, the rest Int64: a uint32_t of 3000000000 would not
    // fit 32 signed bits.
    if constexpr (sizeof(T) < 4 || std::is_same_v<T, int32_t>) return static_cast<int32_t>(value);
    return static_cast<int64_t>(value);
  }
  static bool FromValue(const Value& value, T& out) {
    const int64_t wide = value.AsLong();
    // The way there and back shows whether T can hold the number: 300 as uint8_t becomes 44, which
    // differs, so it is refused. A real has lost its fraction by then: 2.7 reads as 2.
    if (!value.IsNumber() || static_cast<int64_t>(static_cast<T>(wide)) != wide) return false;
    out = static_cast<T>(wide);
    return true;
  }
};

template <std::floating_point T>
struct ValueTraits<T> {
  // A float goes through Value's own constructor, so 0.1f is written as 0.1.
  static Value ToValue(T value) { return value; }
  static bool FromValue(const Value& value, T& out) {
    if (!value.IsNumber()) return false;
    out = static_cast<T>(value.AsReal());
    return true;
  }
};

template <>
struct ValueTraits<std::string> {
  static Value ToValue(const std::string& value) { return value; }
  static bool FromValue(const Value& value, std::string& out) {
    // Numbers are not turned into texts.
    if (!value.IsText()) return false;
    out = value.AsText();
    return true;
  }
};

// By name where the enumeration has names, by number always.
template <class T>
requires std::is_enum_v<T>
struct ValueTraits<T> {
  static Value ToValue(T value) {
    if constexpr (NamedEnum<T>) {
      // Where two names share one value, the first is written, while both can be read. A value
      // without a name is written as its number.
      for (const auto& [name, named] : NamesOf(value)) {
        if (named == value) return name;
      }
    }
    return static_cast<int32_t>(value);
  }
  static bool FromValue(const Value& value, T& out) {
    if constexpr (NamedEnum<T>) {
      // `out` only tells NamesOf which enumeration is meant; its value plays no part.
      if (const T* named = NamesOf(out).Find(value.AsText())) {
        out = *named;
        return true;
      }
    }
    // An unknown name ends here as a failure. A number is taken without a look at the names, so it
    // may stand for none of them.
    if (!value.IsInteger()) return false;
    out = static_cast<T>(value.AsInt());
    return true;
  }
};

// [x, y]; one number stands for both.
template <>
struct ValueTraits<Vec2> {
  static Value ToValue(Vec2 value) { return Value::List{value.X, value.Y}; }
  static bool FromValue(const Value& value, Vec2& out) {
    if (value.IsNumber()) {
      out = {value.AsFloat(), value.AsFloat()};
      return true;
    }
    // An object with two members passes the count, but its elements by index are null, so it is
    // refused.
    if (value.Count() != 2 || !value[0].IsNumber() || !value[1].IsNumber()) return false;
    out = {value[0].AsFloat(), value[1].AsFloat()};
    return true;
  }
};

template <>
struct ValueTraits<Color> {
  static Value ToValue(const Color& value) { return value.ToHex(); }
  static bool FromValue(const Value& value, Color& out) {
    const auto color = Color::FromHex(value.AsText());
    // A text that is no colour leaves the old one in place.
    out = color.value_or(out);
    return color.has_value();
  }
};

template <class T>
struct ValueTraits<std::vector<T>> {
  static Value ToValue(const std::vector<T>& values) {
    Value::List list;
    for (const auto& value : values) list.push_back(ValueTraits<T>::ToValue(value));
    return list;
  }
  static bool FromValue(const Value& value, std::vector<T>& out) {
    if (!value.IsList()) return false;
    // Filled aside, so that one bad element leaves `out` whole: [1, "x"] read as integers fails
    // and changes nothing.
    std::vector<T> read;
    for (const Value& element : value.AsList()) {
      T item{};
      if (!ValueTraits<T>::FromValue(element, item)) return false;
      read.push_back(std::move(item));
    }
    out = std::move(read);
    return true;
  }
};

template <class T>
struct ValueTraits<OrderedMap<std::string, T>> {
  static Value ToValue(const OrderedMap<std::string, T>& map) {
    Value::Object object;
    for (const auto& [key, value] : map) object.Set(key, ValueTraits<T>::ToValue(value));
    return object;
  }
  static bool FromValue(const Value& value, OrderedMap<std::string, T>& out) {
    if (!value.IsObject()) return false;
    // The map read replaces the old one entirely; keys that are only in the old one are gone.
    OrderedMap<std::string, T> read;
    for (const auto& [key, member] : value.AsObject()) {
      if (!ValueTraits<T>::FromValue(member, read[key])) return false;
    }
    out = std::move(read);
    return true;
  }
};

template <class T>
struct ValueTraits<std::optional<T>> {
  static Value ToValue(const std::optional<T>& value) { return value ? ValueTraits<T>::ToValue(*value) : Value(); }
  static bool FromValue(const Value& value, std::optional<T>& out) {
    // Null is a valid value here and clears the optional, whereas a value of the wrong kind fails
    // and keeps what was there.
    if (value.IsNull()) {
      out.reset();
      return true;
    }
    T read{};
    if (!ValueTraits<T>::FromValue(value, read)) return false;
    out = std::move(read);
    return true;
  }
};

// A cell of a table: numbers, booleans ("true"/"1"), enumerations by name in any case, texts as they stand;
// nothing else. Answers whether it could be read.
template <class T>
bool ReadText(std::string_view text, T& out) {
  // Every text is accepted. An empty cell sets an optional to an empty text, not to nothing.
  if constexpr (std::is_same_v<T, std::string> || std::is_same_v<T, std::optional<std::string>>) {
    out = std::string(text);
    return true;
  } else if constexpr (std::is_same_v<T, bool>) {
    const bool isTrue = text == "1" || Invariant::EqualsIgnoringCase(text, "true");
    // Anything but the four known spellings fails: "yes" is not read as true.
    if (!isTrue && text != "0" && !Invariant::EqualsIgnoringCase(text, "false")) return false;
    out = isTrue;
    return true;
  } else if constexpr (std::is_integral_v<T>) {
    const auto number = Invariant::ToLong(text);
    // The traits refuse what T cannot hold, so "300" fails for a uint8_t.
    return number && ValueTraits<T>::FromValue(*number, out);
  } else if constexpr (std::is_same_v<T, float>) {
    const auto number = Invariant::ToFloat(text);
    out = number.value_or(out);
    return number.has_value();
  } else if constexpr (std::is_floating_point_v<T>) {
    const auto number = Invariant::ToDouble(text);
    out = number.value_or(out);
    return number.has_value();
  } else if constexpr (std::is_enum_v<T>) {
    if constexpr (NamedEnum<T>) {
      for (const auto& [name, named] : NamesOf(out)) {
        // The first name that matches wins, should two differ only in case.
        if (!Invariant::EqualsIgnoringCase(name, text)) continue;
        out = named;
        return true;
      }
    }
    // Text that matches no name may still be a number.
    const auto number = Invariant::ToInt(text);
    return number && ValueTraits<T>::FromValue(*number, out);
  } else {
    // Other types compile but always fail, so callers can use this for a member of any type.
    return false;
  }
}

}  // namespace Engine
