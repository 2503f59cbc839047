/*
 * Closes the success popup and brings the screens behind it up to date before the opener's
 * callback runs.
 */
#include "home/store/results/IAPResultPopupSuccessInfo.h"

#include "home/store/shop/IAPShop.h"
#include "kit/features/IEventFeatures.h"

namespace Home {

void IAPResultPopupSuccessInfo::CloseAndCall(Engine::Action IAPResultPopupSuccessInfoParam::*callback) {
  // Both values are taken before Close, after which the parameter is not read again. The callback
  // comes last, when the shop and the entrances are already settled.
  const bool hasParam = Param() != nullptr;
  const Engine::Action call = hasParam ? Param()->*callback : nullptr;
  Close();
  if (!hasParam) Framework::PopupManager::Instance().Pop<IAPShop>();
  App::IEventFeatures::Current().UpdateEntrances();
  if (call) call();
}

void IAPResultPopupSuccessInfo::Describe(Engine::TypeBuilder<IAPResultPopupSuccessInfo>& type) {
  type.Base<IAPResultPopupInfo>();
  type.Members<&IAPResultPopupSuccessInfo::ContinueButton, &IAPResultPopupSuccessInfo::CloseButton>();
}

}  // namespace Home
