#pragma once

#include "home/bars/PlayButtonViewType2.h"
#include "home/bars/StoryButtonView.h"

namespace Home {

// The bottom bar of a story that is entered by a button beside the play button.
class BottomViewType2 : public Engine::Component {
 public:
  void OnCreated() override;
  void UpdateState();
  void UpdateProgress() { _playButtonViewType2->RefreshPrize(); }

  static void Describe(Engine::TypeBuilder<BottomViewType2>& type);

 private:
  Engine::Ref<PlayButtonViewType2> _playButtonViewType2;
  Engine::Ref<StoryButtonView> _storyButtonView;
};

}  // namespace Home
