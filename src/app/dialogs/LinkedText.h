#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace App {

// Fills the text of its node with one that may hold links, <a href="https://...">page</a>. A tap on a link opens it.
class LinkedText : public Engine::Component {
 public:
  // The text's box becomes as high as it needs, up to that height; then its letters shrink.
  void Show(const std::string& text, float largestHeight);
  static void Describe(Engine::TypeBuilder<LinkedText>& type);

 private:
  struct Link {
    std::string Address;
    size_t From;  // characters of the text
    size_t To;
  };
  void Underline(const Link& link, const std::string& name);

  Engine::Ref<Engine::Node> _line;  // below a link on one line; copied for each, its colour is that of the links
};

}  // namespace App
