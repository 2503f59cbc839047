#pragma once

#include "engine/scene/Component.h"
#include "player/events/ActivityType.h"

namespace Home {

// Where a product shows how long its live event still sells it. The countdown itself is the events'; without one the
// place stays empty.
class OfferTimerView : public Engine::Component {
 public:
  void Show(bool isCounting);
  void Release();

  static void Describe(Engine::TypeBuilder<OfferTimerView>& type);

 private:
  Player::ActivityType event = Player::ActivityType::WeekendDeal;
};

}  // namespace Home
