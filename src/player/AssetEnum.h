#pragma once

namespace Player {

// Everything a player can own. Reward texts, tables, the stored inventory and reports carry these numbers;
// the hundreds tell the kind.
enum class AssetEnum {
  none = 0,
  coin = 100,
  life = 200,
  unlimited_life = 300,
  star = 401,
  add_skill = 501,
  undo = 502,
  magneto = 503,
  storm = 504,
  spring = 505,
  propeller = 506,
  bag_spring = 507,
  extra_space = 508,
  bag_spring_ad = 509,
  bag_spring_iap = 510,
  bag_spring_1 = 511,
  bag_spring_2 = 512,
  bag_spring_3 = 513,
  bag_spring_4 = 514,
  shuffle = 515,
  extra_space_booster = 601,
  magic_hat = 602,
  super_magneto = 603,
  unlimited_extra_space = 708,
  unlimited_extra_space_booster = 801,
  unlimited_magic_hat = 802,
  unlimited_super_magneto = 803,
  treasure_box = 900,
  story_box = 901,
};

// Bought with coins to go on with a full bar. Each one after the first is dearer.
constexpr bool IsPaidRevive(AssetEnum asset) {
  return asset == AssetEnum::bag_spring || (asset >= AssetEnum::bag_spring_1 && asset <= AssetEnum::bag_spring_4);
}
// Goes on with a full bar, whatever it was paid with.
constexpr bool IsRevive(AssetEnum asset) {
  return IsPaidRevive(asset) || asset == AssetEnum::bag_spring_ad || asset == AssetEnum::bag_spring_iap;
}
// Opens another slot of the bar, also for a limited time.
constexpr bool IsExtraSpace(AssetEnum asset) {
  return asset == AssetEnum::extra_space || asset == AssetEnum::extra_space_booster ||
         asset == AssetEnum::unlimited_extra_space || asset == AssetEnum::unlimited_extra_space_booster;
}

}  // namespace Player
