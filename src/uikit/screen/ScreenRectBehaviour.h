#pragma once

#include "uikit/screen/RectBehaviour.h"

namespace UiKit {

// Base of components that want to know when their box leaves the screen and comes back. It needs _Global::Init.
class ScreenRectBehaviour : public RectBehaviour {
 public:
  bool InScreen() const { return _inScreen; }

  // Derived classes that override these call them.
  void OnEnabled() override;
  void OnLateUpdate() override;

 protected:
  virtual void OnScreenVisibleChange(bool inScreen) = 0;
  // How far beyond the screen's edges the box still counts as visible, in canvas units.
  virtual Engine::Vec2 GetScreenExtendOffset() = 0;

 private:
  bool CheckVisible();  // answers whether it has changed

  Engine::Vec2 _screenExtends;
  Engine::Rect _view;  // of the screen, and the box's corners in the world, when it was last checked
  Engine::Vec2 _low;
  Engine::Vec2 _high;
  bool _inScreen = false;
};

}  // namespace UiKit
