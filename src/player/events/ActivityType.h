#pragma once

namespace Player {

// The live events. Tables and the stored event records carry these numbers.
enum class ActivityType {
  Unknown = 0,
  TilePass = 2,
  FlowerFestival = 3,
  GoldenCup = 4,
  BountyTreasure = 5,
  WaterRace = 6,
  RemoveAd = 10,
  NoviceIceBreaking = 20,
  UserSurvey = 30,
  WeekendDeal = 40
};

}  // namespace Player
