/*
 * Gives the rules plain int constants for asset ids, whereas HostPlayer takes Player::AssetEnum
 * and casts it to int for its lookups.
 */
#pragma once

// Ids of the player's assets that the rules know by name.
namespace GameCore::AssetIds {

inline constexpr int None = 0;
inline constexpr int Coin = 100;

inline constexpr int AddSkill = 501;
inline constexpr int Undo = 502;
inline constexpr int Magneto = 503;
inline constexpr int Storm = 504;
inline constexpr int Spring = 505;
inline constexpr int Propeller = 506;
inline constexpr int BagSpring = 507;
inline constexpr int ExtraSpace = 508;
inline constexpr int BagSpringAd = 509;
inline constexpr int BagSpringIap = 510;
inline constexpr int BagSpring1 = 511;
inline constexpr int BagSpring2 = 512;
inline constexpr int BagSpring3 = 513;
inline constexpr int BagSpring4 = 514;
inline constexpr int Shuffle = 515;

// The ids have gaps, such as 515 to 601 and 603 to 708, so they suit neither a loop over a range
// nor use as an array index.
inline constexpr int ExtraSpaceBooster = 601;
inline constexpr int MagicHat = 602;
inline constexpr int SuperMagneto = 603;
inline constexpr int UnlimitedExtraSpace = 708;
inline constexpr int UnlimitedExtraSpaceBooster = 801;
inline constexpr int UnlimitedMagicHat = 802;
inline constexpr int UnlimitedSuperMagneto = 803;

}  // namespace GameCore::AssetIds
