#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "framework/data/attributes/AttrNode.h"
#include "framework/data/attributes/Leaf.h"

namespace Framework {

// The root of the player's tree. The game derives it and declares its nodes.
class RootAttr : public AttrNode {
 public:
  static constexpr const char* Version = "1.0.0";  // of the tree's format

  // gameNumber: under which the file holds the game's own part; 10000, 20000 and 30000 are reserved for games.
  explicit RootAttr(int gameNumber);

  Leaf<std::string> SavedVersion{this, "SavedVersion", 1, {.Default = "0.0.0"}};
  Leaf<std::vector<std::string>> ResetKeyPaths{this, "ResetKeyPaths", 2};  // of all leaves with a periodic reset

  std::string ToBytes() const;

  enum class Content { Whole, OtherGame };
  // Reads a stored tree into this fresh one. Throws when the bytes are no stored tree.
  Content Read(std::string_view bytes);

  void ReportChangesTo(AttrChangeManager* changes) { _changes = changes; }

 private:
  int _gameNumber;
  size_t _ownCount;  // of the members declared here; the game's follow
};

}  // namespace Framework
