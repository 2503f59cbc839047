/*
 * Flips a switch on a click and shows its state by tinting an image. The base class reaches the
 * value only through Flag, which SpringView and TongsView point at different statics of
 * GamePlayerViewHelper.
 */
#include "game/view/scene/SwitchViews.h"

#include "game/view/scene/GamePlayerViewHelper.h"

namespace GameView {

void LevelSwitchView::OnStart() {
  _button->OnClick = Bind(this, &LevelSwitchView::Clicked);
  // The flag is static and outlives the view, so it may be on already.
  SetButtonStatus(Flag());
}

void LevelSwitchView::Clicked() {
  Flag() = !Flag();
  SetButtonStatus(Flag());
}

void LevelSwitchView::SetButtonStatus(bool isSelected) { _image->SetColor(isSelected ? _brightColor : _darkColor); }

void LevelSwitchView::Describe(Engine::TypeBuilder<LevelSwitchView>& type) {
  using T = LevelSwitchView;
  type.Members<&T::_image, &T::_button, &T::_darkColor, &T::_brightColor>();
}

bool& SpringView::Flag() const { return GamePlayerViewHelper::IsOpenSpring; }
void SpringView::Describe(Engine::TypeBuilder<SpringView>& type) { type.Base<LevelSwitchView>(); }

bool& TongsView::Flag() const { return GamePlayerViewHelper::IsOpenTongs; }
void TongsView::Describe(Engine::TypeBuilder<TongsView>& type) { type.Base<LevelSwitchView>(); }

}  // namespace GameView
