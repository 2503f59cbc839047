/*
 * Registers the text, the margins and the least width from which a bubble's size is worked out.
 */
#include "home/reward/TextBubbleLayoutHelper.h"

namespace Home {

void TextBubbleLayoutHelper::Describe(Engine::TypeBuilder<TextBubbleLayoutHelper>& type) {
  using T = TextBubbleLayoutHelper;
  type.Members<&T::text, &T::minWidth, &T::topMargin, &T::bottomMargin, &T::leftMargin, &T::rightMargin>();
}

}  // namespace Home
