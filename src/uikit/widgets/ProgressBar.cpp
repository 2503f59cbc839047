/*
 * Turns a clamped whole percentage into the width of the fill and the place of the icon, laid out
 * at the start and again at each change of value.
 */
#include "uikit/widgets/ProgressBar.h"

#include <algorithm>
#include <cmath>

namespace UiKit {

void ProgressBar::OnStart() {
  const Engine::Sprite* picture = ProgressImage ? ProgressImage->GetSprite().get() : nullptr;
  // A picture 60 wide with margins of 20 left and right gives a least width of 20.
  if (picture && !isMinWidthStartWidthZero) _minWidth = picture->Width - picture->Margin.Left - picture->Margin.Right;
  Refresh();
}

void ProgressBar::Change(int progress) {
  progress = std::clamp(progress, 0, MaxProgressValue);
  if (_progress == progress) return;
  _progress = progress;
  Refresh();
}

void ProgressBar::SetFgImageColor(const Engine::Color& color) {
  if (ProgressImage) ProgressImage->SetColor(color);
}

void ProgressBar::Refresh() {
  // In a box 800 wide, 45 gives 360. The icon follows this width and not the least one, so at 0 it
  // sits at iconOffset even if the fill is wider.
  const float width = Rect()->Size().X * static_cast<float>(_progress) / MaxProgressValue;
  if (ProgressImage) ProgressImage->Owner()->GetOrAdd<Engine::CanvasBox>()->SetWidth(std::max(width, _minWidth));
  if (Icon) {
    const Engine::Vec2 end{std::trunc(width), 0};
    Icon->Owner()->GetOrAdd<Engine::CanvasBox>()->SetAnchoredPosition(end + iconOffset);
  }
}

void ProgressBar::Describe(Engine::TypeBuilder<ProgressBar>& type) {
  using T = ProgressBar;
  type.Members<&T::ProgressImage, &T::Icon>();
  type.Member("m_Progress", &T::_progress);
  type.Members<&T::iconOffset, &T::isMinWidthStartWidthZero>();
}

}  // namespace UiKit
