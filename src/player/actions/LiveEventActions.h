#pragma once

#include "foundation/log/LogManager.h"
#include "framework/data/attributes/ActionCollection.h"
#include "player/events/ILiveEvents.h"

namespace Player {

// Hands on to the live events what happens in the game, and what their screens ask for.
class LiveEventActions {
 public:
  static void AddTo(Framework::ActionCollection& actions);

  // For actions that must not fail with an event: its failure is logged.
  template <class Message>
  static void Tell(Message message) {
    Foundation::LogManager::Guard("a live event failed", Foundation::LogModules::Ferrule, Foundation::FatalLevel::P1,
                                  [&] { message(ILiveEvents::Current()); });
  }
};

}  // namespace Player
