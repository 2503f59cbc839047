/*
 * Fills an offer page's texts and turns a tap into a single HandleCellClick, which each kind of
 * page answers in its own way. UpdateUi has to come first, since the tap and the labels read the
 * meta that it stores. The tap closes a latch, and whichever of the two answers comes back opens
 * it again and then tells the strip.
 */
#include "home/store/banner/BaseIAPBannerCell.h"

#include "foundation/data/ValueUtils.h"
#include "home/store/IAPManager.h"
#include "player/AssetEnum.h"
#include "player/reward/AssetHelper.h"
#include "remote/config/LanguageManager.h"

namespace Home {

namespace {

// The tables keep text ids as strings while the lookup takes numbers, hence the parse. The number
// starts at 0, so that it has a value even for an id that is no number.
std::string TextOf(const std::string& id, const char* otherwise, const std::vector<std::string>& inserts = {}) {
  int number = 0;
  Foundation::ValueUtils::IntTryParse(id, number);
  return Remote::LanguageManager::Instance().GetTextWithId(number, otherwise, inserts);
}

// What a revive with an offer takes out of the bar.
std::string TileCount() {
  return std::to_string(Player::AssetHelper::GetTargetCount(static_cast<int>(Player::AssetEnum::bag_spring_iap)));
}

}  // namespace

void BaseIAPBannerCell::UpdateUi(const Framework::UiPageViewMeta::Ptr& meta) {
  _meta = std::static_pointer_cast<IAPBannerMeta>(meta);
  _titleText->SetText(TextOf(Meta().RawMeta.TitleId, PlainTitle()));
  _descriptionText->SetText(TextOf(Meta().RawMeta.DescriptionId, PlainDescription(), {TileCount()}));
}

// These labels are shared by the whole store, so a page sets them again just before it sells.
void BaseIAPBannerCell::UseLabels() const {
  IAPManager::Instance().SetIapMedia(Meta().IapMedia);
  IAPManager::Instance().SetUiSource(Meta().IapMedia);
}

void BaseIAPBannerCell::OnClickBtn() {
  // The exchange closes the latch and tells its former state in one step: a second tap finds false
  // and leaves before the strip hears of it.
  if (!std::exchange(_canClick, false)) return;
  _meta->OnCellClicked();
  // Wraps an action of the strip so that the page takes taps again before the strip is told. The
  // action is held as a copy, so a later UpdateUi with another meta does not change who gets the
  // answer.
  const auto answer = [takeClicks = Bind(this, &BaseIAPBannerCell::TakeClicks)](Engine::Action tellStrip) {
    return [takeClicks, tellStrip] {
      takeClicks();
      tellStrip();
    };
  };
  HandleCellClick(answer(_meta->OnCellFail), answer(_meta->OnCellSucceed));
}

void BaseIAPBannerCell::Describe(Engine::TypeBuilder<BaseIAPBannerCell>& type) {
  using T = BaseIAPBannerCell;
  type.Members<&T::_titleText, &T::_descriptionText, &T::OnClickBtn>();
}

}  // namespace Home
