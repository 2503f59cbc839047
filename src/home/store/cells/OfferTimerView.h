#pragma once

#include "engine/scene/Component.h"
#include "player/events/ActivityType.h"

namespace Home {

// Runs the countdown below it, as long as it is shown, to the end of the live event that sells a product.
class OfferTimerView : public Engine::Component {
 public:
  void OnEnabled() override;
  void OnDisabled() override;

  static void Describe(Engine::TypeBuilder<OfferTimerView>& type);

 private:
  Player::ActivityType _event{};
};

}  // namespace Home
