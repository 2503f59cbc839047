#pragma once

#include "engine/base/Event.h"
#include "engine/draw/GroupAlpha.h"
#include "engine/motion/Tween.h"
#include "uikit/screen/RectBehaviour.h"

namespace UiKit {

class RecycleView;
class ScrollRectFaster;

// A button that comes when the player scrolls back from far down a list, and leads to its first item.
class RecycleBtnToTop : public RectBehaviour {
 public:
  static constexpr float FarDown = 4000;
  static constexpr float HideThreshold = 10;

  bool isFitBottom = true;  // keeps it above the bar of the system
  Engine::Event<> Clicked;  // before the list scrolls

  // Its anchored height while it is shown, and while it is hidden.
  void Init(ScrollRectFaster* rectFaster, RecycleView* recycleView, float showAnchoredPositionY,
            float hideAnchoredPositionY);
  // Watches another list.
  void BindScrollView(ScrollRectFaster* rectFaster, RecycleView* recycleView);

  void OnDisabled() override;
  static void Describe(Engine::TypeBuilder<RecycleBtnToTop>& type) { type.Members<&RecycleBtnToTop::isFitBottom>(); }

 private:
  void OnScroll();
  void OnClick();
  void Show(bool isShown);

  Engine::Ref<ScrollRectFaster> _rectFaster;
  Engine::Ref<RecycleView> _recycleView;
  bool _isShown = false;
  float _lastY = 0;  // at the last showing or hiding
  float _showAnchoredPositionY = 0;
  float _hideAnchoredPositionY = 0;
  Engine::Tween _moving;
  Engine::Tween _fading;
};

}  // namespace UiKit
