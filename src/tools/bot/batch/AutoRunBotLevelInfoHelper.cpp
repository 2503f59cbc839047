/*
 * Turns the rows of autobot.csv into the variants that a batch plays, and a variant into a level.
 * A row holds ranges, which are expanded into all their combinations. ParseRangeStr answers
 * unusable text with an empty list, which leaves the row without variants, and
 * GetAutoRunLevelInfos logs such rows.
 */
#include "tools/bot/batch/AutoRunBotLevelInfoHelper.h"

#include <filesystem>

#include "engine/base/Invariant.h"
#include "foundation/data/CSVUtils.h"
#include "foundation/log/LogManager.h"
#include "game/core/level/LevelInfoUtils.h"
#include "tools/bot/LevelBotUtils.h"
#include "tools/bot/batch/LevelBotBatchUtil.h"

namespace Tools {

using Engine::Invariant::ToInt;
using Foundation::FatalLevel;
using Foundation::LogManager;

namespace {
constexpr int FirstRow = 3;  // after the names, the types and a remark

void LogFault(const std::string& message) {
  LogManager::LogFatal(message, nullptr, LevelBotUtils::LogModule, FatalLevel::P0);
}
}  // namespace

AutoRunBotLevelInfoHelper::LevelInfos AutoRunBotLevelInfoHelper::GetAutoRunLevelInfos() {
  const std::string path = (LevelBotBatchUtil::AssetsFolder() / "autobot.csv").string();
  if (!std::filesystem::exists(path)) {
    LogFault(path + " not exist");
    return {};
  }
  LevelInfos all;
  for (const auto& row : Foundation::CSVUtils::ModelListWithPath<AutoRunBotLevelMeta>(path, FirstRow)) {
    const LevelInfos variants = GetAutoRunBotLevelInfoFromMeta(*row);
    // A faulty row adds nothing, and the rows after it are still read.
    if (variants.empty()) {
      LogFault("AutoRunBot autobot.csv error " + row->TemplateId + "," + row->TileTypeRange + "," +
               row->RandomSeedRange + "," + row->TowerLuckyRange + "," + row->TileTypeCountBRange + "," +
               row->PlayTimes + "," + row->ExpandOneInBag);
    }
    all.insert(all.end(), variants.begin(), variants.end());
  }
  return all;
}

AutoRunBotLevelInfoHelper::LevelInfos AutoRunBotLevelInfoHelper::GetAutoRunBotLevelInfoFromMeta(
    const AutoRunBotLevelMeta& row) {
  LevelInfos variants;
  AutoRunBotLevelInfo variant{.TemplateId = row.TemplateId, .PlayTimes = ToInt(row.PlayTimes).value_or(0)};
  // PlayTimes that is not a number has become 0 above, so it is refused here as well.
  if (variant.TemplateId.empty() || variant.PlayTimes < 1) return variants;
  // Types 3-4, seeds 1-5 and 0-0 for the other three give 2 * 5 = 10 variants, with ExpandOneInBag
  // changing fastest. One empty range is enough to leave the whole row without variants.
  for (const int tileTypeCount : ParseRangeStr(row.TileTypeRange)) {
    variant.TileTypeCount = tileTypeCount;
    for (const int randomSeed : ParseRangeStr(row.RandomSeedRange)) {
      variant.RandomSeed = randomSeed;
      for (const int towerLucky : ParseRangeStr(row.TowerLuckyRange)) {
        variant.TowerLucky = towerLucky;
        for (const int tileTypeCountB : ParseRangeStr(row.TileTypeCountBRange)) {
          variant.TileTypeCountB = tileTypeCountB;
          for (const int expandOneInBag : ParseRangeStr(row.ExpandOneInBag)) {
            variant.ExpandOneInBag = expandOneInBag;
            variants.push_back(variant);
          }
        }
      }
    }
  }
  return variants;
}

// 3-5 gives 3, 4 and 5. A single value has to be written as 7-7, because 7 alone is one piece and
// gives nothing; neither does a range that runs backwards, such as 5-3.
std::vector<int> AutoRunBotLevelInfoHelper::ParseRangeStr(const std::string& text) {
  std::vector<int> numbers;
  const std::vector<std::string> pieces = Engine::Invariant::Split(text, '-');
  if (pieces.size() < 2) return numbers;
  const auto first = ToInt(pieces[0]);
  const auto last = ToInt(pieces[1]);
  if (!first || !last) return numbers;
  // The 64-bit counter can step past the largest int, so a range that ends there still stops.
  for (int64_t number = *first; number <= *last; ++number) numbers.push_back(static_cast<int>(number));
  return numbers;
}

GameCore::LevelInfo AutoRunBotLevelInfoHelper::ParseAutoRunLevelInfo(const AutoRunBotLevelInfo& variant) {
  GameCore::LevelInfo level;
  level.LevelMultiple = 0;
  // The level has this one part. PlayTimes and ExpandOneInBag are not passed on and stay with the
  // variant.
  level.PartInfos = {GameCore::LevelInfoUtils::CreateLevelManually(
      variant.TemplateId, variant.TileTypeCount, variant.RandomSeed, variant.TowerLucky, variant.TileTypeCountB)};
  return level;
}

}  // namespace Tools
