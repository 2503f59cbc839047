/*
 * Fills the popup from one row of the level tips and starts its entry animation. Close does
 * nothing until AppearAnimationCompleted has set _isClick.
 */
#include "game/view/popups/GuidePopup.h"

#include <algorithm>

#include "framework/popup/PopupManager.h"
#include "player/config/ConfigClientLevelTipsRawMeta.h"
#include "remote/config/LanguageManager.h"

namespace GameView {

namespace {

constexpr float LongestSide = 1.8f;  // pictures drawn larger are only sharper

int TitleOf(GuidePopupType type) {
  switch (type) {
    case GuidePopupType::Prop: return 201010;
    case GuidePopupType::Rules: return 201011;
    // Enemy has no case of its own and gets this title, as does a number outside the enum.
    default: return 201009;
  }
}

}  // namespace

void GuidePopup::WillAppear() {
  const auto& tip = *Param()->LevelTipsRawMeta;
  auto& language = Remote::LanguageManager::Instance();
  _tips->SetText(language.GetTextWithId(tip.TextId, ""));
  _title->SetText(language.GetTextWithId(TitleOf(static_cast<GuidePopupType>(tip.TipsType)), ""));
  _icon->SetSprite("Common/" + tip.ItemPic);
  if (const auto& picture = _icon->GetSprite()) {
    const Engine::Vec2 size = picture->Size();
    // Shrinks evenly and never enlarges: 3.6 by 1.8 is halved to 1.8 by 0.9, while 1.2 by 0.9
    // keeps its size because the factor stops at 1.
    _icon->SetSize(size * std::min(1.0f, LongestSide / std::max(size.X, size.Y)));
  }
  _appearAnimation->Play();
}

void GuidePopup::Close() {
  if (_isClick) Framework::PopupManager::Instance().Pop(this);
}

void GuidePopup::Describe(Engine::TypeBuilder<GuidePopup>& type) {
  using T = GuidePopup;
  type.Base<PopupBase>();
  type.Members<&T::_icon, &T::_title, &T::_tips, &T::_appearAnimation, &T::AppearAnimationCompleted, &T::Close>();
}

}  // namespace GameView
