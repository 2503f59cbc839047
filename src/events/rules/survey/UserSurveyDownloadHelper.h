#pragma once

#include <deque>
#include <string>
#include <vector>

#include "engine/base/Delegate.h"
#include "engine/base/Tracked.h"
#include "events/rules/survey/SurveyMeta.h"

namespace Events {

// Fetches surveys one after another: the document, then its pictures, as far as they are not on the device yet. A
// failure ends the work until the next start of the game; a document that cannot be read costs only its own survey.
class UserSurveyDownloadHelper : public Engine::Tracked {
 public:
  using Report = Engine::Delegate<void(int surveyId)>;
  using Failed = Engine::Delegate<void(const std::string& message)>;

  struct Addresses {
    std::string Documents;
    std::string Pictures;
  };

  // language: whose pictures are wanted.
  UserSurveyDownloadHelper(Addresses addresses, std::string language, Report succeeded, Report unreadable)
      : _addresses(std::move(addresses)),
        _language(std::move(language)),
        _succeeded(std::move(succeeded)),
        _unreadable(std::move(unreadable)) {}

  void Download(const std::vector<SurveyMeta>& surveys);

 private:
  void FetchDocument();
  void FetchPictures();
  void FetchNextPicture();
  void GoOn(const Report& report);  // to the next survey
  void Fetch(const std::string& base, const std::string& fileName, Engine::Action succeeded, Failed failed);

  Addresses _addresses;
  std::string _language;
  Report _succeeded;
  Report _unreadable;
  std::deque<SurveyMeta> _surveys;    // the first one is being fetched
  std::deque<std::string> _pictures;  // of that survey
  bool _isComplete = true;            // no picture of it has failed
};

}  // namespace Events
