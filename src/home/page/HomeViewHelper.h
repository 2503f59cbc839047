#pragma once

#include "engine/base/Delegate.h"
#include "home/popups/PopupNoMoreSpaceParam.h"

namespace Home {

class HomeViewHelper {
 public:
  // What leads into the story.
  static constexpr int ByIcon = 1;    // and the bottom bar shows the progress of the area
  static constexpr int ByButton = 2;  // of the bottom bar; and the top bar counts stars
  static int StorySceneEntranceType();

  static void DoAskToBuyLife(NoMoreSpacePopupTitleType titleType, Engine::Action closed);
  static void GotoNextLevel();  // nothing where there is none
};

}  // namespace Home
