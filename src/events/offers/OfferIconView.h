#pragma once

#include "engine/text/TextView.h"
#include "events/entrance/BaseActivityIconView.h"
#include "events/offers/Offer.h"

namespace Events {

// The icon of an event that sells a bundle for some time: the discount and the countdown.
class OfferIconView : public BaseActivityIconView {
 public:
  bool IconEnabled() override;

  static void Describe(Engine::TypeBuilder<OfferIconView>& type);

 protected:
  void Refresh() override;
  bool HasExclamationMark() override { return false; }
  void IconPressed() override;

 private:
  const Offer& GetOffer() const;

  // The tag on the side towards the middle of the screen.
  Engine::Ref<Engine::Node> _leftTag, _rightTag;
  std::vector<Engine::Ref<Engine::TextView>> _discountTexts;
};

}  // namespace Events
