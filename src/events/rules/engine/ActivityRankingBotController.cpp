/*
 * Builds an event's simulated competitors from the strategy table and keeps their names and scores
 * in its RankingRecord. The constructor reads the difficulty, makes the bots and adds an info for
 * each one the record lacks; updating and listing then look the infos up by BotUserId. The bots
 * themselves hold no score, so it outlives this object.
 */
#include "events/rules/engine/ActivityRankingBotController.h"

#include "engine/base/RandomSource.h"
#include "events/rules/engine/ActivityMeta.h"
#include "events/rules/engine/ActivityRows.h"
#include "player/config/CmsNameRawMeta.h"
#include "player/events/records/PersistHelper.h"
#include "player/events/records/RankingRecord.h"

namespace Events {

using Player::ActivityType;
using Player::PersistHelper;
using Player::RankingRecord;
using Player::ServerConfig;

namespace {

int UsualStepMinutes(ActivityType type) {
  switch (type) {
    case ActivityType::FlowerFestival: return 2;
    case ActivityType::GoldenCup: return 10;
    case ActivityType::WaterRace: return 1;
    default: return 5;
  }
}

int GetStepMinutes(ActivityType type, const std::string& word) {
  const int usual = UsualStepMinutes(type);
  const int minutes = ServerConfig::GameIntValue(word + "_bot_calculate_duration", usual);
  // A step of 0 minutes would never move the clock in ActivityRankingBot::UpdateInfo, whose loop
  // would then not end; so a setting of 0 or less gives way to the usual value.
  return minutes > 0 ? minutes : usual;
}

// The first participations take the values of one list in turn, later ones those of the other again and again.
float GetDifficulty(const std::string& word, int repeatJoinCount) {
  const auto first = ServerConfig::GameFloatArrayValue(word + "_difficulty_firstn");
  const auto later = ServerConfig::GameFloatArrayValue(word + "_difficulty_random");
  const size_t index = static_cast<size_t>(repeatJoinCount - 1);
  if (index < first.size()) return first[index];
  // Participations count from 1. With 3 first values and 2 later ones, the sixth has index 5 and
  // takes later[(5 - 3) % 2], the first of the later list. If either list is empty, participations
  // beyond the first list get 1.
  return first.empty() || later.empty() ? 1 : later[(index - first.size()) % later.size()];
}

// Draws names that differ, for as long as there are some.
class Names {
 public:
  std::string Draw() {
    // Refilled once used up, so names repeat only when there are more draws than names.
    if (_left.empty()) _left = ServerConfig::GetRawMetas<Player::CmsNameRawMeta>();
    if (_left.empty()) return "Player";
    const auto drawn = _left.begin() + Engine::RandomSource::Current().Below(static_cast<uint32_t>(_left.size()));
    const std::string name = (*drawn)->En;
    _left.erase(drawn);
    return name;
  }

 private:
  std::vector<const Player::CmsNameRawMeta*> _left;
};

}  // namespace

// The difficulty is read from settings whose names begin with _word, so _word must stay declared
// before _difficulty in the class.
ActivityRankingBotController::ActivityRankingBotController(ActivityType type, int repeatJoinCount, size_t most)
    : _type(type), _word(ActivityMeta(type).Word()), _difficulty(GetDifficulty(_word, repeatJoinCount)) {
  for (const auto& row : RowsOf<Player::ConfigServerActivityBotStrategyRawMeta>(type)) {
    if (_bots.size() < most) _bots.emplace_back(row, _difficulty);
  }
  MakeMissingInfos();
}

void ActivityRankingBotController::MakeMissingInfos() {
  Names names;
  for (const ActivityRankingBot& bot : _bots) {
    // Infos already there keep their name and score. The record is opened for editing only when
    // one is missing.
    if (PersistHelper::Read<RankingRecord>(_type).BotInfos.Contains(bot.BotUserId())) continue;
    auto info = std::make_shared<Player::ActivityRankingBotInfo>();
    info->BotUserId = bot.BotUserId();
    info->Name = names.Draw();
    info->CupNumber = static_cast<float>(bot.InitialValue());
    PersistHelper::Edit<RankingRecord>(_type).RecordBotInfo(std::move(info));
  }
}

void ActivityRankingBotController::UpdateBotInfos(const Foundation::DateTime& lastTime,
                                                  const ActivityRankingBotEnterModel& player) {
  const int stepMinutes = GetStepMinutes(_type, _word);
  const auto& infos = PersistHelper::Edit<RankingRecord>(_type).BotInfos;
  // Relies on the constructor having made an info for each bot; the lookup has no fallback for a
  // missing one.
  for (const ActivityRankingBot& bot : _bots) bot.UpdateInfo(*infos.At(bot.BotUserId()), lastTime, player, stepMinutes);
}

std::vector<const Player::ActivityRankingBotInfo*> ActivityRankingBotController::GetBotInfos() const {
  const auto& record = PersistHelper::Read<RankingRecord>(_type);
  std::vector<const Player::ActivityRankingBotInfo*> infos;
  for (const ActivityRankingBot& bot : _bots) infos.push_back(record.BotInfos.At(bot.BotUserId()).get());
  return infos;
}

}  // namespace Events
