#pragma once

#include "events/rules/survey/UserSurveyMgr.h"
#include "remote/analytics/IEsCommonFieldsProvider.h"

namespace Events {

// Lets every report tell what the player has answered to the basic questions.
class UserSurveyCommonFields : public Remote::IEsCommonFieldsProvider {
 public:
  Engine::Value::Object EsCommonFields() override {
    return {{"user_gender", UserSurveyMgr::GetUserGender()}, {"user_age", UserSurveyMgr::GetUserAge()}};
  }
};

}  // namespace Events
