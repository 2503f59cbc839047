#pragma once

#include "home/reward/TextBubbleBodyView.h"

namespace Home {

// Tells the player something about what was tapped, until the next tap. A screen has a template of it and shows a copy.
class TextBubblePopup : public Engine::Component {
 public:
  // inputPosition: of the world.
  void Show(const std::string& text, Engine::Vec2 inputPosition, Engine::Action closeCb);
  void OnClickClose();

  void OnDisabled() override;
  static void Describe(Engine::TypeBuilder<TextBubblePopup>& type);

 private:
  Engine::Ref<TextBubbleBodyView> _bubble;
  Engine::Action _onClose;
};

}  // namespace Home
