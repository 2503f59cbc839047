#pragma once

#include "game/core/record/ITileActionModel.h"
#include "game/core/service/PartServices.h"

namespace GameCore {

// What every rule takes first: the services, and the record list of the running tap or prop use.
struct RuleContext : PartServices {
  RuleContext(const PartServices& services, ActionList& actions) : PartServices(services), Actions(actions) {}
  ActionList& Actions;
};

}  // namespace GameCore
