#include "game/view/scene/SwitchViews.h"

#include "game/view/scene/GamePlayerViewHelper.h"

namespace GameView {

void LevelSwitchView::OnStart() {
  _button->OnClick = [this](const Engine::PointerEvent&) { Clicked(); };
  SetButtonStatus(Flag());
}

void LevelSwitchView::Clicked() {
  Flag() = !Flag();
  SetButtonStatus(Flag());
}

void LevelSwitchView::SetButtonStatus(bool isSelected) { _image->SetColor(isSelected ? _brightColor : _darkColor); }

void LevelSwitchView::Describe(Engine::TypeBuilder<LevelSwitchView>& type) {
  type.Member("Image", &LevelSwitchView::_image);
  type.Member("Button", &LevelSwitchView::_button);
  type.Member("DarkColor", &LevelSwitchView::_darkColor);
  type.Member("BrightColor", &LevelSwitchView::_brightColor);
}

bool& SpringView::Flag() const { return GamePlayerViewHelper::IsOpenSpring; }
void SpringView::Describe(Engine::TypeBuilder<SpringView>& type) { type.Base<LevelSwitchView>(); }

bool& TongsView::Flag() const { return GamePlayerViewHelper::IsOpenTongs; }
void TongsView::Describe(Engine::TypeBuilder<TongsView>& type) { type.Base<LevelSwitchView>(); }

}  // namespace GameView
