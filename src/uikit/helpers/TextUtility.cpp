/*
 * Measures a text through its TextView and then changes either the box or the words. All box
 * changes go through SetBox, which picks the box that counts. BestFitSize builds on the two single
 * fits and measures again after each step, so the order of its steps decides the result.
 */
#include "uikit/helpers/TextUtility.h"

#include <algorithm>

#include "engine/draw/CanvasBox.h"
#include "engine/scene/Node.h"
#include "engine/text/TextMarks.h"

namespace UiKit {

using Engine::TextView;
using Engine::Vec2;

namespace {

constexpr float NoLimit = 100000;

void SetBox(TextView* text, Vec2 size) {
  if (auto* box = text->Owner()->Get<Engine::CanvasBox>()) {
    box->SetSize(size);
    // The node's box now holds the size, and a zero box of its own makes the text follow it.
    size = {};  // the text fills it
  }
  text->SetBox(size);
}

}  // namespace

void TextUtility::BestFitWidth(TextView* text, float minSize, float maxSize) {
  SetBox(text, {std::clamp(text->PreferredSize().X, minSize, maxSize), text->Box().Y});
}

void TextUtility::BestFitHeight(TextView* text, float minSize, float maxSize) {
  // The height depends on where lines break, so it is measured at the present width.
  const float width = text->Box().X;
  SetBox(text, {width, std::clamp(text->PreferredSize(width).Y, minSize, maxSize)});
}

void TextUtility::BestFitSize(TextView* text, float maxHeight, float maxWidth, bool isChangeHeightFirst) {
  // Nothing is cut off, so the box stays as it is, even when it is too large.
  if (text->VisibleCharacterCount() >= text->CharacterCount()) return;
  // One font size is the least that either side may shrink to.
  const float smallest = text->FontSize();
  if (isChangeHeightFirst) {
    BestFitHeight(text, smallest, NoLimit);
    if (text->Box().Y <= maxHeight) return;
    SetBox(text, {text->Box().X, maxHeight});
    // Shares the width of the unbroken text among the lines: 900 on 3 lines asks for 300, unless
    // maxWidth is less.
    SetBox(text, {std::min(maxWidth, text->PreferredSize().X / static_cast<float>(text->LineCount())), maxHeight});
    return;
  }
  BestFitWidth(text, smallest, NoLimit);
  if (text->Box().X <= maxWidth) return;
  // The width is fixed at its bound first, so that the height below is measured with these line
  // breaks.
  SetBox(text, {maxWidth, text->Box().Y});
  BestFitHeight(text, smallest, NoLimit);
  if (text->Box().Y > maxHeight) SetBox(text, {maxWidth, maxHeight});
}

std::string TextUtility::AdapterTextWithEllipsis(TextView* text, std::string_view content) {
  constexpr int Dropped = 4;
  std::string shown(content);
  text->SetText(shown);
  const int visible = text->VisibleCharacterCount();
  if (visible < text->CharacterCount()) {
    // Steps back four characters to make room for the ellipsis: with 20 visible, 16 stay. With
    // four or fewer none stay and only "…" is shown. Begin is an offset into the content, so the
    // cut falls between characters.
    shown.resize(Engine::ReadMarks(content)[static_cast<size_t>(std::max(visible - Dropped, 0))].Begin);
    shown += "…";
    text->SetText(shown);
  }
  return shown;
}

}  // namespace UiKit
