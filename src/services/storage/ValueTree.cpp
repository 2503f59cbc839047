/*
 * Keeps a value whole in one node until a longer path is set through it. Open then splits it one
 * level deep into child nodes, so Get walks the open nodes and leaves the rest of the path to the
 * value.
 */
#include "services/storage/ValueTree.h"

#include "engine/base/Invariant.h"

namespace Services {

ValueTree::Keys ValueTree::KeysOf(const std::string& keyPath) { return Engine::Invariant::Split(keyPath, '.'); }

void ValueTree::Open() {
  if (_isOpen) return;
  _isOpen = true;
  const Engine::Value value = _value.Plain();
  for (const auto& [key, member] : value.AsObject()) _members[key]._value = member;
  _value = nullptr;
}

// Where a holds {"b": 1}, setting a.c opens a, which keeps b and gains c.
void ValueTree::Set(const Keys& keys, Value value) {
  ValueTree* place = this;
  for (const std::string& key : keys) {
    place->Open();
    place = &place->_members[key];
  }
  *place = ValueTree();
  place->_value = std::move(value);
}

Value ValueTree::Get(const Keys& keys) const {
  const ValueTree* place = this;
  size_t depth = 0;
  for (; depth < keys.size() && place->_isOpen; ++depth) {
    place = place->_members.Find(keys[depth]);
    if (!place) return nullptr;
  }
  if (place->_isOpen) return place->Plain();
  // For a.b.c with a leaf at a, depth is 1 and b.c is looked up inside its value.
  return place->_value.Get(Keys(keys.begin() + static_cast<std::ptrdiff_t>(depth), keys.end()));
}

Engine::Value ValueTree::Plain() const {
  if (!_isOpen) return _value.Plain();
  Engine::Value::Object members;
  for (const auto& [key, member] : _members) members.Set(key, member.Plain());
  return members;
}

}  // namespace Services
