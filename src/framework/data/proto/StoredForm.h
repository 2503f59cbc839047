/*
 * Maps C++ values to numbered protocol-buffers fields and back. A record's StoredForm runs once
 * with a FieldWriter to emit its fields, but once for each field of the message with a
 * FieldReader, which fills just the member whose number matches. Both reach the StoredTraits of
 * the member's type through PutField and TakeField, and these recurse for records, lists, maps,
 * optionals and pointers. Members without a field in the message keep their value, and unknown
 * numbers are skipped.
 */
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/base/OrderedMap.h"
#include "framework/data/proto/ProtoReader.h"
#include "framework/data/proto/ProtoWriter.h"

namespace Framework {

// Declared ahead because the StoredRecord concept names both.
class FieldWriter;
class FieldReader;

// A record that lists its numbered fields once, for writing and for reading:
//   template <class Form> void StoredForm(Form& form) { form(1, ProductId); form(2, Price); }
template <class T>
concept StoredRecord = requires(T& record, FieldWriter& writer, FieldReader& reader) {
  record.StoredForm(writer);
  record.StoredForm(reader);
};

// Writes a value as field `number`. Lists give one field for each element, maps one for each entry (key 1, value 2);
// empty optionals and pointers give none.
template <class T>
void PutField(ProtoWriter& out, int number, const T& value);

// Takes the field at which `field` stands. Elements and entries are added to what the value holds.
template <class T>
void TakeField(const ProtoReader& field, T& value);

template <StoredRecord T>
void PutRecord(ProtoWriter& out, const T& record);
template <StoredRecord T>
void TakeRecord(std::string_view message, T& record);

class FieldWriter {
 public:
  explicit FieldWriter(ProtoWriter& out) : _out(out) {}

  template <class T>
  void operator()(int number, const T& value) {
    PutField(_out, number, value);
  }
  // Left out while it has its default.
  template <class T>
  void Optional(int number, const T& value, const std::type_identity_t<T>& byDefault = T{}) {
    // Reading does not restore byDefault, so it has to equal what the member holds before reading;
    // otherwise an omitted value comes back different.
    if (!(value == byDefault)) PutField(_out, number, value);
  }

 private:
  ProtoWriter& _out;
};

class FieldReader {
 public:
  explicit FieldReader(const ProtoReader& field) : _field(field) {}

  template <class T>
  void operator()(int number, T& value) {
    // Compares one listed number with the current field, so a number must not be listed twice in a
    // record: both members would take the same field.
    if (number == _field.Number()) TakeField(_field, value);
  }
  // Accepts the default only so that the same StoredForm compiles for both forms; the value is not
  // used.
  template <class T>
  void Optional(int number, T& value, const std::type_identity_t<T>& = T{}) {
    (*this)(number, value);
  }

 private:
  const ProtoReader& _field;
};

// Left undefined for other types, so storing a member of an unsupported type fails to compile. A
// new type needs a specialization that is visible where it is stored.
template <class T>
struct StoredTraits;

template <class T>
requires std::is_integral_v<T> || std::is_enum_v<T>
struct StoredTraits<T> {
  static void Put(ProtoWriter& out, int number, T value) { out.Integer(number, static_cast<int64_t>(value)); }
  // Narrows to T without a range check: 300 read into a uint8_t gives 44. Enumerations may
  // likewise receive values they do not name.
  static void Take(const ProtoReader& field, T& value) { value = static_cast<T>(field.Integer()); }
};

template <>
struct StoredTraits<float> {
  static void Put(ProtoWriter& out, int number, float value) { out.Float(number, value); }
  static void Take(const ProtoReader& field, float& value) { value = field.Float(); }
};

template <>
struct StoredTraits<double> {
  static void Put(ProtoWriter& out, int number, double value) { out.Double(number, value); }
  static void Take(const ProtoReader& field, double& value) { value = field.Double(); }
};

template <>
struct StoredTraits<std::string> {
  static void Put(ProtoWriter& out, int number, const std::string& value) { out.Text(number, value); }
  // Copies the text, so the record does not depend on the message's bytes afterwards.
  static void Take(const ProtoReader& field, std::string& value) { value = field.Text(); }
};

template <StoredRecord T>
struct StoredTraits<T> {
  static void Put(ProtoWriter& out, int number, const T& value) {
    out.Message(number, [&](ProtoWriter& inner) { PutRecord(inner, value); });
  }
  // Reads into the existing record, so a field that occurs twice is merged: later single values
  // replace earlier ones, while list elements add up.
  static void Take(const ProtoReader& field, T& value) { TakeRecord(field.Text(), value); }
};

template <class T>
struct StoredTraits<std::optional<T>> {
  static void Put(ProtoWriter& out, int number, const std::optional<T>& value) {
    // A present zero is still written, which keeps it distinct from an empty optional.
    if (value) PutField(out, number, *value);
  }
  static void Take(const ProtoReader& field, std::optional<T>& value) {
    if (!value) value.emplace();
    TakeField(field, *value);
  }
};

template <class T>
struct StoredTraits<std::shared_ptr<T>> {
  static void Put(ProtoWriter& out, int number, const std::shared_ptr<T>& value) {
    // Writes the pointed-to value, not its identity: two pointers to one object are read back as
    // two objects.
    if (value) PutField(out, number, *value);
  }
  static void Take(const ProtoReader& field, std::shared_ptr<T>& value) {
    // An object that is already there is filled in place, so its other holders see the change.
    if (!value) value = std::make_shared<T>();
    TakeField(field, *value);
  }
};

template <class T>
struct StoredTraits<std::vector<T>> {
  static void Put(ProtoWriter& out, int number, const std::vector<T>& values) {
    // The list {5, 7} under number 3 becomes two fields numbered 3. An empty list writes nothing
    // and cannot be told from an absent one.
    for (const T& value : values) PutField(out, number, value);
  }
  static void Take(const ProtoReader& field, std::vector<T>& values) {
    // Each call adds one element, built from a fresh value so that nothing carries over from the
    // previous one.
    T value{};
    TakeField(field, value);
    values.push_back(std::move(value));
  }
};

template <class Key, class Mapped>
struct StoredTraits<Engine::OrderedMap<Key, Mapped>> {
  static void Put(ProtoWriter& out, int number, const Engine::OrderedMap<Key, Mapped>& map) {
    for (const auto& [key, mapped] : map) {
      out.Message(number, [&](ProtoWriter& entry) {
        PutField(entry, 1, key);
        PutField(entry, 2, mapped);
      });
    }
  }
  static void Take(const ProtoReader& field, Engine::OrderedMap<Key, Mapped>& map) {
    // An entry without field 1 or 2 keeps the default for that part. This is needed for a mapped
    // empty list, which writes no field 2.
    Key key{};
    Mapped mapped{};
    for (ProtoReader entry(field.Text()); entry.Next();) {
      if (entry.Number() == 1) TakeField(entry, key);
      if (entry.Number() == 2) TakeField(entry, mapped);
    }
    map.Set(key, std::move(mapped));
  }
};

// Declared before the traits and defined after them so that they can call each other: a list of
// records passes through here once for each element and then reaches the record's traits.
template <class T>
void PutField(ProtoWriter& out, int number, const T& value) {
  StoredTraits<T>::Put(out, number, value);
}

template <class T>
void TakeField(const ProtoReader& field, T& value) {
  StoredTraits<T>::Take(field, value);
}

template <StoredRecord T>
void PutRecord(ProtoWriter& out, const T& record) {
  FieldWriter writer(out);
  const_cast<T&>(record).StoredForm(writer);  // the writer only reads
}

template <StoredRecord T>
void TakeRecord(std::string_view message, T& record) {
  // Fields are taken in the order of the message, not of StoredForm, which therefore should do
  // nothing but list fields.
  for (ProtoReader field(message); field.Next();) {
    FieldReader reader(field);
    record.StoredForm(reader);
  }
}

// Whole messages.
template <StoredRecord T>
std::string ToProto(const T& record) {
  ProtoWriter out;
  PutRecord(out, record);
  return out.Bytes();
}

template <StoredRecord T>
T FromProto(std::string_view message) {
  // Starts from a default record, so an empty message gives T{}; damaged bytes or a field of the
  // wrong kind let ProtoError through.
  T record{};
  TakeRecord(message, record);
  return record;
}

}  // namespace Framework
