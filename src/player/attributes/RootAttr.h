/*
 * Gathers the groups of saved values into one tree: each group is a member that is handed this
 * object as parent, with a name and a number from 1 to 12 that no other group has.
 */
#pragma once

#include "framework/data/attributes/RootAttr.h"
#include "player/attributes/ActivityAttr.h"
#include "player/attributes/AreaAttr.h"
#include "player/attributes/AssetAttr.h"
#include "player/attributes/CurrencyAttr.h"
#include "player/attributes/DailyRewardAttr.h"
#include "player/attributes/GuideAttr.h"
#include "player/attributes/IapAttr.h"
#include "player/attributes/LevelAttr.h"
#include "player/attributes/LifeAttr.h"
#include "player/attributes/PropAttr.h"
#include "player/attributes/StoryAttr.h"
#include "player/attributes/UserGroupAttr.h"

namespace Player {

// Everything that is saved of a player.
class RootAttr : public Framework::RootAttr {
 public:
  RootAttr() : Framework::RootAttr(10000) {}

  // The base is built before the members, so it is ready when the groups receive it; a new group
  // needs an unused number.
  LevelAttr level{this, "level", 1};
  LifeAttr life{this, "life", 2};
  CurrencyAttr currency{this, "currency", 3};
  PropAttr prop{this, "prop", 4};
  AreaAttr area{this, "area", 5};
  IapAttr iap{this, "iap", 6};
  DailyRewardAttr daily_reward{this, "daily_reward", 7};
  GuideAttr guide{this, "guide", 8};
  AssetAttr asset{this, "asset", 9};
  ActivityAttr activity{this, "activity", 10};
  UserGroupAttr usergroup{this, "usergroup", 11};
  StoryAttr story{this, "story", 12};
};

}  // namespace Player
