/*
 * Simulates a competitor's score over time. The first call sets the initial score and the clock;
 * later ones add speed times minutes, step by step, choosing the speed anew for each step.
 */
#include "events/rules/engine/ActivityRankingBot.h"

#include <algorithm>

namespace Events {

using Foundation::DateTime;
using Foundation::TimeSpan;
using Player::ActivityRankingBotInfo;

void ActivityRankingBot::UpdateInfo(ActivityRankingBotInfo& info, const DateTime& lastTime,
                                    const ActivityRankingBotEnterModel& player, int stepMinutes) const {
  // LastTime stays as it is here, so seconds short of a minute are not lost but count in a later
  // call.
  if (lastTime - info.LastTime < TimeSpan::FromMinutes(1)) return;
  if (info.LastTime == ActivityRankingBotInfo::DefaultDate()) {
    info.CupNumber = static_cast<float>(_row.InitialValue);
    info.LastTime = lastTime;
    return;
  }
  const TimeSpan whole = TimeSpan::FromMinutes(stepMinutes);
  while (info.LastTime < lastTime) {
    // The last step is cut to what remains: 12 minutes in steps of 5 run as 5, 5 and 2.
    const TimeSpan step = std::min(whole, lastTime - info.LastTime);
    const double speed = GetSpeed(info.GetCupNumber(), player);
    info.CupNumber = static_cast<float>(info.CupNumber + speed * step.TotalMinutes());
    info.LastTime = info.LastTime + step;
  }
}

float ActivityRankingBot::GetSpeed(int score, const ActivityRankingBotEnterModel& player) const {
  const bool isBehind = player.UserCupNumber < score;
  const bool hasPaid = static_cast<float>(_row.TargetCost) * _difficulty <= static_cast<float>(player.UserCost);
  if (hasPaid) return isBehind ? _row.VerySlowV : _row.SlowV;
  return isBehind ? _row.NormalV : _row.QuickV;
}

}  // namespace Events
