#pragma once

#include <memory>
#include <optional>
#include <string>
#include <type_traits>

#include "engine/base/Value.h"

namespace Framework {

// What a leaf held before or after a change: numbers, booleans and texts by value (enumerations by number),
// whole collections by identity.
class AttrValue : public Engine::Value {
 public:
  using Value::Value;
  explicit AttrValue(std::shared_ptr<void> collection) : _collection(std::move(collection)) {}

  const std::shared_ptr<void>& Collection() const { return _collection; }

  friend bool operator==(const AttrValue& a, const AttrValue& b) {
    return a._collection == b._collection && static_cast<const Value&>(a) == static_cast<const Value&>(b);
  }

 private:
  std::shared_ptr<void> _collection;
};

}  // namespace Framework
