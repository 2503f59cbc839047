#pragma once

#include <string>

#include "home/reward/BubbleBodyView.h"
#include "home/reward/TextBubbleLayoutHelper.h"

namespace Home {

// A bubble around a text. It reaches out towards the middle of the screen.
class TextBubbleBodyView : public BubbleBodyView {
 public:
  void SetTextAndPos(const std::string& text, Engine::Vec2 position);

  static void Describe(Engine::TypeBuilder<TextBubbleBodyView>& type);

 private:
  void AutoSetLayout();

  Engine::Ref<TextBubbleLayoutHelper> _layoutHelper;
  float _arrowBodyWight = 1;  // how far it reaches past the tapped place on the other side
};

}  // namespace Home
