#pragma once

#include "engine/scene/Component.h"

namespace App {

// The developers' tools above every scene: velmora --debug. Without the word there are none.
class DebugDontDestroyEntrance : public Engine::Component {
 public:
  static void Open();

  void OnCreated() override;
  static void Describe(Engine::TypeBuilder<DebugDontDestroyEntrance>&) {}
};

}  // namespace App
