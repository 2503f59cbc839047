/*
 * Turns the player's recorded level costs and play count into numbers that are looked up by
 * feature name. Costs come from HostPlayer, and the level list in LevelTables tells which of them
 * belong to exam levels.
 */
#include "game/core/level/FeatureValueHelper.h"

#include "foundation/log/LogManager.h"
#include "game/core/host/Host.h"
#include "game/core/level/LevelTables.h"
#include "player/config/ClientConfig.h"
#include "player/config/ConfigLevelListRawMeta.h"

namespace GameCore {

using Player::ClientConfig;

LevelCostInfo FeatureValueHelper::GetLastNExamLevelCostInfo(const LevelTables& tables) {
  LevelCostInfo info;
  info.Levels = ClientConfig::GameIntValue("dda_level_cost_last_n", 0);
  const auto costs = HostPlayer::Current().GetLevelCosts();
  int position = tables.CurrentLevel();
  // The position drops before it is used, and costs are keyed one higher than positions: from 5,
  // the first row is At(4) with its cost under 5. Other levels are passed over without counting
  // towards the limit.
  while (info.ExamLevels < info.Levels && --position >= 0) {
    const LevelTables::ListRow* row = tables.At(position);
    if (!row) break;
    if (row->Dda != Player::DDAType::Exam) continue;
    ++info.ExamLevels;
    info.SumCost += costs.GetOr(position + 1, 0);
  }
  if (info.ExamLevels > 0) {
    // Divides by the exam levels found, not the number asked for, and cuts the fraction: 7 over 3
    // gives 2.
    info.AverageCost = static_cast<int>(static_cast<float>(info.SumCost) / static_cast<float>(info.ExamLevels));
  }
  return info;
}

float FeatureValueHelper::GetValue(const LevelTables& tables, std::string_view featureName) {
  if (featureName == "user_total_cost") return static_cast<float>(HostPlayer::Current().GetAllLevelCost().first);
  if (featureName == "user_total_cost_last_n") return static_cast<float>(GetLastNExamLevelCostInfo(tables).SumCost);
  if (featureName == "level_play_count") return static_cast<float>(tables.PlayCount() + 1);
  Foundation::LogManager::LogFatal("未定义的特征:" + std::string(featureName), nullptr, "DDA",
                                   Foundation::FatalLevel::P1);
  return 0;
}

}  // namespace GameCore
