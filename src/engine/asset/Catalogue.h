#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Delegate.h"

namespace Engine {

class Node;

// The view templates by address: "Home/QuitPopup" is assets/templates/Home/QuitPopup.json. Each is read once and then
// copied.
class Catalogue {
 public:
  // A copy below the parent, or as a root of the active scene. Null when there is no such template.
  static Node* Create(std::string_view address, Node* parent = nullptr);

  // The template itself, which lies outside the scenes: a source for Node::Copy. Null, and an entry in the log, when
  // its file is missing. Mistakes in the file are logged as well; what is sound of it is there.
  static Node* Template(std::string_view address);

  // Answers inside the call when it has been read already, and otherwise in the next frame.
  static void TemplateLater(std::string address, Delegate<void(Node*)> done);

  // From a text that does not ship with the game; name: for messages. The caller destroys it.
  static Node* ReadTemplate(std::string_view text, const std::string& name);
  // The same from a text that somebody else may have written: only these components, and no other templates.
  static Node* ReadTemplate(std::string_view text, const std::string& name, const std::vector<std::string>& allowed);

  // Forgets a template. Copies stay.
  static void Release(std::string_view address);

  // Reads every template of the package anew and lists all mistakes in them.
  static std::vector<std::string> Check();
};

}  // namespace Engine
