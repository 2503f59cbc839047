#pragma once

#include "home/bars/PlayButtonViewType1.h"
#include "home/bars/ProgressView.h"

namespace Home {

// The bottom bar of a story that is entered by an icon: the play button, and the way to the area's chest.
class BottomViewType1 : public Engine::Component {
 public:
  void OnCreated() override;
  void UpdateState() { _playButtonViewType1->UpdatePlayButton(); }
  void UpdateProgress();

  static void Describe(Engine::TypeBuilder<BottomViewType1>& type);

 private:
  Engine::Ref<PlayButtonViewType1> _playButtonViewType1;
  Engine::Ref<Engine::Node> _areaReward;
  Engine::Ref<ProgressView> _progressView;
};

}  // namespace Home
