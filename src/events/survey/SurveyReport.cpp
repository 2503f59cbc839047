/*
 * Adds the survey's id, its chance as a number and the chance parameter to the caller's fields,
 * then logs the event to ES.
 */
#include "events/survey/SurveyReport.h"

#include "remote/analytics/ServerLog.h"

namespace Events {

void SurveyReport::Send(const std::string& event, const SurveyMeta& survey, Engine::Value::Object fields) {
  fields.Set("survey_id", survey.SurveyId);
  fields.Set("survey_chance", static_cast<int>(survey.SurveyChance));
  fields.Set("survey_chance_param", survey.SurveyChanceParam);
  Remote::ServerLog::Log(Remote::Platform::ES, event, fields);
}

}  // namespace Events
