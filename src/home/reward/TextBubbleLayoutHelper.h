#pragma once

#include <algorithm>

#include "engine/text/TextView.h"

namespace Home {

// The margins around the text of a bubble.
class TextBubbleLayoutHelper : public Engine::Component {
 public:
  Engine::Ref<Engine::TextView> text;
  float minWidth = 0;
  float topMargin = 0, bottomMargin = 0, leftMargin = 0, rightMargin = 0;

  float GetHeight() const { return TextSize().Y + topMargin + bottomMargin; }
  float GetWidth() const { return std::max(TextSize().X + leftMargin + rightMargin, minWidth); }
  // Where the middle of the text lies, from the middle of all.
  float GetMidPositionX() const { return (rightMargin - leftMargin) / 2; }
  float GetMidPositionY() const { return (bottomMargin - topMargin) / 2; }
  float GetTopHeight() const { return TextSize().Y / 2 + topMargin; }

  static void Describe(Engine::TypeBuilder<TextBubbleLayoutHelper>& type);

 private:
  Engine::Vec2 TextSize() const { return text->PreferredSize(text->Box().X); }
};

}  // namespace Home
