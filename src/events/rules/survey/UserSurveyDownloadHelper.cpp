/*
 * Works through a queue of surveys as a chain of callbacks: FetchDocument, FetchPictures,
 * FetchNextPicture until no picture is left, then GoOn, which reports the result and starts the
 * next survey. The front of _surveys stays the current one until GoOn removes it, and _isComplete
 * gathers whether anything went wrong on the way.
 */
#include "events/rules/survey/UserSurveyDownloadHelper.h"

#include <algorithm>

#include "events/rules/survey/SurveyDocument.h"
#include "events/rules/survey/SurveyFiles.h"
#include "foundation/data/FileUtils.h"
#include "foundation/download/QVFileDownloader.h"
#include "foundation/log/LogManager.h"

namespace Events {

using Foundation::QVDownloaderInterface;

namespace {

void LogDownload(const std::string& message) {
  Foundation::LogManager::LogFatal(message, nullptr, "UserSurvey", Foundation::FatalLevel::P3);
}

constexpr size_t MostPictures = 200;  // of a survey; more would never be looked at

// A question of an unknown type yields no pictures and so counts as a mistake, unless it is a
// plain single choice.
bool CanBeShown(const UserSurveyQuestionMeta& question) {
  return question.Type == UserSurveyQuestionMeta::Single || !question.GetPictures().empty();
}

}  // namespace

void UserSurveyDownloadHelper::Download(const std::vector<SurveyMeta>& surveys) {
  _surveys.assign(surveys.begin(), surveys.end());
  FetchDocument();
}

void UserSurveyDownloadHelper::FetchDocument() {
  if (_surveys.empty()) return;
  const std::string name = SurveyFiles::DocumentName(_surveys.front().SurveyJsonId);
  // Only success has a next step. Without the document the chain stops with this survey still in
  // front.
  Fetch(_addresses.Documents, name, Engine::Bind(this, &UserSurveyDownloadHelper::FetchPictures), {});
}

void UserSurveyDownloadHelper::FetchPictures() {
  _isComplete = ListPictures();
  // ListPictures may have filled the list partly before it failed. Emptied, it leads straight to
  // GoOn and the report of the fault.
  if (!_isComplete) _pictures.clear();
  FetchNextPicture();
}

bool UserSurveyDownloadHelper::ListPictures() {
  const std::string& id = _surveys.front().SurveyJsonId;
  const auto questions = SurveyDocument(id).GetQuestions(_language);
  _pictures.clear();
  for (const auto& question : questions) {
    if (!CanBeShown(question)) {
      LogDownload("unexpected survey question type surveyId: " + id +
                  " 问题id: " + std::to_string(question.QuestionId) + " 问题类型: " + question.Type);
      return false;
    }
    std::ranges::move(question.GetPictures(), std::back_inserter(_pictures));
  }
  // 200 pictures still pass, 201 make the survey faulty.
  const bool isTooLong = _pictures.size() > MostPictures;
  if (isTooLong) LogDownload("survey " + id + " has " + std::to_string(_pictures.size()) + " pictures");
  return !questions.empty() && !isTooLong;
}

void UserSurveyDownloadHelper::FetchNextPicture() {
  while (!_pictures.empty() && SurveyFiles::Has(_pictures.front())) _pictures.pop_front();
  if (_pictures.empty()) return GoOn();
  // Copied and removed before Fetch, which may call back at once and then already needs the
  // shortened queue.
  const std::string picture = _pictures.front();
  _pictures.pop_front();
  const auto next = Engine::Bind(this, &UserSurveyDownloadHelper::FetchNextPicture);
  Fetch(_addresses.Pictures, picture, next, Bind(this, [this, next](const std::string& message) {
          LogDownload("Download img fail: " + message);
          // One lost picture makes the survey faulty, but the remaining ones are still fetched and
          // need not be loaded again later.
          _isComplete = false;
          next();
        }));
}

void UserSurveyDownloadHelper::GoOn() {
  const SurveyMeta survey = _surveys.front();
  _surveys.pop_front();
  if (!_isComplete) {  // the next start may find a corrected document
    // Without this, Fetch would find the old document on the device and not load it again. The
    // path has a value, since the chain gets here only after PathOf accepted the same name.
    Foundation::FileUtils::DeleteFile(SurveyFiles::PathOf(SurveyFiles::DocumentName(survey.SurveyJsonId)).value());
  }
  (_isComplete ? _succeeded : _faulty)(survey.SurveyId);
  FetchDocument();
}

void UserSurveyDownloadHelper::Fetch(const std::string& base, const std::string& fileName, Engine::Action succeeded,
                                     Failed failed) {
  // A file that is already here continues the chain immediately, within this call.
  if (SurveyFiles::Has(fileName)) return succeeded();
  const std::string url = base + (base.ends_with('/') ? "" : "/") + fileName;
  const auto path = SurveyFiles::PathOf(fileName);
  if (!path || base.empty()) return failed(url + " msg: no such place");
  const auto job = std::make_shared<Foundation::QVFileDownloader>();
  job->SetUrl(url, *path);
  job->SuccessCallbacks.Add(Bind(this, [succeeded] { succeeded(); }));
  job->FailCallbacks.Add(
      Bind(this, [url, failed](QVDownloaderInterface&, const std::string& error) { failed(url + " msg: " + error); }));
  job->Start();
}

}  // namespace Events
