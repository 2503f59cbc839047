#pragma once

#include "game/core/record/ITileActionModel.h"

namespace GameCore {

class CustomRandom;
class IBagDataService;
class IBlockerDataService;
class IExpansionBagDataService;
class IGameDataService;
class IPropDataService;
class ISkillDataService;
class IStageDataService;
class ITileDataService;

// The services of the running part, as the rules see them.
struct PartServices {
  IGameDataService& Game;
  ITileDataService& Tile;
  IExpansionBagDataService& ExpansionBag;
  IStageDataService& Stage;
  IBagDataService& Bag;
  IPropDataService& Prop;
  ISkillDataService& Skill;
  IBlockerDataService& Blocker;
  CustomRandom& Random;  // seeded: every draw changes the rest of the part
};

// What every rule takes first: the services, and the record list of the running tap or prop use.
struct RuleContext : PartServices {
  RuleContext(const PartServices& services, ActionList& actions) : PartServices(services), Actions(actions) {}
  ActionList& Actions;
};

}  // namespace GameCore
