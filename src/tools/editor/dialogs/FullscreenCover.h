#pragma once

#include "engine/scene/Component.h"

namespace Tools {

// Lies over the editor while a dialog or a window is open. Each of them asks for it once.
class FullscreenCover : public Engine::Component {
 public:
  static void Show() { Change(+1); }
  static void Hide() { Change(-1); }
  static bool IsUp();

  void BecomeInstance();

 private:
  static void Change(int difference);

  static inline Engine::Ref<FullscreenCover> _instance;
  int _count = 0;
};

}  // namespace Tools
