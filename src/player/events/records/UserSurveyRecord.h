/*
 * Keeps two maps by survey id: the questions answered so far and the state of the survey. The
 * state lies in its map as a plain int and becomes an enum value again when it is loaded.
 */
#pragma once

#include "engine/base/OrderedMap.h"
#include "player/events/EnumHelper.h"
#include "player/events/records/ActivityRecord.h"

namespace Player {

// These numbers are what SurveyStatusDict holds and stores, so changing one changes the meaning of
// records already saved.
enum class UserSurveyStatus {
  Unknown = 0,          // not on the device yet, or unreadable
  DownloadSuccess = 1,  // may be offered
  Finish = 2            // never offered again
};

// The argument has no name and is not read: its type alone picks this overload.
inline const Engine::EnumNames<UserSurveyStatus>& NamesOf(UserSurveyStatus) {
  static const Engine::EnumNames<UserSurveyStatus> names{{"Unknown", UserSurveyStatus::Unknown},
                                                         {"DownloadSuccess", UserSurveyStatus::DownloadSuccess},
                                                         {"Finish", UserSurveyStatus::Finish}};
  return names;
}

class UserSurveyRecord : public ActivityRecord {
 public:
  Engine::OrderedMap<int, int> SurveyProgressDict;  // survey id to the number of answered questions
  Engine::OrderedMap<int, int> SurveyStatusDict;    // survey id to UserSurveyStatus

  UserSurveyStatus LoadUserSurveyStatus(int surveyId) const {
    // A survey without an entry yields 0 and so loads as Unknown.
    return EnumHelper::GetEnumFromInt<UserSurveyStatus>(SurveyStatusDict.GetOr(surveyId, 0));
  }
  void RecordSurveyStatus(int surveyId, UserSurveyStatus status) {
    SurveyStatusDict.Set(surveyId, static_cast<int>(status));
  }

  void Clear() override {
    ActivityRecord::Clear();
    SurveyProgressDict.Clear();
    SurveyStatusDict.Clear();
  }

  template <class Form>
  void StoredForm(Form& form) {
    form(1, SurveyProgressDict);
    form(2, SurveyStatusDict);
  }
};

}  // namespace Player
