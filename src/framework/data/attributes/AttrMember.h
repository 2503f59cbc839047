#pragma once

#include <string>

#include "framework/data/proto/ProtoReader.h"
#include "framework/data/proto/ProtoWriter.h"

namespace Framework {

class AttrNode;

// A named part of the player's tree: a node or a leaf. It joins its owner when it is constructed, so that
// declaring it as a member is all that is needed.
class AttrMember {
 public:
  // number: of its field in the stored form; 0 keeps it out of the file.
  AttrMember(AttrNode* owner, std::string name, int number);
  virtual ~AttrMember() = default;
  AttrMember(const AttrMember&) = delete;
  AttrMember& operator=(const AttrMember&) = delete;

  const std::string& Name() const { return _name; }
  const std::string& KeyPath() const { return _keyPath; }  // the names from the root down: "level.current_level"
  int Number() const { return _number; }

  virtual void Put(ProtoWriter& out) const = 0;
  virtual void Take(const ProtoReader& field) = 0;

 protected:
  AttrNode* Owner() const { return _owner; }  // null for the root

 private:
  AttrNode* _owner;
  std::string _name;
  std::string _keyPath;
  int _number;
};

}  // namespace Framework
