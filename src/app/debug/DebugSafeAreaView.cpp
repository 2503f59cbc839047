/*
 * Lays four bars along the edges of the view, as thick as the safe area's margins. This happens
 * only on enabling, so after a change of the screen the bars must be switched off and on.
 */
#include "app/debug/DebugSafeAreaView.h"

#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"

using Engine::Rect;

namespace App {

void DebugSafeAreaView::OnEnabled() {
  const Rect view = Engine::Screen::Instance().View();
  // Scales the margins to world units: at 200 pixels per unit the factor is 0.5.
  const float unit = 100 / Engine::Screen::Instance().PixelsPerUnit();
  const Framework::SafeAreaMeta taken = Framework::LayoutControl::GetSafeArea();
  const auto cover = [](Engine::SpriteView& bar, const Rect& part) {
    bar.Owner()->SetWorldPosition(part.Centre());
    bar.SetSize(part.Size());
  };
  // Views are tuned to a safe area whose top and bottom are the wrong way round.
  const float top = taken.Bottom() * unit;
  const float right = taken.Right() * unit;
  // A Rect starts at its lower left corner, so with the view's top at 5 and a margin of 0.5 this
  // bar starts at 4.5.
  cover(*_top, {view.X, view.Top() - top, view.Width, top});
  cover(*_bottom, {view.X, view.Y, view.Width, taken.Top() * unit});
  cover(*_left, {view.X, view.Y, taken.Left() * unit, view.Height});
  cover(*_right, {view.Right() - right, view.Y, right, view.Height});
}

void DebugSafeAreaView::Describe(Engine::TypeBuilder<DebugSafeAreaView>& type) {
  using T = DebugSafeAreaView;
  type.Members<&T::_top, &T::_bottom, &T::_left, &T::_right>();
}

}  // namespace App
