#pragma once

#include "framework/popup/PopupParam.h"
#include "home/store/results/IAPResultPopupInfo.h"

namespace Events {

// Thanks for buying the end of the adverts.
class RemoveAdSuccessPopup : public Home::IAPResultPopupInfo<Framework::PopupNoneParam> {
 public:
  static void Describe(Engine::TypeBuilder<RemoveAdSuccessPopup>& type) { type.Base<IAPResultPopupInfo>(); }

 protected:
  void UpdateUI() override { UpdateUIText(301000, 301001, 301002); }
};

}  // namespace Events
