#pragma once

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

}  // namespace GameCore
