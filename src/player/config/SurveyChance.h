#pragma once

#include "engine/base/ValueTraits.h"

namespace Player {

// The occasion on which a survey is offered.
enum class SurveyChance { Unknown = -2, Basic = -1, FixedEntrance = 0, LevelFinish = 1, StoryFinish = 2 };

inline const Engine::EnumNames<SurveyChance>& NamesOf(SurveyChance) {
  static const Engine::EnumNames<SurveyChance> names{{"Unknown", SurveyChance::Unknown},
                                                     {"Basic", SurveyChance::Basic},
                                                     {"FixedEntrance", SurveyChance::FixedEntrance},
                                                     {"LevelFinish", SurveyChance::LevelFinish},
                                                     {"StoryFinish", SurveyChance::StoryFinish}};
  return names;
}

}  // namespace Player
