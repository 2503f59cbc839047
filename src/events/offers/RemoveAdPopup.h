/*
 * Declares a popup without parameters whose two buttons, registered in Describe, close it or start
 * a purchase that ends in Thank.
 */
#pragma once

#include "framework/popup/PopupBaseV2.h"

namespace Events {

// Offers to end the adverts.
class RemoveAdPopup : public Framework::PopupBaseV2<Framework::PopupNoneParam> {
 public:
  static void Describe(Engine::TypeBuilder<RemoveAdPopup>& type);

 protected:
  void OnInit() override;

 private:
  void CloseButtonPressed();
  void BuyButtonPressed();
  void Thank();
};

}  // namespace Events
