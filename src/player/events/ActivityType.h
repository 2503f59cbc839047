/*
 * Gives each live event a fixed number and a text name. NamesOf links the two, and generic code
 * finds it by the enum's type, as EnumHelper::GetEnumFromInt does to turn a number into a value.
 */
#pragma once

#include "engine/base/ValueTraits.h"

namespace Player {

// The live events. Tables and the stored event records carry these numbers.
enum class ActivityType {
  // Zero is also the fallback of GetEnumFromInt: a number without an entry, such as 1 or 11,
  // becomes Unknown.
  Unknown = 0,
  // Numbers already in use must keep their meaning, or saved records would point to another event.
  TilePass = 2,
  FlowerFestival = 3,
  GoldenCup = 4,
  BountyTreasure = 5,
  WaterRace = 6,
  // Further treasure hunts. They have no code of their own: tables and templates bring them.
  Ladder7 = 7,
  Ladder8 = 8,
  Ladder9 = 9,
  RemoveAd = 10,
  NoviceIceBreaking = 20,
  UserSurvey = 30,
  WeekendDeal = 40
};

inline const Engine::EnumNames<ActivityType>& NamesOf(ActivityType) {
  // Built at the first call and shared afterwards. An event left out here would come back from
  // GetEnumFromInt as Unknown.
  static const Engine::EnumNames<ActivityType> names{{"Unknown", ActivityType::Unknown},
                                                     {"TilePass", ActivityType::TilePass},
                                                     {"FlowerFestival", ActivityType::FlowerFestival},
                                                     {"GoldenCup", ActivityType::GoldenCup},
                                                     {"BountyTreasure", ActivityType::BountyTreasure},
                                                     {"WaterRace", ActivityType::WaterRace},
                                                     {"Ladder7", ActivityType::Ladder7},
                                                     {"Ladder8", ActivityType::Ladder8},
                                                     {"Ladder9", ActivityType::Ladder9},
                                                     {"RemoveAd", ActivityType::RemoveAd},
                                                     {"NoviceIceBreaking", ActivityType::NoviceIceBreaking},
                                                     {"UserSurvey", ActivityType::UserSurvey},
                                                     {"WeekendDeal", ActivityType::WeekendDeal}};
  return names;
}

}  // namespace Player
