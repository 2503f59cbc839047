#pragma once

namespace Events {

class EventFeatures {
 public:
  // The live events start with the game from now on.
  static void Register();
};

}  // namespace Events
