/*
 * Turns a list position into a playable level. A value test's board takes precedence; without one,
 * the ids chosen for the list row are split into parts. Both ways share the lookup by id, which
 * also picks the variant, and an id missing from the level table yields no part.
 */
#include "game/core/level/LevelInfoProvider.h"

#include "engine/base/Invariant.h"
#include "game/core/level/DupSelectHelper.h"
#include "game/core/level/LevelIdSelectHelper.h"
#include "game/core/level/ValueTestManager.h"
#include "player/config/ConfigLevelListRawMeta.h"

namespace GameCore {

std::optional<LevelInfo> LevelInfoProvider::GetLevelInfoByIndex(int position) const {
  auto level = GetValueTestPartIds(position);
  return level ? level : GetNormalPartIds(position);
}

Player::LevelType LevelInfoProvider::GetLevelTypeByIndex(int position) const {
  const LevelTables::ListRow* row = _tables->At(position);
  // Kinds other than these two are reported as Normal, and so is a position outside the list.
  const bool isHard = row && (row->Type == Player::LevelType::Hard || row->Type == Player::LevelType::SuperHard);
  return isHard ? row->Type : Player::LevelType::Normal;
}

std::optional<LevelInfo> LevelInfoProvider::GetValueTestPartIds(int position) const {
  if (!_valueTest->Switch()) return {};
  // Whatever the test manager answers, only an id found in the level table makes a test level.
  // Otherwise GetLevelInfoByIndex falls back to the list row.
  const auto part = GetLevelRawMetaAndDupParaIndex(_valueTest->TryGetTestLevelId(position));
  if (!part) return {};
  // The other fields keep their defaults, so a test level carries no DDA choice, 0 coins and a
  // multiple of 1.
  return LevelInfo{.LevelType = GetLevelTypeByIndex(position), .PartInfos = {*part}};
}

std::optional<LevelInfo> LevelInfoProvider::GetNormalPartIds(int position) const {
  const LevelTables::ListRow* row = _tables->At(position);
  const LevelIdInfo chosen = LevelIdSelectHelper::GetLevelIdInfo(*_tables, row);
  // A null row gives an empty id, so this check also protects the reads through row below. An id
  // made of separators alone counts as empty too.
  if (chosen.LevelId.find_first_not_of('|') == std::string::npos) return {};
  LevelInfo level{.LevelType = GetLevelTypeByIndex(position),
                  .PartInfos = {},
                  .DDAType = row->Dda,
                  .DDALevelId = chosen.DDALevelId,
                  .LevelCoin = row->LevelCoin,
                  .LevelMultiple = row->RewardCoinMultiple};
  for (const std::string& levelId : Engine::Invariant::Split(chosen.LevelId, '|')) {
    // Unknown ids are skipped: of "A|B" with only B in the table, the level gets one part.
    if (auto part = GetLevelRawMetaAndDupParaIndex(levelId)) level.PartInfos.push_back(std::move(*part));
  }
  return level;
}

std::optional<LevelPartInfo> LevelInfoProvider::GetLevelRawMetaAndDupParaIndex(std::string_view levelId) const {
  const LevelTables::Level* row = _tables->FindLevel(levelId);
  if (!row) return {};
  return LevelPartInfo{*row, DupSelectHelper::GetDupParaIndex(*_tables, *row)};
}

}  // namespace GameCore
