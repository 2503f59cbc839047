#pragma once

#include <deque>
#include <string>
#include <vector>

#include "engine/base/Delegate.h"
#include "engine/base/Tracked.h"
#include "events/rules/survey/SurveyMeta.h"

namespace Events {

// Fetches surveys one after another: the document, then its pictures, as far as they are not on the device yet. When a
// document does not come, that ends the work until the next start of the game. One with a mistake costs only its own
// survey and is fetched again at the next start.
class UserSurveyDownloadHelper : public Engine::Tracked {
 public:
  using Report = Engine::Delegate<void(int surveyId)>;
  using Failed = Engine::Delegate<void(const std::string& message)>;

  struct Addresses {
    std::string Documents;
    std::string Pictures;
  };

  // language: whose pictures are wanted.
  UserSurveyDownloadHelper(Addresses addresses, std::string language, Report succeeded, Report faulty)
      : _addresses(std::move(addresses)),
        _language(std::move(language)),
        _succeeded(std::move(succeeded)),
        _faulty(std::move(faulty)) {}

  void Download(const std::vector<SurveyMeta>& surveys);

 private:
  void FetchDocument();
  void FetchPictures();
  bool ListPictures();  // false when the document has a mistake
  void FetchNextPicture();
  void GoOn();  // to the next survey
  void Fetch(const std::string& base, const std::string& fileName, Engine::Action succeeded, Failed failed);

  Addresses _addresses;
  std::string _language;
  Report _succeeded;
  Report _faulty;
  std::deque<SurveyMeta> _surveys;    // the first one is being fetched
  std::deque<std::string> _pictures;  // of that survey
  bool _isComplete = true;            // it can be shown as far as it is here
};

}  // namespace Events
