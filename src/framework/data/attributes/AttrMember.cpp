/*
 * Builds a member's key path from its owner's and appends it to the owner's list, so construction
 * order becomes member order.
 */
#include "framework/data/attributes/AttrMember.h"

#include "framework/data/attributes/AttrNode.h"

namespace Framework {

AttrMember::AttrMember(AttrNode* owner, std::string name, int number)
    : _owner(owner), _name(std::move(name)), _number(number) {
  if (!owner) return;
  _keyPath = owner->KeyPath().empty() ? _name : owner->KeyPath() + "." + _name;
  owner->_members.push_back(this);
}

}  // namespace Framework
