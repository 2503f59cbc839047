#pragma once

#include <string>
#include <vector>

#include "engine/base/Value.h"
#include "events/rules/survey/UserSurveyQuestionMeta.h"

namespace Events {

// A survey as its authors wrote it, once for each language. What cannot be shown is logged and left out.
class SurveyDocument {
 public:
  static constexpr const char* DefaultLanguage = "default";

  // From the device. A missing or unreadable document has no questions.
  explicit SurveyDocument(const std::string& surveyJsonId);

  // In the language, or else the default one. Answers that are shown in any order are drawn anew each time.
  std::vector<UserSurveyQuestionMeta> GetQuestions(const std::string& language) const;

 private:
  const Engine::Value& FindQuestions(const std::string& language) const;

  std::string _surveyJsonId;
  Engine::Value _content;
};

}  // namespace Events
