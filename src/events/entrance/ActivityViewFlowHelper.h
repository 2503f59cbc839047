#pragma once

#include "kit/flow/FlowChanceManager.h"

namespace Events {

// What the live events show by themselves when the player comes home. "config_client_flow_chance" orders the steps;
// each shows something and reports the end, or reports it at once when it has nothing to show.
class ActivityViewFlowHelper {
 public:
  static void RegisterPopupViewFlow();
  static void RegisterIconCollectAnim(App::FlowChanceAction play);
};

}  // namespace Events
