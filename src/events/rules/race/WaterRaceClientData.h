#pragma once

#include <string>

#include "foundation/data/DateTime.h"

namespace Events {

// One racer as the rules rank and the screens show it.
struct WaterRaceClientData {
  int Id = 0;  // 0 is the player, 1 to 4 are the competitors
  std::string Name{};
  int MaxScore = 0;     // the target
  float LastScore = 0;  // as the race was shown the last time
  float NowScore = 0;
  Foundation::DateTime FinishTime{};  // of reaching the target; the window's end until then
  int Rank = 0;                       // from 1; 0 before the first ranking
  std::string RewardStr{};            // of that place, empty without one

  bool IsCurrentPlayer() const { return Id == 0; }
  bool HasReward() const { return !RewardStr.empty(); }
  bool HasFinished() const { return NowScore >= static_cast<float>(MaxScore); }
  int GetClientNowScore() const { return static_cast<int>(NowScore); }
  int GetSortNowScore() const { return HasFinished() ? MaxScore : GetClientNowScore(); }
};

}  // namespace Events
