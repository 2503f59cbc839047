/*
 * Finds leaves by dotted name, and writes and reads a subtree as nested messages keyed by member
 * number. Both walk _members, which the members fill as they are constructed. PutMembers and
 * TakeMember work on a range of indexes; Put and Take give them the whole list.
 */
#include "framework/data/attributes/AttrNode.h"

#include <stdexcept>

#include "foundation/log/LogManager.h"
#include "framework/data/attributes/AttrLeaf.h"

namespace Framework {

namespace {
// The day of a leaf's last periodic reset is stored beside it under this number.
constexpr int ResetDateNumber = 99999;
}  // namespace

AttrNode::AttrNode(AttrNode* owner, std::string name, int number)
    : AttrMember(owner, std::move(name), number), _root(owner ? owner->_root : this) {}

AttrLeaf* AttrNode::FindLeaf(std::string_view keyPath) const {
  const size_t dot = keyPath.find('.');
  // For "level.current_level" the name is "level" and the rest goes to that node. Without a dot,
  // npos makes substr take the whole text.
  const std::string_view name = keyPath.substr(0, dot);
  for (AttrMember* member : _members) {
    if (member->Name() != name) continue;
    // Null as well when the name belongs to a node.
    if (dot == std::string_view::npos) return dynamic_cast<AttrLeaf*>(member);
    auto* node = dynamic_cast<AttrNode*>(member);
    return node ? node->FindLeaf(keyPath.substr(dot + 1)) : nullptr;
  }
  return nullptr;
}

void AttrNode::SetAttrByKeyPath(const std::string& keyPath, const AttrValue& value) const {
  using namespace Foundation;
  LogManager::Guard("Set " + keyPath + " Failed", LogModules::Ferrule, FatalLevel::P1, [&] {
    AttrLeaf* leaf = FindLeaf(keyPath);
    if (!leaf) throw std::invalid_argument("there is no such leaf");
    leaf->Assign(value);
  });
}

std::vector<AttrLeaf*> AttrNode::AllLeaves() const {
  std::vector<AttrLeaf*> leaves;
  for (AttrMember* member : _members) {
    if (auto* node = dynamic_cast<AttrNode*>(member)) {
      const auto inner = node->AllLeaves();
      leaves.insert(leaves.end(), inner.begin(), inner.end());
    } else {
      // Unchecked: whatever is not a node has to be an AttrLeaf.
      leaves.push_back(static_cast<AttrLeaf*>(member));
    }
  }
  return leaves;
}

void AttrNode::Put(ProtoWriter& out) const {
  out.Message(Number(), [this](ProtoWriter& inner) { PutMembers(inner, 0, _members.size()); });
}

void AttrNode::Take(const ProtoReader& field) {
  for (ProtoReader inner(field.Text()); inner.Next();) TakeMember(inner, 0, _members.size());
}

void AttrNode::PutMembers(ProtoWriter& out, size_t first, size_t end) const {
  // One date is kept for the whole range: that of its last stored resettable leaf. 0, never reset,
  // is not written.
  int64_t resetDate = 0;
  for (size_t i = first; i < end; ++i) {
    if (_members[i]->Number() == 0) continue;
    _members[i]->Put(out);
    if (const auto* leaf = dynamic_cast<const AttrLeaf*>(_members[i]); leaf && leaf->CanReset()) {
      resetDate = leaf->LastResetDate();
    }
  }
  if (resetDate != 0) out.Integer(ResetDateNumber, resetDate);
}

void AttrNode::TakeMember(const ProtoReader& field, size_t first, size_t end) {
  for (size_t i = first; i < end; ++i) {
    auto* leaf = dynamic_cast<AttrLeaf*>(_members[i]);
    // The one stored date goes to every resettable leaf of the range. Fields that match no member
    // are skipped.
    if (field.Number() == ResetDateNumber && leaf && leaf->CanReset()) leaf->SetLastResetDate(field.Integer());
    if (field.Number() == _members[i]->Number()) _members[i]->Take(field);
  }
}

}  // namespace Framework
