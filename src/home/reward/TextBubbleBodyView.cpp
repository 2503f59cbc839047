/*
 * Sizes a bubble by its text and shifts it from the tapped place towards the middle of the screen.
 */
#include "home/reward/TextBubbleBodyView.h"

namespace Home {

void TextBubbleBodyView::SetTextAndPos(const std::string& text, Engine::Vec2 position) {
  _layoutHelper->text->SetText(text);
  SetClickPointPosition(position);
  // Comes last, since it measures the new text and reads the tapped place.
  AutoSetLayout();
}

void TextBubbleBodyView::AutoSetLayout() {
  const Engine::Vec2 size{_layoutHelper->GetWidth(), _layoutHelper->GetHeight()};
  _layoutHelper->text->Owner()->SetLocalPosition({_layoutHelper->GetMidPositionX(), _layoutHelper->GetMidPositionY()});
  // A width of 6 at scale 1 with _arrowBodyWight 1 gives 2. A tap at 4 then puts the middle at 2,
  // and the bubble spans from -1 to 5, 1 past the tap.
  const float reach = size.X / 2 * WorldScale() - _arrowBodyWight;
  UpdateAll(size, _clickPoint.X > 0 ? _clickPoint.X - reach : _clickPoint.X + reach, -size.X / 2, size.X / 2);
}

void TextBubbleBodyView::Describe(Engine::TypeBuilder<TextBubbleBodyView>& type) {
  type.Base<BubbleBodyView>();
  type.Members<&TextBubbleBodyView::_layoutHelper, &TextBubbleBodyView::_arrowBodyWight>();
}

}  // namespace Home
