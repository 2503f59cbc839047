/*
 * Connects the live events to the rest of the game. Register makes the components known and sets
 * the current IEventFeatures and ILiveEvents, then leaves two steps on the launch lists: nothing
 * is launched until those lists are run. The two overrides only pass calls on to
 * ActivityEntranceView and UserSurveyFlow.
 */
#include "events/EventFeatures.h"

#include "app/start/LaunchList.h"
#include "events/EventComponents.h"
#include "events/entrance/ActivityEntranceView.h"
#include "events/rules/engine/ActivityManager.h"
#include "events/rules/survey/UserSurveyCommonFields.h"
#include "events/survey/UserSurveyFlow.h"
#include "kit/features/IStoryFeatures.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "remote/analytics/EsAppCommonFields.h"
#include "uikit/events/QVEvent.h"

namespace Events {

namespace {

// The provider is registered first, so that it is in place before the activity systems launch.
void LaunchEvents() {
  Remote::EsAppCommonFields::RegisterProvider(std::make_shared<UserSurveyCommonFields>());
  Player::Request::LaunchActivitySystems();
}

void InitSurveys() {
  UserSurveyMgr::Instance().Init();
  // The lambda reads the number of finished scenes when the event fires, not when it subscribes.
  UiKit::QVEvent::Subscribe(App::StoryEvents::FinishScene, [] {
    Player::Ferrule::DoAction("story_scene_finished", App::IStoryFeatures::Current().GetFinishedSceneCount());
  });
}

}  // namespace

void EventFeatures::Register() {
  // Static, because SetCurrent is given its address and others use it long after this method has
  // returned. Call Register once: a second call would append both launch steps again.
  static EventFeatures features;
  RegisterEventComponents();
  App::IEventFeatures::SetCurrent(&features);
  Player::ILiveEvents::SetCurrent(&ActivityManager::Instance());
  App::LaunchList::Activity.push_back({"LaunchActivitySystems", LaunchEvents});
  App::LaunchList::AfterLaunch.push_back({"InitUserSurveyMgr", InitSurveys});
}

void EventFeatures::UpdateEntrances() { ActivityEntranceView::EntrancesUpdateCallback(); }

void EventFeatures::TryToShowUserSurvey(Engine::Action finished) {
  UserSurveyFlow::TryToShowUserSurvey(std::move(finished));
}

}  // namespace Events
