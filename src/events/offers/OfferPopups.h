#pragma once

#include "events/offers/OfferPopup.h"

namespace Events {

// The newcomers' bundle, in two looks.
class NoviceIceBreakingPopup : public OfferPopup {
 public:
  NoviceIceBreakingPopup() : OfferPopup(Offer::Newcomers) {}
  static void Describe(Engine::TypeBuilder<NoviceIceBreakingPopup>& type) { type.Base<OfferPopup>(); }
};
class NoviceIceBreakingPopupV2 : public OfferPopup {
 public:
  NoviceIceBreakingPopupV2() : OfferPopup(Offer::Newcomers) {}
  static void Describe(Engine::TypeBuilder<NoviceIceBreakingPopupV2>& type) { type.Base<OfferPopup>(); }
};

// The weekend's bundle. Once opened it no longer comes by itself.
class WeekendDealPopup : public OfferPopup {
 public:
  WeekendDealPopup() : OfferPopup(Offer::Weekend) {}
  static void Describe(Engine::TypeBuilder<WeekendDealPopup>& type) { type.Base<OfferPopup>(); }

 protected:
  void OnInit() override;
};

}  // namespace Events
