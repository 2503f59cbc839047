#pragma once

#include <string>

#include "engine/scene/Node.h"

namespace Story {

// View templates that came with a scene's files, perhaps from a server. They draw, move and sound; what else they ask
// for is left out and logged.
class SceneTemplate {
 public:
  // Null, and an entry in the log, when the text is damaged. The caller destroys it.
  static Engine::Node* Read(const std::string& text, const std::string& name);
};

}  // namespace Story
