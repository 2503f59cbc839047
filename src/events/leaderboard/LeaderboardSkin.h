#pragma once

#include "kit/features/IHomeFeatures.h"
#include "player/events/ActivityType.h"

namespace Events {

// In what the screens of the cup and the flower festival differ, apart from their templates.
struct LeaderboardSkin {
  const char* Popup;
  App::PreGamePopupSource Source;  // of the levels that the popup leads to
  int CountStep;                   // of the counts in the table: flowers come three at a time

  // Settings of the client: whether the result comes by itself, and how many won levels after the end.
  const char* AutoConfirmSwitch;
  const char* AutoConfirmLevelCount;

  // Texts
  int JoinTip;
  const char* EnglishJoinTip;  // without a row
  int OfflineTip;
  int JoinRewardTitle;
  int JoinRewardTip;

  int ShownCount(int count) const { return (count + CountStep - 1) / CountStep * CountStep; }

  static const LeaderboardSkin& Of(Player::ActivityType type);
};

}  // namespace Events
