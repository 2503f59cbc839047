#pragma once

#include "kit/features/IEventFeatures.h"

namespace Events {

// What the home screen and the shop get from the live events.
class EventFeatures : public App::IEventFeatures {
 public:
  // Makes the components of this folder known and starts the live events with the game from now on.
  static void Register();

  void UpdateEntrances() override;
  void TryToShowUserSurvey(Engine::Action finished) override;
};

}  // namespace Events
