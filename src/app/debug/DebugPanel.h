#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace App {

// A panel of the developers' overlay. Its controls are found by their names.
class DebugPanel : public Engine::Component {
 public:
  static void Describe(Engine::TypeBuilder<DebugPanel>& type);

 protected:
  const std::string& Text(const char* row) const;  // that was typed there
  static void Toast(const std::string& text);

 private:
  void OnClickClose();
};

}  // namespace App
