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
}  // namespace

void TilePassPopup::OnInit() {
  TilePassIconHelper::SetShouldShowOpen(false);
  Home::IAPManager::Instance().SetUiSource(Source);
  Home::IAPManager::Instance().SetIapMedia(Source);
  Home::IAPPurchaseDealer::LogIapShow(Home::IAPHelper::GetProductIdFromGroupId("tile_pass"));
  Player::Ferrule::DoAction("tile_pass_popup_shown");
}

void TilePassPopup::WillAppear() {
  scrollView->SetTop(maskCollider->Size().Y);
  const TilePassPopupData present = TilePassPopupData::GetData();
  const TilePassPopupData seen = TilePassHistory::Read(present);
  scrollView->Show(seen);
  progressBar->Show(seen);
  stateView->Init(ActivityType::TilePass, Bind(this, &TilePassPopup::UpdateForTimer));
  ShowState(present);
  StartRoutine(GoOn(seen, present));
}

Engine::Routine TilePassPopup::GoOn(TilePassPopupData seen, TilePassPopupData present) {
  const auto fills = seen.GetFills(present);
  const bool isFurther = seen.FirstUndoIndex < present.FirstUndoIndex;
  if (!fills.empty() || isFurther) {
    constexpr float SecondsToLook = 0.4f;
    asgMask->SetActive(true);
    co_await Engine::Seconds(SecondsToLook);
    for (const TilePassFill& fill : fills) co_await progressBar->Play(fill);
    if (isFurther) co_await scrollView->GoOn(seen.FirstUndoIndex, present.FirstUndoIndex);
    asgMask->SetActive(false);
  }
  progressBar->Show(present);
  scrollView->UpdateCells(present);
  TilePassHistory::Save(present);
}

// What is under way ends here; the next look begins with the truth.
void TilePassPopup::WillDisappear() {
  StopRoutines();
  asgMask->SetActive(false);
  stateView->Release();
  textBubblePopup->OnClickClose();
  boxBubblePopup->OnClickClose();
  scrollView->Release();
  TilePassHistory::Save(TilePassPopupData::GetData());
}

void TilePassPopup::ShowState(const TilePassPopupData& picture) {
  auto& texts = Remote::LanguageManager::Instance();
  stateViewText->SetText(picture.UnClaimedCount > 0 ? texts.GetTextWithId(151103, "Finished")
                                                    : texts.GetTextWithId(151102, "Completed"));
  payButton->SetActive(Pass().TilePassCanPurchase());
  payIcon->SetActive(picture.IsPurchased);
}

void TilePassPopup::ActiveButtonPressed() {
  if (!Pass().TilePassCanPurchase()) return;
  auto param = std::make_shared<App::TilePassBuyPopupParam>();
  param->IapMedia = param->IapSource = Source;
  param->BuySuccessClose = Bind(this, &TilePassPopup::CloseButtonPressed);
  PopupManager::Instance().Push<TilePassBuyPopup>(param);
}

void TilePassPopup::CloseButtonPressed() {
  PopupManager::Instance().Pop(this);
  TilePassIconHelper::UpdateIconView();
}

void TilePassPopup::Describe(Engine::TypeBuilder<TilePassPopup>& type) {
  using T = TilePassPopup;
  type.Base<PopupBase>();
  type.Members<&T::maskCollider, &T::scrollView, &T::progressBar, &T::stateView, &T::stateViewText, &T::payButton,
               &T::payIcon, &T::asgMask, &T::textBubblePopup, &T::boxBubblePopup, &T::ActiveButtonPressed,
               &T::CloseButtonPressed>();
}

}  // namespace Events
