#pragma once

#include <string>
#include <utility>

namespace Tools {

class TileCounter;

// Whether the pictures of a counted board come out even.
class DemoPlayChecker {
 public:
  // The answer, and the words for it.
  static std::pair<bool, std::string> CanPlay(const TileCounter& counter);
};

}  // namespace Tools
