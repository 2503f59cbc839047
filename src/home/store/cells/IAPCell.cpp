/*
 * Common part of the products in the shop's list: price, countdown, the report that it was seen,
 * and the tap. InitUi stores the meta, on which all the rest depends, and leaves the remainder to
 * ShowProduct. A tap goes to HandleClick, which must run the action it is given, or the cell takes
 * no further taps.
 */
#include "home/store/cells/IAPCell.h"

#include "foundation/timer/GrandTickTimer.h"
#include "framework/list/UiScrollView.h"
#include "home/store/IAPPurchaseDealer.h"
#include "home/store/cells/IAPCellHelper.h"
#include "home/store/cells/IAPUtil.h"
#include "remote/config/LanguageManager.h"

using Foundation::GrandTickTimer;
using Foundation::TimerCallbackType;

namespace Home {

void IAPCell::InitUi(const Framework::BaseScrollCellMeta::Ptr& meta) {
  _iapMeta = std::static_pointer_cast<IAPCellMeta>(meta);
  _button->Init(Bind(this, &IAPCell::OnClicked));
  _price->SetText(Meta().Product.GetLocalizedPrice());
  ShowCountdown();
  ShowProduct();
}

std::string IAPCell::Title() const {
  return Remote::LanguageManager::Instance().GetTextWithId(Meta().ShopRawMeta.Title, "");
}

void IAPCell::ShowCountdown() {
  if (!_countdown) return;
  _countdown->SetActive(Meta().IsCountDownToEndState());
  if (!Meta().IsCountDownToEndState()) return;
  // Writes the text at once, so that it does not wait for the timer's first call.
  Tick(Foundation::DateTime::Now());
  GrandTickTimer::Instance().AddCallback(TimerCallbackType::UI, Bind(this, &IAPCell::Tick));
}

void IAPCell::Tick(Foundation::DateTime now) {
  _countdownText->SetText(IAPUtil::GetCountDownText(static_cast<int>(Meta().Product.GetTimerRemainTime(now))));
}

void IAPCell::OnCellShow() {
  // Scrolling a cell out and back in does not report it again.
  if (!std::exchange(_alreadyReportIapShow, true)) IAPPurchaseDealer::LogIapShow(Meta().Product.ProductId);
}

void IAPCell::OnClicked() {
  // The order matters: during a drag the exchange is not reached, so a scroll that ends on the
  // cell does not lock it.
  if (Framework::UiScrollView::IsDrag || std::exchange(_isClick, true)) return;
  HandleClick(Bind(this, &IAPCell::TakeClicks));
}

void IAPCell::HandleClick(Engine::Action finished) { IAPCellHelper::CellClick(Meta().Product, std::move(finished)); }

void IAPCell::Release() {
  // The timer must not go on calling a released cell. This runs for cells without a countdown too,
  // which added nothing.
  GrandTickTimer::Instance().RemoveCallback(TimerCallbackType::UI, Bind(this, &IAPCell::Tick));
  BaseScrollCell::Release();
}

void IAPCell::Describe(Engine::TypeBuilder<IAPCell>& type) {
  using T = IAPCell;
  type.Base<BaseScrollCell>();
  type.Members<&T::_button, &T::_price, &T::_countdown, &T::_countdownText>();
}

}  // namespace Home
