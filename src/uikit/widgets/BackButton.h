#pragma once

#include "framework/component/UiButton.h"
#include "uikit/screen/RectBehaviour.h"

namespace UiKit {

// Holds the way back of a view: the button on its child "BackBtn".
class BackButton : public RectBehaviour {
 public:
  Framework::UiButton* Button() const {
    const Engine::Node* child = Owner()->Find("BackBtn");
    return child ? child->Get<Framework::UiButton>() : nullptr;
  }
  Engine::Vec2 GetSize() const { return Rect()->Size(); }
};

}  // namespace UiKit
