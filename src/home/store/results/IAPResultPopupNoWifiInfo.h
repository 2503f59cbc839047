#pragma once

#include "framework/popup/PopupParam.h"
#include "home/store/results/IAPResultPopupInfo.h"

namespace Home {

// Nothing can be bought without a network.
class IAPResultPopupNoWifiInfo : public IAPResultPopupInfo<Framework::PopupNoneParam> {
 public:
  static void Describe(Engine::TypeBuilder<IAPResultPopupNoWifiInfo>& type) { type.Base<IAPResultPopupInfo>(); }

 protected:
  void UpdateUI() override { UpdateUIText(301009, 301010, 301011); }
};

}  // namespace Home
