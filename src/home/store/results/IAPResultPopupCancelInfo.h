/*
 * Gives the result popup its three texts for a cancelled purchase. It takes no parameter and keeps
 * the base's buttons, which just close it.
 */
#pragma once

#include "framework/popup/PopupParam.h"
#include "home/store/results/IAPResultPopupInfo.h"

namespace Home {

// The player has changed their mind.
class IAPResultPopupCancelInfo : public IAPResultPopupInfo<Framework::PopupNoneParam> {
 public:
  static void Describe(Engine::TypeBuilder<IAPResultPopupCancelInfo>& type) { type.Base<IAPResultPopupInfo>(); }

 protected:
  void UpdateUI() override { UpdateUIText(301003, 301004, 301005); }
};

}  // namespace Home
