/*
 * Shows the pass on the strip and sends a tap on to the popup that sells it. The popup has two
 * actions for success and one that is handed to Push; a shared flag turns them into a single
 * answer for the base class.
 */
#include "home/store/banner/IAPBannerPassCell.h"

#include "foundation/data/ValueUtils.h"
#include "framework/popup/PopupManager.h"
#include "kit/features/TilePassBuyPopupParam.h"
#include "remote/config/LanguageManager.h"

namespace Home {

void IAPBannerPassCell::UpdateUi(const Framework::UiPageViewMeta::Ptr& meta) {
  BaseIAPBannerCell::UpdateUi(meta);
  int buttonId = 0;
  // The table gives the button's text id as a string; "Activate" is the text to fall back on.
  Foundation::ValueUtils::IntTryParse(Meta().RawMeta.ButtonId, buttonId);
  _buttonText->SetText(Remote::LanguageManager::Instance().GetTextWithId(buttonId, "Activate"));
}

void IAPBannerPassCell::HandleCellClick(Engine::Action cellFail, Engine::Action cellSucceed) {
  UseLabels();
  // Shared by the actions below, which are kept by the popup after this method has returned, so
  // the flag cannot live on the stack.
  const auto isBought = std::make_shared<bool>(false);
  const auto succeed = [isBought, cellSucceed] {
    // Both success actions lead here, and only the first call passes the purchase on.
    if (!std::exchange(*isBought, true)) cellSucceed();
  };
  auto param = std::make_shared<App::TilePassBuyPopupParam>();
  param->BuySuccessContinue = succeed;
  param->BuySuccessClose = succeed;
  param->IapMedia = Meta().IapMedia;
  param->IapSource = Meta().IapMedia;
  Framework::PopupManager::Instance().Push("TilePassBuyPopup", param, [isBought, cellFail] {
    // After a purchase this stays silent, or the strip would hear of a refusal as well.
    if (!*isBought) cellFail();
  });
}

void IAPBannerPassCell::Describe(Engine::TypeBuilder<IAPBannerPassCell>& type) {
  type.Base<BaseIAPBannerCell>();
  type.Members<&IAPBannerPassCell::_buttonText>();
}

}  // namespace Home
