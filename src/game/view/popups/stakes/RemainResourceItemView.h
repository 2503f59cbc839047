#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Node.h"
#include "engine/text/TextView.h"

namespace GameView {

// One kind of thing collected in the level: with its number, or crossed out.
class RemainResourceItemView : public Engine::Component {
 public:
  void UpdateNum(int number);  // 0: it has none
  void UpdateLose();

  static void Describe(Engine::TypeBuilder<RemainResourceItemView>& type);

 private:
  void Show(const std::string& number, bool isLost);

  Engine::Ref<Engine::TextView> _numText;
  Engine::Ref<Engine::Node> _loseIcon;
};

}  // namespace GameView
