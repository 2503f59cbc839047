/*
 * Numbers the steps of a player and maps props to these numbers through a table. The numbers are
 * written into replay texts, so a changed or reused value would give existing records another
 * meaning.
 */
#pragma once

#include <utility>

#include "player/AssetEnum.h"

namespace GameCore {

// The steps of a player, as recorded levels number them.
enum class UserActionType {
  Unknown = 0,
  // Has no row in the table, since taps are recorded with this value directly.
  ClickTile = 1,
  PropUndo = 2,
  PropPropeller = 3,
  PropSpring = 4,
  PropMagnet = 5,
  Revive = 6,  // never recorded: a revive counts as its prop
  ExtraSpaceBooster = 7,
  PropExtraSpace = 8,
  PropBagSpring = 9,
  PropBagSpringAd = 10,
  PropBagSpringIap = 11,
  PropUnlimitedExtraSpace = 12,
  PropBagSpring1 = 13,
  PropBagSpring2 = 14,
  PropBagSpring3 = 15,
  PropBagSpring4 = 16,
  // A new prop needs an unused number and a row in PropsOfUserActions; without the row it is
  // recorded as 0.
  PropShuffle = 17,
};

// The prop of each step; other props are recorded as Unknown.
inline constexpr std::pair<UserActionType, Player::AssetEnum> PropsOfUserActions[] = {
    {UserActionType::PropUndo, Player::AssetEnum::undo},
    {UserActionType::PropPropeller, Player::AssetEnum::propeller},
    {UserActionType::PropSpring, Player::AssetEnum::spring},
    {UserActionType::PropMagnet, Player::AssetEnum::magneto},
    {UserActionType::ExtraSpaceBooster, Player::AssetEnum::extra_space_booster},
    {UserActionType::PropExtraSpace, Player::AssetEnum::extra_space},
    {UserActionType::PropBagSpring, Player::AssetEnum::bag_spring},
    {UserActionType::PropBagSpringAd, Player::AssetEnum::bag_spring_ad},
    {UserActionType::PropBagSpringIap, Player::AssetEnum::bag_spring_iap},
    {UserActionType::PropUnlimitedExtraSpace, Player::AssetEnum::unlimited_extra_space},
    {UserActionType::PropBagSpring1, Player::AssetEnum::bag_spring_1},
    {UserActionType::PropBagSpring2, Player::AssetEnum::bag_spring_2},
    {UserActionType::PropBagSpring3, Player::AssetEnum::bag_spring_3},
    {UserActionType::PropBagSpring4, Player::AssetEnum::bag_spring_4},
    {UserActionType::PropShuffle, Player::AssetEnum::shuffle},
};

// Walks the table and takes the first row with the prop, so undo gives PropUndo, which is 2. Each
// asset has one row, so their order does not matter. ClickTile and Revive have none and cannot
// come out.
constexpr UserActionType GetUserActionTypeFromPropType(Player::AssetEnum prop) {
  for (const auto& [action, itsProp] : PropsOfUserActions) {
    if (itsProp == prop) return action;
  }
  return UserActionType::Unknown;
}

}  // namespace GameCore
