/*
 * Measures the texts anew on each late update and centres the row on x = 0, leaving their heights
 * alone.
 */
#include "kit/component/TextRow.h"

#include "engine/scene/Node.h"

namespace App {

void TextRow::OnLateUpdate() {
  // Starts one gap short, as n texts have n - 1 gaps: widths 2 and 3 with gap 0.2 make 5.2, so
  // they begin at -2.6 and -0.4.
  float width = -_gap;
  for (const auto& text : _texts) width += text->LocalBounds().Width + _gap;
  float x = -width / 2;
  for (const auto& text : _texts) {
    const Engine::Rect bounds = text->LocalBounds();
    // Bounds need not begin at the text's origin, so their offset is taken off.
    text->Owner()->SetLocalPosition({x - bounds.X, text->Owner()->LocalPosition().Y});
    x += bounds.Width + _gap;
  }
}

void TextRow::Describe(Engine::TypeBuilder<TextRow>& type) { type.Members<&TextRow::_texts, &TextRow::_gap>(); }

}  // namespace App
