#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace Engine {

class Node;

// The view templates by address: "Home/Popup/HomeSettingsPopup" is assets/templates/Home/Popup/HomeSettingsPopup.json.
// Each is read once and then copied: `Catalogue::Template(address)->Copy(parent)`.
class Catalogue {
 public:
  // The template itself, which lies outside the scenes: change nothing in it. Null, and an entry in the log, when it
  // is missing or damaged.
  static Node* Template(std::string_view address);

  // Answers inside the call when it is there already, and otherwise in the next frame.
  static void TemplateLater(std::string address, std::function<void(Node*)> done);

  // A copy of the template below the parent; null when there is no such template.
  static Node* Create(std::string_view address, Node* parent = nullptr);

  // Forgets what was not asked for since the last call.
  static void ReleaseUnused();
};

}  // namespace Engine
