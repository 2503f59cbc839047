#pragma once

#include <concepts>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>

#include "framework/data/attributes/AttrLeaf.h"
#include "framework/data/attributes/AttrRange.h"
#include "framework/data/proto/StoredForm.h"

namespace Framework {

template <class T>
class Leaf;

// What a leaf's declaration may add: Leaf<int32_t> Count{this, "count", 3, {.Default = 1, .Range = AttrRange(1)}}.
template <class T>
struct LeafRules {
  T Default{};
  std::optional<AttrRange> Range{};
  int ResetPeriod = 0;                  // days
  void (*OnReset)(Leaf<T>&) = nullptr;  // what a periodic reset does instead of setting the default
};

template <class T>
concept ScalarAttr = std::is_arithmetic_v<T> || std::is_enum_v<T> || std::same_as<T, std::string> ||
    std::same_as<T, std::optional<std::string>>;

// Common to both kinds of leaves.
template <class T>
class RuledLeaf : public AttrLeaf {
 public:
  RuledLeaf(AttrNode* owner, std::string name, int number, LeafRules<T> rules)
      : AttrLeaf(owner, std::move(name), number), _rules(std::move(rules)) {}

  int ResetPeriod() const override { return _rules.ResetPeriod; }

 protected:
  LeafRules<T> _rules;
};

// A number, boolean, enumeration or text of the player's tree. Reading it is reading a T; every assignment is
// range-checked, then told to the store, then made.
template <ScalarAttr T>
class Leaf<T> : public RuledLeaf<T> {
 public:
  Leaf(AttrNode* owner, std::string name, int number, LeafRules<T> rules = {})
      : RuledLeaf<T>(owner, std::move(name), number, std::move(rules)), _value(this->_rules.Default) {}

  const T& Get() const { return _value; }
  operator const T&() const { return _value; }

  void Set(T value) {
    if constexpr (std::is_arithmetic_v<T>) {
      if (this->_rules.Range) this->_rules.Range->Check(this->Name(), static_cast<double>(value));
    }
    this->RecordChange(Pack(_value), Pack(value));
    _value = std::move(value);
  }
  Leaf& operator=(T value) {
    Set(std::move(value));
    return *this;
  }
  Leaf& operator=(const Leaf& other) { return *this = other.Get(); }

  // Sums that leave the range of T fail the range check, or wrap around where there is none.
  Leaf& operator+=(T amount) requires std::integral<T> {
    const int64_t sum = static_cast<int64_t>(_value) + amount;
    if (this->_rules.Range) this->_rules.Range->Check(this->Name(), static_cast<double>(sum));
    return *this = static_cast<T>(sum);
  }
  Leaf& operator-=(T amount) requires std::integral<T> {
    const int64_t difference = static_cast<int64_t>(_value) - amount;
    if (this->_rules.Range) this->_rules.Range->Check(this->Name(), static_cast<double>(difference));
    return *this = static_cast<T>(difference);
  }
  Leaf& operator+=(T amount) requires std::floating_point<T> { return *this = _value + amount; }

  void Assign(const AttrValue& value) override {
    const bool isOne = std::floating_point<T> ? value.IsNumber() : Pack(Unpack(value)) == value;
    if (!isOne) throw std::invalid_argument(this->Name() + " cannot be " + value.ToText());
    Set(Unpack(value));
  }
  void Restore(const AttrValue& value) override { _value = Unpack(value); }

  void Reset() override {
    if (this->_rules.OnReset) return this->_rules.OnReset(*this);
    Set(this->_rules.Default);
  }

  void Put(ProtoWriter& out) const override { PutField(out, this->Number(), _value); }
  void Take(const ProtoReader& field) override { TakeField(field, _value); }

 private:
  static AttrValue Pack(const T& value) {
    if constexpr (std::is_enum_v<T>) {
      return static_cast<int32_t>(value);
    } else if constexpr (std::same_as<T, std::optional<std::string>>) {
      return value ? AttrValue(*value) : AttrValue();
    } else {
      return value;
    }
  }
  static T Unpack(const AttrValue& value) {
    if constexpr (std::same_as<T, bool>) {
      return value.AsBool();
    } else if constexpr (std::is_enum_v<T>) {
      return static_cast<T>(value.AsInt());
    } else if constexpr (std::integral<T>) {
      return static_cast<T>(value.AsLong());
    } else if constexpr (std::floating_point<T>) {
      return static_cast<T>(value.AsReal());
    } else if constexpr (std::same_as<T, std::string>) {
      return value.AsText();
    } else {
      return value.IsNull() ? T() : T(value.AsText());
    }
  }

  T _value;
};

// A list or map of the player's tree. When an action fails, all that it did to the collection is undone. Observers
// hear only of the replacement of the whole collection.
template <class T>
class Leaf : public RuledLeaf<T> {
 public:
  Leaf(AttrNode* owner, std::string name, int number, LeafRules<T> rules = {})
      : RuledLeaf<T>(owner, std::move(name), number, std::move(rules)),
        _value(std::make_shared<T>(this->_rules.Default)) {}

  const T& Get() const { return *_value; }
  const T& operator*() const { return *_value; }
  const T* operator->() const { return _value.get(); }

  // For the running action only: to undo it, the entries may be made anew.
  T& Edit() {
    this->KeepEntries();
    return *_value;
  }

  void Set(T value) {
    auto next = std::make_shared<T>(std::move(value));
    this->RecordChange(AttrValue(std::shared_ptr<void>(_value)), AttrValue(std::shared_ptr<void>(next)));
    _value = std::move(next);
  }
  Leaf& operator=(T value) {
    Set(std::move(value));
    return *this;
  }

  void Assign(const AttrValue&) override { throw std::invalid_argument(this->Name() + " is a collection"); }
  void Restore(const AttrValue& value) override { _value = std::static_pointer_cast<T>(value.Collection()); }

  void RestoreEntries(std::string_view stored) override {
    T entries{};
    for (ProtoReader field(stored); field.Next();) TakeField(field, entries);
    *_value = std::move(entries);
  }

  void Reset() override {
    if (this->_rules.OnReset) return this->_rules.OnReset(*this);
    Set(this->_rules.Default);
  }

  void Put(ProtoWriter& out) const override { PutField(out, this->Number(), *_value); }
  void Take(const ProtoReader& field) override { TakeField(field, *_value); }

 private:
  std::shared_ptr<T> _value;
};

}  // namespace Framework
