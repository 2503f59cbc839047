#include "game/view/popups/GuidePopup.h"

#include "framework/popup/PopupManager.h"
#include "player/config/ConfigClientLevelTipsRawMeta.h"
#include "remote/config/LanguageManager.h"

namespace GameView {

void GuidePopup::WillAppear() {
  const auto& tip = *Param()->LevelTipsRawMeta;
  const bool isProp = tip.TipsType == static_cast<int>(GuidePopupType::Prop);
  auto& language = Remote::LanguageManager::Instance();
  _tips->SetText(language.GetTextWithId(tip.TextId, ""));
  _title->SetText(language.GetTextWithId(isProp ? 201010 : 201009, ""));
  _icon->SetSprite("Common/" + tip.ItemPic);
  _appearAnimation->Play();
}

void GuidePopup::Close() {
  if (_isClick) Framework::PopupManager::Instance().Pop(this);
}

void GuidePopup::Describe(Engine::TypeBuilder<GuidePopup>& type) {
  type.Base<PopupBase>();
  type.Member("icon", &GuidePopup::_icon);
  type.Member("title", &GuidePopup::_title);
  type.Member("tips", &GuidePopup::_tips);
  type.Member("appearAnimation", &GuidePopup::_appearAnimation);
  type.Method("AppearAnimationCompleted", &GuidePopup::AppearAnimationCompleted);
  type.Method("Close", &GuidePopup::Close);
}

}  // namespace GameView
