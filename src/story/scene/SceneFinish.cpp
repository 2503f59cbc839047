/*
 * Runs the ending of a finished scene. Both the reward box's closing and ShowAllFinishRewardBox
 * raise one event, which leads to ShowAllFinishAnime. From there the replay switch picks a short
 * way, timed by delayed calls, or a long way, a routine that rebuilds the picture step by step.
 * Both meet in OpenFinishPopup, which logs the completion, pushes the last popup and announces the
 * end.
 */
#include "story/scene/SceneFinish.h"

#include "engine/asset/Catalogue.h"
#include "engine/scene/Node.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/popup/PopupManager.h"
#include "kit/story/MainStoryRepository.h"
#include "remote/analytics/ServerLog.h"
#include "story/core/DataManager.h"
#include "story/core/StoryEvent.h"
#include "story/scene/SceneReport.h"
#include "story/scene/SceneView.h"

namespace Story {

using App::MainStoryRepository;
using Engine::Bind;
using Engine::Ease;
using Engine::Node;
using Engine::RealSeconds;
using Engine::Tween;
using Foundation::CoroutineUtil;

// Needs the view and the items on the same node as this component; the result is dereferenced
// unchecked.
SceneView& SceneFinish::View() const { return *Owner()->Get<SceneView>(); }
SceneItems& SceneFinish::Items() const { return *Owner()->Get<SceneItems>(); }

void SceneFinish::OnStart() {
  MainStoryRepository::EventApi().Subscribe(StoryEvent::SceneRewardBoxPageClose,
                                            Bind(this, &SceneFinish::ShowAllFinishAnime));
}

void SceneFinish::OnDestroyed() {
  MainStoryRepository::EventApi().UnSubscribe(StoryEvent::SceneRewardBoxPageClose,
                                              Bind(this, &SceneFinish::ShowAllFinishAnime));
}

void SceneFinish::ShowAllFinishRewardBox() {
  // The flag stops a second call, which would start the whole ending again.
  if (std::exchange(_isShowAllFinishRewardBox, true)) return;
  MainStoryRepository::EventApi().Raise(StoryEvent::SceneRewardBoxPageClose);
}

void SceneFinish::ShowAllFinishAnime() {
  // The event may come while the scene still has repairs left, and then nothing is played.
  if (!View().Scene()->Finished()) return;
  if (MainStoryRepository::ConfigProvider().ClientGameConfigBoolValue("story_scene_replay_switch", true)) {
    StartRoutine(ReplayStory());
  } else {
    PlayFinishAnim();
  }
}

// --- The short way: a broom sweeps over the picture

void SceneFinish::PlayFinishAnim() {
  Items().Effects().ShowUnMappingEffects(false);
  Items().Effects().SetSkeletonGraphicFreeze(false);
  // The delays of the short way all count from this call, not from one another: the broom at 0.2,
  // the new background at 4.75 and the popup at 5.75 seconds.
  CoroutineUtil::DispatchAfter(0.2f, Bind(this, [this] {
                                 PlayMainRoleHappy();
                                 Engine::Catalogue::Create("MainStory/Prefab/SceneFinish/Broom/BroomAnimation",
                                                           View().SceneImage().Owner());
                               }));
  CoroutineUtil::DispatchAfter(4.75f, Bind(this, [this] { View().ChangeBgTexture(0.3f); }));
  ShowFinishPopup(5.75f);
}

void SceneFinish::PlayMainRoleHappy() {
  View().FireEvent(SceneEvent::PeopleHappy);
  for (int i = 0; i < Items().Roles().Count(); ++i) View().FireEvent(SceneEvent::Finish);
  // No completion action here, as the popup has its own timer; the long way waits for the
  // characters instead.
  Items().Roles().PlayFinishAni(nullptr);
}

// --- The long way: the picture is restored once more, item by item

Engine::Routine SceneFinish::ReplayStory() {
  // With five actions the waits before the Finish event add up to 1 + 0.3 + 1.1 + 1.5 + 5 * 0.3 =
  // 5.4 seconds.
  Items().Effects().SetSkeletonGraphicFreeze(false);
  co_await RealSeconds(ShowFinishAniWaitSeconds);
  _fadeBgImage->Owner()->SetActive(true);
  Tween::Fade(*_fadeBgImage, 1, FadeInSeconds).Ease(Ease::Linear);
  co_await RealSeconds(FadeInSeconds);
  // Done when the black image has become opaque, so the player does not see the objects vanish.
  HideAllObjects();
  Tween::Fade(*_fadeBgImage, 0, FadeOutSeconds).Ease(Ease::Linear);
  // Counted from the start of the fading out, which takes 0.3 of it; the rest shows the empty old
  // picture.
  co_await RealSeconds(1.1);
  View().ChangeBgTexture(BgFadeInSeconds);
  co_await RealSeconds(1.5);
  for (int index = 0; index < View().Scene()->ActionCount(); ++index) {
    Items().ShowRepairedItem(index);
    // The wait follows each item, so they pop in one after another in the order of the scene's
    // actions.
    co_await RealSeconds(ShowRepairedIntervalSeconds);
  }
  View().FireEvent(SceneEvent::Finish);
  co_await RealSeconds(0.5);
  // HideAllObjects switched the characters off, and they have to be back before they can cheer.
  Items().Roles().SetActive(true);
  PlayMainRoleFinishAni();
}

void SceneFinish::HideAllObjects() {
  const Node* scene = View().SceneImage().Owner();
  for (Node* child : scene->Children()) child->SetActive(false);
  for (Node* child : Owner()->Children()) {
    // The picture itself must stay for the items to return to, and the black image must stay to
    // fade out.
    if (child != scene && child != _fadeBgImage->Owner()) child->SetActive(false);
  }
  Items().Roles().SetActive(false);
}

void SceneFinish::PlayMainRoleFinishAni() {
  View().FireEvent(SceneEvent::PeopleHappy);
  // The popup's delay starts when the characters are done, however long that takes.
  Items().Roles().PlayFinishAni(Bind(this, &SceneFinish::OnFinishAniCompleted));
}

void SceneFinish::OnFinishAniCompleted() {
  Items().Effects().ShowUnMappingEffects(false);
  ShowFinishPopup(1);
}

// --- The last popup

void SceneFinish::ShowFinishPopup(float delayTime) {
  CoroutineUtil::DispatchAfter(delayTime, Bind(this, &SceneFinish::OpenFinishPopup));
}

void SceneFinish::OpenFinishPopup() {
  Remote::ServerLog::Log(Remote::Platform::ES, "story_scene_complete", SceneReport::Scene());
  Remote::ServerLog::LogABAppAction("story_scene_complete", 1);
  Framework::PopupManager::Instance().Push("SceneFinishPopup");
  DataManager::Instance().UnlockRecentlyScene();
  // Raised last, so that listeners find the popup already pushed and the unlocking call made.
  MainStoryRepository::EventApi().Raise(StoryEvent::FinishScene);
}

}  // namespace Story
