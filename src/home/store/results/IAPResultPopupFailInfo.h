/*
 * Tells the player that a purchase failed and lets the opener react to each button separately.
 * Both buttons close the popup first and then run their own callback, if there is one.
 */
#pragma once

#include "home/store/results/IAPResultPopupInfo.h"

namespace Home {

struct IAPResultPopupFailInfoParam {
  Engine::Action BuyFailContinue;
  Engine::Action BuyFailClose;
};

// The payment was declined, or something went wrong.
class IAPResultPopupFailInfo : public IAPResultPopupInfo<IAPResultPopupFailInfoParam> {
 public:
  static void Describe(Engine::TypeBuilder<IAPResultPopupFailInfo>& type) { type.Base<IAPResultPopupInfo>(); }

 protected:
  void UpdateUI() override { UpdateUIText(301006, 301007, 301008); }
  void ContinueButtonPressed() override { CloseAndCall(&IAPResultPopupFailInfoParam::BuyFailContinue); }
  void CloseButtonPressed() override { CloseAndCall(&IAPResultPopupFailInfoParam::BuyFailClose); }

 private:
  void CloseAndCall(Engine::Action IAPResultPopupFailInfoParam::*callback) {
    // Copied before Close, so that nothing of the popup is read afterwards. A missing parameter
    // means no callback.
    const Engine::Action call = Param() ? Param()->*callback : nullptr;
    Close();
    if (call) call();
  }
};

}  // namespace Home
