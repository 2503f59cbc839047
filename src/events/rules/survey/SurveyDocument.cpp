/*
 * Reads a survey's JSON from the device once, in the constructor, and builds questions from it at
 * each GetQuestions. FindQuestions picks the language, ReadAnswers keeps the authors' order as
 * Place, and only then does Arrange reorder the answers for display.
 */
#include "events/rules/survey/SurveyDocument.h"

#include <algorithm>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/RandomSource.h"
#include "events/rules/survey/SurveyFiles.h"
#include "foundation/log/LogManager.h"

namespace Events {

using Engine::Value;
using Question = UserSurveyQuestionMeta;

namespace {

void Log(const std::string& message) {
  Foundation::LogManager::LogFatal(message, nullptr, "UserSurvey", Foundation::FatalLevel::P3);
}

// Each answer is an object of which only the first member counts.
std::vector<SurveyAnswer> ReadAnswers(const Value& list) {
  std::vector<SurveyAnswer> answers;
  for (const Value& answer : list.AsList()) {
    if (answer.Count() == 0 || !answer.IsObject()) continue;
    const auto& [id, text] = answer.AsObject().EntryAt(0);
    // Place counts accepted answers only, so skipped entries leave no gap. {"a1": "Yes"} as the
    // first one gives Id "a1", Place 0 and Text "Yes".
    answers.push_back({id, static_cast<int>(answers.size()), text.AsText()});
  }
  return answers;
}

void Arrange(std::vector<SurveyAnswer>& answers, const std::string& order) {
  auto& random = Engine::RandomSource::Current();
  // "random_order" keeps or reverses the list as a whole, so a scale stays a scale; "random" mixes
  // it, and other values leave it as written.
  if (order == "random_order" && random.Below(99) < 50) std::ranges::reverse(answers);
  if (order != "random") return;
  for (size_t count = answers.size(); count > 1; --count) {
    std::swap(answers[count - 1], answers[random.Below(static_cast<uint32_t>(count))]);
  }
}

}  // namespace

std::vector<std::string> Question::GetPictures() const {
  std::vector<std::string> pictures;
  if (Type == AttachImage) pictures.push_back(Image);
  // In this type the text of each answer is the name of a picture.
  if (Type == ImageSingle) std::ranges::transform(Answers, std::back_inserter(pictures), &SurveyAnswer::Text);
  return pictures;
}

SurveyDocument::SurveyDocument(const std::string& surveyJsonId) : _surveyJsonId(surveyJsonId) {
  const auto path = SurveyFiles::PathOf(SurveyFiles::DocumentName(surveyJsonId));
  const auto text = path ? Engine::Files::ReadText(*path) : std::nullopt;
  if (!text) return;
  // A parse error leaves _content without a "survey_set", which the check below then logs. A
  // missing file has already returned without a log entry.
  try {
    _content = Engine::Json::Parse(*text);
  } catch (const Engine::Json::Error&) {
  }
  if (!_content["survey_set"].IsList()) Log("Survey Json " + surveyJsonId + " is not correct!");
}

// The first entry in the wanted language wins, even when its list is empty; the default is tried
// only when no such entry exists. The result points into _content and lives no longer than the
// document.
const Value& SurveyDocument::FindQuestions(const std::string& language) const {
  for (const std::string& wanted : {language, std::string(DefaultLanguage)}) {
    for (const Value& entry : _content["survey_set"].AsList()) {
      if (entry["language"].AsText() == wanted) return entry["content"]["question_list"];
    }
  }
  static const Value none;
  return none;
}

std::vector<Question> SurveyDocument::GetQuestions(const std::string& language) const {
  std::vector<Question> questions;
  for (const Value& entry : FindQuestions(language).AsList()) {
    Question question{.QuestionId = entry["question_id"].AsInt(),
                      .Title = entry["question_title"].AsText(),
                      .Type = entry["question_type"].AsText(),
                      .Image = entry["attach_image"].AsText(),
                      .Answers = ReadAnswers(entry["answer_list"])};
    if (question.Answers.empty()) {
      Log("a question without answers in survey " + _surveyJsonId + ": " + std::to_string(question.QuestionId));
      // Costs only this question; the rest of the survey is still shown.
      continue;
    }
    Arrange(question.Answers, entry["answer_sort"].AsText());
    questions.push_back(std::move(question));
  }
  return questions;
}

}  // namespace Events
