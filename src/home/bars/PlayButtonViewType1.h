#pragma once

#include <vector>

#include "engine/scene/Node.h"
#include "engine/text/TextView.h"

namespace Home {

// The button that plays the next level. It has a face for each difficulty: normal, hard, super hard.
class PlayButtonViewType1 : public Engine::Component {
 public:
  void UpdatePlayButton();

  static void Describe(Engine::TypeBuilder<PlayButtonViewType1>& type);

 private:
  std::vector<Engine::Ref<Engine::Node>> _faces;
  std::vector<Engine::Ref<Engine::TextView>> _levelTexts;  // of all faces
  Engine::Ref<Engine::TextView> _hardText;
  Engine::Ref<Engine::TextView> _superHardText;
};

}  // namespace Home
