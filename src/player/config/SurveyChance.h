#pragma once

#include "engine/base/ValueTraits.h"

namespace Player {

// The occasion on which a survey is offered.
enum class SurveyChance { Unknown = -2, Basic = -1, FixedEntrance = 0, LevelFinish = 1, StoryFinish = 2 };
const Engine::EnumNames<SurveyChance>& NamesOf(SurveyChance);

}  // namespace Player
