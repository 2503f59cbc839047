#pragma once

#include "services/core/Value.h"

namespace Services {

// Values by paths of keys. What was set is handed out again, not a copy.
class ValueTree {
 public:
  using Keys = std::vector<std::string>;

  static Keys KeysOf(const std::string& keyPath);  // "a.b"; keys may be empty

  // A value in the way becomes a dictionary of its members, or an empty one when it has none.
  void Set(const Keys& keys, Value value);
  // Also what lies within a value, by its own keys; null when there is nothing.
  Value Get(const Keys& keys) const;
  Engine::Value Plain() const;

 private:
  void Open();

  Value _value;  // of a leaf
  bool _isOpen = false;
  Engine::OrderedMap<std::string, ValueTree> _members;  // once it is open
};

}  // namespace Services
