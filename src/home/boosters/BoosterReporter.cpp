/*
 * Books each booster that enters a level as used, once per piece, with the prop report and with
 * the player's data. Chosen and won boosters take the same path but differ in the action and
 * source they are booked under. A missing winning streak reward books nothing.
 */
#include "home/boosters/BoosterReporter.h"

#include "game/core/report/PropReportHelper.h"
#include "player/Ferrule.h"

using GameCore::PropReportHelper;
using Player::AssetEnum;
using Player::Ferrule;
using Player::Reward2;

namespace Home {

namespace {

const std::string SourcePreGame = "pregame_popup";
const std::string SourceWinning = "winning_streak";

// Once for each single booster.
template <class Use>
void ForEachBooster(const Reward2& reward, const Use& use) {
  // An asset with a value of 3 calls use three times, and one with 0 not at all.
  for (const Player::Asset2& asset : reward.Content) {
    for (int i = 0; i < asset.Value; ++i) use(static_cast<AssetEnum>(asset.AssetId));
  }
}

}  // namespace

void BoosterReporter::UseAndReport(const Reward2& preGame, const std::optional<Reward2>& winning) const {
  ReportPreGameInfo(preGame);
  if (winning) ReportWinningStreakInfo(*winning);
}

void BoosterReporter::ReportPreGameInfo(const Reward2& reward) const {
  ForEachBooster(reward, [](AssetEnum booster) {
    PropReportHelper::PropUse(booster);
    Ferrule::DoAction("use_prop", booster, SourcePreGame);
  });
}

void BoosterReporter::ReportWinningStreakInfo(const Reward2& reward) const {
  ForEachBooster(reward, [](AssetEnum booster) {
    PropReportHelper::PropUse(booster);
    // Won boosters have an action of their own, apart from the use_prop of chosen ones.
    Ferrule::DoAction("use_won_prop", booster, SourceWinning);
  });
}

}  // namespace Home
