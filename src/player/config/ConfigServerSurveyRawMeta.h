#pragma once

#include <optional>
#include <string>

#include "player/config/KeyedRow.h"
#include "player/config/SurveyChance.h"
#include "player/reward/Reward2.h"

namespace Player {

// A row of "config_server_survey": a survey and the occasion on which it is offered.
struct ConfigServerSurveyRawMeta : KeyedRow<ConfigServerSurveyRawMeta> {
  static constexpr int UnpaidSurveyId = 10000;

  int SurveyId = 0;
  bool SurveySwitch = false;
  std::string SurveyAssetList;  // reward text
  std::string SurveyJsonId;     // id of the survey's document
  SurveyChance Chance{};
  int SurveyChanceParam = 0;  // a level or a number of scenes, after the occasion
  std::string StartTime;      // of a survey with a fixed entrance, as is Duration
  int Duration = 0;
  int Priority = 0;

  std::optional<Reward2> GetReward() const;

  static void Describe(Engine::TypeBuilder<ConfigServerSurveyRawMeta>& row) {
    row.Member("SurveyId", &ConfigServerSurveyRawMeta::SurveyId).Key();
    row.Member("SurveySwitch", &ConfigServerSurveyRawMeta::SurveySwitch);
    row.Member("SurveyAssetList", &ConfigServerSurveyRawMeta::SurveyAssetList);
    row.Member("SurveyJsonId", &ConfigServerSurveyRawMeta::SurveyJsonId);
    row.Member("Chance", &ConfigServerSurveyRawMeta::Chance).Alias("SurveyChance");
    row.Member("SurveyChanceParam", &ConfigServerSurveyRawMeta::SurveyChanceParam);
    row.Member("StartTime", &ConfigServerSurveyRawMeta::StartTime);
    row.Member("Duration", &ConfigServerSurveyRawMeta::Duration);
    row.Member("Priority", &ConfigServerSurveyRawMeta::Priority);
  }
};

}  // namespace Player
