#include "home/reward/TextBubbleLayoutHelper.h"

namespace Home {

void TextBubbleLayoutHelper::Describe(Engine::TypeBuilder<TextBubbleLayoutHelper>& type) {
  type.Member("text", &TextBubbleLayoutHelper::text);
  type.Member("minWidth", &TextBubbleLayoutHelper::minWidth);
  type.Member("topMargin", &TextBubbleLayoutHelper::topMargin);
  type.Member("bottomMargin", &TextBubbleLayoutHelper::bottomMargin);
  type.Member("leftMargin", &TextBubbleLayoutHelper::leftMargin);
  type.Member("rightMargin", &TextBubbleLayoutHelper::rightMargin);
}

}  // namespace Home
