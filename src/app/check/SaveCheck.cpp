/*
 * Compares numbers among neighbours only: each node gets a map of its own, and then its child
 * nodes are searched in the same way.
 */
#include "app/check/SaveCheck.h"

#include <map>

using Framework::AttrMember;
using Framework::AttrNode;

namespace App {

std::vector<std::string> SaveCheck::Run(const AttrNode& tree) {
  std::vector<std::string> mistakes;
  std::map<std::pair<bool, int>, std::string> names;  // the root stores its own leaves apart from the game's nodes
  for (const AttrMember* member : tree.Members()) {
    const auto* node = dynamic_cast<const AttrNode*>(member);
    // try_emplace keeps the first holder of a number, so a later one is reported and the message
    // names the first. Number 0 may be shared.
    const auto [first, isNew] = names.try_emplace({node != nullptr, member->Number()}, member->Name());
    if (!isNew && member->Number() != 0) {
      mistakes.push_back(member->KeyPath() + ": " + first->second + " has its number " +
                         std::to_string(member->Number()));
    }
    if (!node) continue;
    for (std::string& mistake : Run(*node)) mistakes.push_back(std::move(mistake));
  }
  return mistakes;
}

}  // namespace App
