#pragma once

#include "engine/scene/Component.h"

namespace GameView {

// A panel that opens and closes.
class ExitView : public Engine::Component {
 public:
  void Show();
  void OnClockExit();
  static void Describe(Engine::TypeBuilder<ExitView>& type);
};

}  // namespace GameView
