#pragma once

#include <string>

namespace Tools {

class LevelEditorData;

// Whether a template can be won at all.
class LevelChecks {
 public:
  // What is wrong with it, for the user; empty when it is sound.
  static std::string FindFaults(const LevelEditorData& board);
};

}  // namespace Tools
