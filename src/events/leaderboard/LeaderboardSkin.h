#pragma once

#include "kit/features/IHomeFeatures.h"
#include "player/events/ActivityType.h"

namespace Events {

// In what the screens of the cup and the flower festival differ, apart from their templates.
struct LeaderboardSkin {
  App::PreGamePopupSource Source;  // of the levels that its popups lead to

  // Settings of the client: whether the result comes by itself, and how many won levels after the end.
  const char* AutoConfirmSwitch;
  const char* AutoConfirmLevelCount;

  // Texts
  int JoinTip;
  int OfflineTip;
  int JoinRewardTitle;
  int JoinRewardTip;

  static const LeaderboardSkin& Of(Player::ActivityType type);
};

}  // namespace Events
