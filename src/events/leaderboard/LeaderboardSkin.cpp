/*
 * Holds one fixed set of names, settings and text ids for each ranking event, so that popup, icon
 * and flow can share their code. They ask Of() with the type of their event instead of branching
 * themselves.
 */
#include "events/leaderboard/LeaderboardSkin.h"

namespace Events {

// Both sets are built on the first call and live until the program ends, so callers may keep the
// reference.
const LeaderboardSkin& LeaderboardSkin::Of(Player::ActivityType type) {
  static const LeaderboardSkin cup{.Popup = "GoldenCupPopup",
                                   .Source = App::PreGamePopupSource::activity_golden_cup,
                                   .CountStep = 1,
                                   .AutoConfirmSwitch = "golden_cup_auto_confirm_switch",
                                   .AutoConfirmLevelCount = "golden_cup_auto_confirm_level_count",
                                   .JoinTip = 151002,
                                   .EnglishJoinTip =
                                       "Win levels to earn cups and compete with other players for "
                                       "amazing rewards!",
                                   .OfflineTip = 151012,
                                   .JoinRewardTitle = 151004,
                                   .JoinRewardTip = 151005};
  // With a CountStep of 3, counts are rounded up: 6 stays 6, and 7 becomes 9. The cup's step of 1
  // changes nothing.
  static const LeaderboardSkin flowers{
      .Popup = "FlowerFestivalPopup",
      .Source = App::PreGamePopupSource::activity_flower_festival,
      .CountStep = 3,
      .AutoConfirmSwitch = "flower_festival_auto_confirm_switch",
      .AutoConfirmLevelCount = "flower_festival_auto_confirm_level_count",
      .JoinTip = 151302,
      .EnglishJoinTip = "Win a level to earn unlimited lives and join the Flower Festival!",
      .OfflineTip = 151312,
      .JoinRewardTitle = 151304,
      .JoinRewardTip = 151305};
  // Every type other than FlowerFestival gets the cup's set, so a new event needs its own case
  // here.
  return type == Player::ActivityType::FlowerFestival ? flowers : cup;
}

}  // namespace Events
