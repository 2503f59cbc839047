#pragma once

#include <string>

#include "engine/base/Event.h"
#include "engine/scene/Component.h"

namespace Tools {

// The keys that choose and undo. They rest while something is written or a dialog waits. Stands on the editor's root.
class EditorKeys : public Engine::Component {
 public:
  static Engine::Event<const std::string&>& Pressed();

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void TakeKey(const std::string& key);
};

}  // namespace Tools
