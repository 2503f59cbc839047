#pragma once

#include <string>
#include <vector>

#include "framework/data/attributes/AttrNode.h"

namespace App {

// Lists the values of the player's tree whose number another one beside them has: saves would mix the two.
class SaveCheck {
 public:
  static std::vector<std::string> Run(const Framework::AttrNode& tree);
};

}  // namespace App
