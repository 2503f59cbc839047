/*
 * Fills in one item's icon and a text that is either a count such as "x3" or a duration, as
 * NeedShowTime decides. Views that were not set are skipped, so a layout may leave some out.
 */
#include "home/reward/CommonRewardItemView.h"

#include "engine/scene/Node.h"
#include "kit/assets/LoadAssetPath.h"

namespace Home {

namespace {

// "<sprite=0> 1h30m", without the parts that are 0.
std::string TimeOf(int minutes) {
  std::string text = "<sprite=0> ";
  // 120 minutes give "2h", 45 give "45m" and 0 leaves only the sprite. Days are not split off:
  // 1500 give "25h".
  if (minutes / 60 != 0) text += std::to_string(minutes / 60) + "h";
  if (minutes % 60 != 0) text += std::to_string(minutes % 60) + "m";
  return text;
}

}  // namespace

void CommonRewardItemView::SetData(const Player::CommonRewardItemData& item) {
  // Has to be stored before the icon is updated, since UpdateIconSpite reads it from here.
  ItemData = item;
  UpdateIconSpite();
  if (item.NeedShowTime()) {
    if (_timeText) _timeText->SetText(TimeOf(item.Num));
  } else if (_numText) {
    _numText->SetText("x" + std::to_string(item.Num));
  }
  // Both texts are switched every time, which also brings back what HideText took away.
  if (_numText) _numText->Owner()->SetActive(!item.NeedShowTime());
  ShowTime(item.NeedShowTime());
}

void CommonRewardItemView::ShowTime(bool isShown) {
  if (_timeText) _timeText->Owner()->SetActive(isShown);
  if (_timeBg) _timeBg->SetActive(isShown);
}

void CommonRewardItemView::HideText() {
  if (_numText) _numText->Owner()->SetActive(false);
  ShowTime(false);
}

void CommonRewardItemView::UpdateIconSpite() {
  if (_icon) _icon->SetSprite("Common/" + App::LoadAssetPath::GetAssetMainSpriteName(ItemData->AssetEnum));
}

void CommonRewardItemView::Describe(Engine::TypeBuilder<CommonRewardItemView>& type) {
  using T = CommonRewardItemView;
  type.Members<&T::_icon, &T::_numText, &T::_timeText, &T::_timeBg>();
}

}  // namespace Home
