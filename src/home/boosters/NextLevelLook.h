#pragma once

#include <string>
#include <vector>

#include "engine/draw/SpriteView.h"
#include "engine/text/TextView.h"

namespace Home {

// Dresses a plate or button for the difficulty of the next level: normal, hard, super hard.
class NextLevelLook : public Engine::Component {
 public:
  void OnEnabled() override;

  static void Describe(Engine::TypeBuilder<NextLevelLook>& type);

 private:
  Engine::Ref<Engine::SpriteView> _plate;
  std::vector<std::string> _pictures;
  Engine::Ref<Engine::TextView> _label;
  std::vector<Engine::Color> _edges;    // around the label's letters
  Engine::Ref<Engine::Node> _hardSign;  // both may be missing
  Engine::Ref<Engine::Node> _superHardSign;
};

}  // namespace Home
