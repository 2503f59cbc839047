#pragma once

#include <memory>

#include "player/events/records/ActivityRankingBotInfo.h"
#include "player/events/records/DefaultActivityRecord.h"

namespace Player {

// What the events with simulated competitors have in common.
class RankingRecord : public DefaultActivityRecord {
 public:
  Engine::OrderedMap<int, std::shared_ptr<ActivityRankingBotInfo>> BotInfos;  // by their BotUserId

  void RecordBotInfo(std::shared_ptr<ActivityRankingBotInfo> bot) { BotInfos.Set(bot->BotUserId, bot); }

  void Clear() override {
    DefaultActivityRecord::Clear();
    BotInfos.Clear();
  }
};

}  // namespace Player
