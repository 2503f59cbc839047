#pragma once

#include <string_view>
#include <vector>

#include "framework/data/attributes/AttrMember.h"

namespace Framework {

class AttrChangeManager;
class AttrLeaf;
class AttrValue;

// A node of the player's tree. Derive it and declare the leaves and further nodes as members:
//   class Life : public AttrNode {
//    public:
//     using AttrNode::AttrNode;
//     Leaf<int32_t> CurrentLife{this, "current_life", 2};
//   };
class AttrNode : public AttrMember {
 public:
  AttrNode(AttrNode* owner, std::string name, int number);

  // Leaves and nodes in declared order.
  const std::vector<AttrMember*>& Members() const { return _members; }

  // The leaf at the end of the names, seen from this node; null when they name none.
  AttrLeaf* FindLeaf(std::string_view keyPath) const;

  // Sets that leaf as its own code would: range-checked and recorded. A failure is reported and changes nothing.
  void SetAttrByKeyPath(const std::string& keyPath, const AttrValue& value) const;

  // Those of this node and of all below it, in declared order.
  std::vector<AttrLeaf*> AllLeaves() const;

  void Put(ProtoWriter& out) const override;
  void Take(const ProtoReader& field) override;

  // Where the leaves of the whole tree report their changes; null while nobody listens.
  AttrChangeManager* Changes() const { return _root->_changes; }

 protected:
  // The fields of the members from index `first` up to `end`.
  void PutMembers(ProtoWriter& out, size_t first, size_t end) const;
  void TakeMember(const ProtoReader& field, size_t first, size_t end);

  AttrChangeManager* _changes = nullptr;  // of the root only

 private:
  friend class AttrMember;

  AttrNode* _root;
  std::vector<AttrMember*> _members;
};

}  // namespace Framework
