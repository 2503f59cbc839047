#pragma once

#include "engine/base/Delegate.h"
#include "home/store/PurchaseProduct.h"
#include "player/events/ActivityType.h"

namespace Events {

// What a live event sells, and as what its screens report it.
struct Offer {
  Player::ActivityType Event;
  const char* GroupId;      // of its products
  const char* PopupSource;  // from where the popup sells
  const char* IapMedia;

  static const Offer RemoveAd;
  static const Offer Newcomers;
  static const Offer Weekend;

  std::optional<Home::PurchaseProduct> GetProduct() const;  // on offer now
  void Label(const char* source) const;                     // what is shown or bought from here on
  // Why nothing was bought the store says itself.
  void Buy(const char* source, Engine::Action succeeded) const;
};

}  // namespace Events
