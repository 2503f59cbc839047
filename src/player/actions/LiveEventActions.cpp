#include "player/actions/LiveEventActions.h"

#include <stdexcept>

#include "player/Request.h"
#include "player/actions/Inventory.h"
#include "player/events/ILevelGainSystems.h"
#include "player/events/ISystemDebug.h"
#include "player/events/ISystemUpdate.h"

namespace Player {

namespace {

ILiveEvents& Events() { return ILiveEvents::Current(); }

void BackToHome() {
  Events().TryUpdateInfo();
  Events().UpdateByBackToHome();
}
void StorySceneFinished(int finishedScenes) { Events().UpdateByStorySceneFinished(finishedScenes); }
void OpenActivity(ActivityType type) { Events().UpdateByOpenActivityPopup(type); }

// The reward is granted and marked claimed in one save: a kill can neither lose it nor pay it twice. A screen may still
// show one that is no longer open, since the clock was put right or the window has changed.
void ClaimReward(ActivityType type, int taskId, int index, std::string reward, std::string source) {
  const bool wasOpen = Request::GetSystem<ISystemUpdate>(type).ClaimReward(taskId, index);
  if (!reward.empty()) {
    if (!wasOpen) throw std::runtime_error(source + " has no such reward to claim now");
    Inventory::AddRewardAndReport(reward, source);
  }
  Events().TryUpdateInfo();
}
void PassPopupShown() { Request::GetSystem<ITilePassSystem>(ActivityType::TilePass).ListPopupRecordAutoShow(); }
void AddItemNumber(ActivityType type, int number) { Request::GetSystem<ISystemDebug>(type).AddItemNumber(number); }

void SurveyDownloadFinished(int surveyId) { Events().UpdateBySurveyDownloadFinished(surveyId); }
// The last answer earns the reward.
void SurveyQuestionFinished(int surveyId, int finished, int total, std::string reward) {
  if (finished == total && !reward.empty()) Inventory::AddRewardAndReport(reward, "user_survey");
  Events().UpdateBySurveyQuestionFinished(surveyId, finished, total);
}
void SurveyError(int surveyId) { Events().UpdateBySurveyError(surveyId); }

}  // namespace

void LiveEventActions::AddTo(Framework::ActionCollection& actions) {
  actions.Register("back_to_home", BackToHome);
  actions.Register("story_scene_finished", StorySceneFinished);
  actions.Register("open_activity", OpenActivity);
  actions.Register("claim_reward", ClaimReward, "", "");
  actions.Register("tile_pass_popup_shown", PassPopupShown);
  actions.Register("add_item_number", AddItemNumber);
  actions.Register("user_survey_download_finished", SurveyDownloadFinished);
  actions.Register("user_survey_question_finished", SurveyQuestionFinished, "");
  actions.Register("user_survey_error", SurveyError);
}

}  // namespace Player
