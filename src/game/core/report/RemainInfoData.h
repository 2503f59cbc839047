#pragma once

#include <optional>

#include "player/reward/Reward2.h"

namespace GameCore {

// What is at stake: things collected in this level, or a reward that passing it would win. Reports carry the numbers.
enum class RemainType { None = 0, Resources = 1, Awards = 2 };
enum class RemainSource { WinningStreak = 0, FlowerFestival = 1, TilePass = 2, BountyTreasure = 3, GoldenCup = 4 };

// One thing that the player would lose by giving the level up.
struct RemainInfoData {
  RemainType Type = RemainType::None;
  RemainSource Source = RemainSource::WinningStreak;
  int ShowNum = 0;
  std::optional<Player::Reward2> ShowReward;
};

struct RemainTilePassInfoData : RemainInfoData {
  int ShowIndex = 0;  // the task's place in the pass
};

}  // namespace GameCore
