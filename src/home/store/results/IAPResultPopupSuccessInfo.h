#pragma once

#include "home/store/results/IAPResultPopupInfo.h"

namespace Home {

struct IAPResultPopupSuccessInfoParam {
  Engine::Action BuySuccessContinue;
  Engine::Action BuySuccessClose;
};

// Bought. Without a parameter it closes the shop as well, so that the player is back where they came from.
class IAPResultPopupSuccessInfo : public IAPResultPopupInfo<IAPResultPopupSuccessInfoParam> {
 public:
  static void Describe(Engine::TypeBuilder<IAPResultPopupSuccessInfo>& type);

 protected:
  void UpdateUI() override { UpdateUIText(301000, 301001, 301002); }

 private:
  void ContinueButton() { CloseAndCall(&IAPResultPopupSuccessInfoParam::BuySuccessContinue); }
  void CloseButton() { CloseAndCall(&IAPResultPopupSuccessInfoParam::BuySuccessClose); }
  void CloseAndCall(Engine::Action IAPResultPopupSuccessInfoParam::*callback);
};

}  // namespace Home
