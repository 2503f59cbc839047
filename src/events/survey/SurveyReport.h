#pragma once

#include <string>

#include "engine/base/Value.h"
#include "events/rules/survey/SurveyMeta.h"

namespace Events {

// Tells the collection server what the player does in a survey.
class SurveyReport {
 public:
  static void Send(const std::string& event, const SurveyMeta& survey, Engine::Value::Object fields = {});
};

}  // namespace Events
