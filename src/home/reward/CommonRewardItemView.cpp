#include "home/reward/CommonRewardItemView.h"

#include "engine/scene/Node.h"
#include "kit/assets/LoadAssetPath.h"

namespace Home {

namespace {

// "<sprite=0> 1h30m", without the parts that are 0.
std::string TimeOf(int minutes) {
  std::string text = "<sprite=0> ";
  if (minutes / 60 != 0) text += std::to_string(minutes / 60) + "h";
  if (minutes % 60 != 0) text += std::to_string(minutes % 60) + "m";
  return text;
}

}  // namespace

void CommonRewardItemView::SetData(const Player::CommonRewardItemData& item) {
  ItemData = item;
  UpdateIconSpite();
  if (item.NeedShowTime()) {
    if (timeText) timeText->SetText(TimeOf(item.Num));
  } else if (numText) {
    numText->SetText("x" + std::to_string(item.Num));
  }
  if (numText) numText->Owner()->SetActive(!item.NeedShowTime());
  ShowTime(item.NeedShowTime());
}

void CommonRewardItemView::ShowTime(bool isShown) {
  if (timeText) timeText->Owner()->SetActive(isShown);
  if (timeBg) timeBg->SetActive(isShown);
}

void CommonRewardItemView::HideText() {
  if (numText) numText->Owner()->SetActive(false);
  ShowTime(false);
}

void CommonRewardItemView::UpdateIconSpite() {
  if (icon) icon->SetSprite("Common/" + App::LoadAssetPath::GetAssetMainSpriteName(ItemData->AssetEnum));
}

void CommonRewardItemView::Describe(Engine::TypeBuilder<CommonRewardItemView>& type) {
  using T = CommonRewardItemView;
  type.Members<&T::icon, &T::numText, &T::timeText, &T::timeBg>();
}

}  // namespace Home
