#pragma once

#include <string>
#include <string_view>

#include "engine/text/TextView.h"

namespace UiKit {

// Fits the box of a text to its words, or the words to the box. The box is the node's CanvasBox, and the text's own
// where the node has none.
class TextUtility {
 public:
  // As large as the text wants to be, within the bounds.
  static void BestFitWidth(Engine::TextView* text, float minSize, float maxSize);
  static void BestFitHeight(Engine::TextView* text, float minSize, float maxSize);

  // Makes the box larger when it cuts words off: in one direction up to its bound, then in the other.
  static void BestFitSize(Engine::TextView* text, float maxHeight, float maxWidth, bool isChangeHeightFirst);

  // Shows the content, cut with "…" where the box is too small for it. Answers what is shown.
  static std::string AdapterTextWithEllipsis(Engine::TextView* text, std::string_view content);
};

}  // namespace UiKit
