#pragma once

#include "engine/base/Delegate.h"
#include "home/popups/PopupNoMoreSpaceParam.h"

namespace Home {

class HomeViewHelper {
 public:
  // 1: an icon leads into the story, the bottom bar shows the progress of the area. 2: a button in the bottom bar does,
  // and the top bar counts stars.
  static int StorySceneEntranceType();
  static void DoAskToBuyLife(NoMoreSpacePopupTitleType titleType, Engine::Action closed);
  static void GotoNextLevel();  // nothing where there is none
};

}  // namespace Home
