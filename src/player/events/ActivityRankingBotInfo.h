#pragma once

#include <memory>
#include <string>

#include "engine/base/OrderedMap.h"
#include "framework/data/proto/StoredDateTime.h"

namespace Player {

// A simulated competitor of a ranking event.
struct ActivityRankingBotInfo {
  int BotUserId = 0;
  std::string Name;
  float CupNumber = 0;
  Foundation::DateTime LastTime{2000, 1, 1};  // up to which the score is computed

  template <class Form>
  void StoredForm(Form& form) {
    form(1, BotUserId);
    form(2, Name);
    form(3, CupNumber);
    form(4, LastTime);
  }
};

// The record of an event with competitors, by their BotUserId.
class IRecordActivityRankingBotInfo {
 public:
  using Bots = Engine::OrderedMap<int, std::shared_ptr<ActivityRankingBotInfo>>;

  virtual ~IRecordActivityRankingBotInfo() = default;
  virtual void RecordBotInfo(std::shared_ptr<ActivityRankingBotInfo> info) = 0;
  virtual Bots& LoadBotInfos() = 0;  // the live ones
  virtual void ClearBotInfos() = 0;
};

}  // namespace Player
