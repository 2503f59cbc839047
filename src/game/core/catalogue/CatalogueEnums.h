#pragma once

#include "engine/base/ValueTraits.h"

namespace GameCore {

// Whether new tiles may be put on a tile of this model.
enum class StackLimit { None = 0, Up = 1, Down = 2, Both = 3 };

// When a blocker moves by itself: after a tap on a tile, or after a match in the bar.
enum class MoveType { None = 0, Click = 1, Match = 2 };

// How a blocker is cleared: three of it in the bar, by itself once uncovered, or once its condition is met.
enum class MatchType { Normal = 0, Auto = 1, Conditional = 2 };

enum class SkillType {
  Base = 0,
  Bomb = 1,
  Propeller = 2,
  Spring = 3,
  BagBomb = 4,
  MagicTile = 10,
  SuperMagnetoTile = 11
};

// How a debuff leaves its tile by its own rule.
enum class DispelType { Auto = 0, ToBag = 1, Explode = 2, StateChange = 3 };

// Places of the level scene. The board is the core area, the bar of seven slots the bag.
enum class AreaEnum { None = 0, RabbitArea = 1, CoreArea = 2, StageArea = 3, BagArea = 4, TopArea = 5 };

const Engine::EnumNames<StackLimit>& NamesOf(StackLimit);
const Engine::EnumNames<MoveType>& NamesOf(MoveType);
const Engine::EnumNames<MatchType>& NamesOf(MatchType);
const Engine::EnumNames<SkillType>& NamesOf(SkillType);
const Engine::EnumNames<DispelType>& NamesOf(DispelType);
const Engine::EnumNames<AreaEnum>& NamesOf(AreaEnum);

}  // namespace GameCore
