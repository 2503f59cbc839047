#include "home/bars/ProgressView.h"

#include <algorithm>

#include "engine/scene/Node.h"

namespace Home {

void ProgressView::SetProgress(float cur, int max) {
  // Taken once, before the first resize; read later, it would be the width of a partly filled bar.
  if (_fullSize == Engine::Vec2{}) _fullSize = _fill->Size();
  _text->SetText(std::to_string(static_cast<int>(cur)) + "/" + std::to_string(max));
  const float share = max > 0 ? std::clamp(cur / static_cast<float>(max), 0.0f, 1.0f) : 0;
  _fill->Owner()->SetActive(share > 0);
  const float width = std::max(share * _fullSize.X, _fullSize.Y);  // its ends stay round
  _fill->SetSize({width, _fullSize.Y});
  // Shifts the centre so that the left end stays put: with a full width of 200 and a share of
  // 0.25, width is 50 and x is -75, which leaves the left end at -100.
  _fill->Owner()->SetLocalPosition({(width - _fullSize.X) / 2, _fill->Owner()->LocalPosition().Y});
}

void ProgressView::Describe(Engine::TypeBuilder<ProgressView>& type) {
  type.Members<&ProgressView::_text, &ProgressView::_fill>();
}

}  // namespace Home
