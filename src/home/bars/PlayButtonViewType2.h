#pragma once

#include "home/bars/PlayButtonViewType1.h"
#include "home/bars/ProgressView.h"

namespace Home {

// The same with the progress of the area on each face.
class PlayButtonViewType2 : public PlayButtonViewType1 {
 public:
  void RefreshPrize();

  static void Describe(Engine::TypeBuilder<PlayButtonViewType2>& type);

 private:
  std::vector<Engine::Ref<ProgressView>> _progresses;
  std::vector<Engine::Ref<Engine::Node>> _withProgress;  // for areas with a chest
  std::vector<Engine::Ref<Engine::Node>> _withoutProgress;
};

}  // namespace Home
