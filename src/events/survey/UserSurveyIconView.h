#pragma once

#include "engine/text/TextView.h"
#include "events/entrance/BaseActivityIconView.h"

namespace Events {

// The icon of the survey that can be answered at any time while its dates last.
class UserSurveyIconView : public BaseActivityIconView {
 public:
  bool IconEnabled() override;

  static void Describe(Engine::TypeBuilder<UserSurveyIconView>& type);

 protected:
  void OnInit() override;
  void Refresh() override;
  void IconPressed() override;

 private:
  void ShowProgress(int surveyId, int finishedCount, int totalCount);

  Engine::Ref<Engine::TextView> _progressText;
  Engine::Ref<Engine::Node> _countdown;
};

}  // namespace Events
