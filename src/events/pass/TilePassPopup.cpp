/*
 * Shows the ladder of the pass and plays what was gained since the last look. WillAppear takes two
 * pictures, the present one and the one seen before, draws the older and starts GoOn, which moves
 * the bar and the ladder to the present and saves it. WillDisappear cuts that short and saves as
 * well. The pay button leads to TilePassBuyPopup, which is handed the closing of this popup for
 * after a purchase.
 */
#include "events/pass/TilePassPopup.h"

#include "events/pass/TilePassBuyPopup.h"
#include "events/pass/TilePassHistory.h"
#include "events/rules/track/TilePassSystem.h"
#include "framework/popup/PopupManager.h"
#include "home/store/IAPHelper.h"
#include "home/store/IAPManager.h"
#include "home/store/IAPPurchaseDealer.h"
#include "kit/features/TilePassIconHelper.h"
#include "player/Request.h"
#include "remote/config/LanguageManager.h"

namespace Events {

using App::TilePassIconHelper;
using Framework::PopupManager;
using Player::ActivityType;

namespace {
constexpr const char* Source = "tile_pass_popup";
TilePassSystem& Pass() { return Player::Request::GetSystem<TilePassSystem>(ActivityType::TilePass); }

// Missing info does not count as over.
bool IsOver() {
  const auto* info = Player::Request::GetInfo<Player::IInfo>(ActivityType::TilePass);
  return info && info->GetState() == Player::ActivityState::Expired;
}
}  // namespace

void TilePassPopup::OnInit() {
  // With the flag down the icon no longer holds its ring full; CloseButtonPressed then has it
  // redrawn.
  TilePassIconHelper::SetShouldShowOpen(false);
  Home::IAPManager::Instance().SetUiSource(Source);
  Home::IAPManager::Instance().SetIapMedia(Source);
  Home::IAPPurchaseDealer::LogIapShow(Home::IAPHelper::GetProductIdFromGroupId("tile_pass"));
  Player::Ferrule::DoAction("tile_pass_popup_shown");
}

void TilePassPopup::WillAppear() {
  const TilePassPopupData present = TilePassPopupData::GetData();
  const TilePassPopupData seen = TilePassHistory::Read(present);
  // Remembers which pass the ladder shows, so that ActiveButtonPressed can tell when another has
  // taken its place.
  _end = present.TimeLoopInfo.EndTime;
  _scrollView->Show(seen);
  _progressBar->Show(seen);
  _stateView->Init(ActivityType::TilePass, Bind(this, &TilePassPopup::UpdateForTimer));
  // The text and the pay button show the present at once; only the bar and the ladder begin in the
  // past.
  ShowState(present);
  StartRoutine(GoOn(seen, present));
}

// The pictures come by value because the routine outlives the call: references to the locals of
// WillAppear would dangle after the first wait.
Engine::Routine TilePassPopup::GoOn(TilePassPopupData seen, TilePassPopupData present) {
  const auto fills = seen.GetFills(present);
  const bool isFurther = seen.FirstUndoIndex < present.FirstUndoIndex;
  if (!fills.empty() || isFurther) {
    constexpr float SecondsToLook = 0.4f;
    _asgMask->SetActive(true);
    co_await Engine::Seconds(SecondsToLook);
    // The fills play one after another, and the ladder moves on only when the bar is done.
    for (const TilePassFill& fill : fills) co_await _progressBar->Play(fill);
    if (isFurther) co_await _scrollView->GoOn(seen.FirstUndoIndex, present.FirstUndoIndex);
    _asgMask->SetActive(false);
  }
  // This runs with or without motion, so both views end on the present whatever was played.
  _progressBar->Show(present);
  _scrollView->UpdateCells(present);
  TilePassHistory::Save(present);
  // The pointer leads into present, which the routine itself holds.
  const TilePassCellMeta* forgotten = IsOver() ? present.FirstToClaim() : nullptr;
  if (forgotten) _scrollView->MoveTo(forgotten->ShowIndex);  // the next pass waits for that
}

// What is under way ends here; the next look begins with the truth.
void TilePassPopup::WillDisappear() {
  // Stopped first, so that GoOn cannot go on with views that are released below.
  StopRoutines();
  // GoOn may have been stopped between raising the mask and lowering it.
  _asgMask->SetActive(false);
  _stateView->Release();
  _textBubblePopup->OnClickClose();
  _boxBubblePopup->OnClickClose();
  _scrollView->Release();
  // The data is read afresh, because it may have changed since WillAppear. Even when the motion
  // was cut short, the next look does not replay it.
  TilePassHistory::Save(TilePassPopupData::GetData());
}

void TilePassPopup::ShowState(const TilePassPopupData& picture) {
  auto& texts = Remote::LanguageManager::Instance();
  _stateViewText->SetText(picture.UnClaimedCount > 0 ? texts.GetTextWithId(151103, "Finished")
                                                     : texts.GetTextWithId(151102, "Completed"));
  _payButton->SetActive(Pass().TilePassCanPurchase());
  _payIcon->SetActive(picture.IsPurchased);
}

void TilePassPopup::ActiveButtonPressed() {
  if (!Pass().TilePassCanPurchase()) return;
  // With the last reward of a finished pass the next one has begun: its ladder comes before its purchase.
  if (TilePassPopupData::GetData().TimeLoopInfo.EndTime != _end) return WillAppear();
  auto param = std::make_shared<App::TilePassBuyPopupParam>();
  param->IapMedia = param->IapSource = Source;
  // TilePassBuyPopup passes this on to its success popup, because it is gone itself by then.
  param->BuySuccessClose = Bind(this, &TilePassPopup::CloseButtonPressed);
  PopupManager::Instance().Push<TilePassBuyPopup>(param);
}

void TilePassPopup::CloseButtonPressed() {
  PopupManager::Instance().Pop(this);
  // The icon may still show the full ring from before OnInit lowered the flag.
  TilePassIconHelper::UpdateIconView();
}

void TilePassPopup::Describe(Engine::TypeBuilder<TilePassPopup>& type) {
  using T = TilePassPopup;
  type.Base<PopupBase>();
  type.Members<&T::_maskCollider, &T::_scrollView, &T::_progressBar, &T::_stateView, &T::_stateViewText, &T::_payButton,
               &T::_payIcon, &T::_asgMask, &T::_textBubblePopup, &T::_boxBubblePopup, &T::ActiveButtonPressed,
               &T::CloseButtonPressed>();
}

}  // namespace Events
