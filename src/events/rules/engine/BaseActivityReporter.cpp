/*
 * Gathers the fields that an event's reports have in common, adds what the rules supply, and sends
 * them to the server log. Loop, participation and difficulty are asked for at each report, while
 * the highest task index is read from the reward tables once, at construction.
 */
#include "events/rules/engine/BaseActivityReporter.h"

#include <algorithm>

#include "events/rules/engine/ActivityRows.h"
#include "events/rules/engine/WindowedSystem.h"
#include "player/config/ConfigServerActivityPveRewardRawMeta.h"
#include "player/config/ConfigServerActivityPvpRewardRawMeta.h"
#include "remote/analytics/ServerLog.h"

namespace Events {

namespace {

template <class Row>
int MaxTaskIndex(Player::ActivityType type) {
  // Stays 0 when the event has no rows or only negative indexes.
  int most = 0;
  for (const Row& row : RowsOf<Row>(type)) most = std::max(most, row.TaskIndex);
  return most;
}

int GetMaxTaskIndex(Player::ActivityType type) {
  using RankRow = Player::ConfigServerActivityPvpRewardRawMeta;
  using StageRow = Player::ConfigServerActivityPveRewardRawMeta;
  // Rows of the PVP table take precedence: if there is even one, the PVE table is not looked at.
  return RowsOf<RankRow>(type).empty() ? MaxTaskIndex<StageRow>(type) : MaxTaskIndex<RankRow>(type);
}

}  // namespace

// Asks the rules for the event's type at once, so their info must be constructed before the
// reporter.
BaseActivityReporter::BaseActivityReporter(WindowedSystem& rules)
    : _rules(rules), _maxTaskIndex(GetMaxTaskIndex(rules.GetInfo().GetType())) {}

void BaseActivityReporter::Report(const std::string& name, int taskIndex, std::optional<int> rewardType) const {
  const DefaultInfo& info = _rules.GetInfo();
  // Without a held window the report still goes out, with loop_id 0.
  const auto window = info.GetLoopInfo();
  Engine::Value::Object fields{{"name", info.GetMeta().Name()},
                               {"classic", info.GetMeta().Classic()},
                               {"max_task_index", _maxTaskIndex},
                               {"loop_id", window ? window->Id : 0},
                               {"begin_times", info.GetRepeatJoinCount()},
                               {"difficulty", _rules.GetDifficulty()},
                               {"task_index", taskIndex}};
  if (rewardType) fields.Set("reward_type", *rewardType);
  for (const auto& [field, value] : _rules.GetUniqueFields()) fields.Set(field, value);
  Remote::ServerLog::Log(Remote::Platform::ES, name, fields);
}

}  // namespace Events
