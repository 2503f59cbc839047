#pragma once

#include "game/view/api/IGuideItem.h"
#include "game/view/hints/BeginnerGuideUiInput.h"

namespace GameView {

// Shows a hint that does not get in the way: the items pulse for a moment. One at a time.
class WeakGuideUiControl {
 public:
  static constexpr const char* AnimationPath = "VelmoraPlayer/Guide/WeakGuideAnimation";

  static void ShowGuide(GuideItemType type, const BeginnerGuideUiInput& input);
  static void Hide();
  static void Release();  // the level's views go
};

}  // namespace GameView
