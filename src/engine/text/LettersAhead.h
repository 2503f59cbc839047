#pragma once

#include <string>
#include <vector>

namespace Engine {

// Draws letters beside the main thread before a text needs them, so that no page or popup has to draw all of its own at
// once.
class LettersAhead {
 public:
  static void Draw(std::vector<std::string> texts);
};

}  // namespace Engine
