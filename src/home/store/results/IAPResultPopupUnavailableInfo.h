#pragma once

#include "framework/popup/PopupParam.h"
#include "home/store/results/IAPResultPopupInfo.h"

namespace Home {

// The product or the whole store cannot be had now.
class IAPResultPopupUnavailableInfo : public IAPResultPopupInfo<Framework::PopupNoneParam> {
 public:
  static void Describe(Engine::TypeBuilder<IAPResultPopupUnavailableInfo>& type) { type.Base<IAPResultPopupInfo>(); }

 protected:
  void UpdateUI() override { UpdateUIText(301006, 301007, 301008); }
};

}  // namespace Home
