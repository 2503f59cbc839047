/*
 * Leads a finished scene to its last popup in one of two ways, chosen by a configuration switch.
 * The short way plays a broom animation and runs on fixed delays. The long way is a routine that
 * hides the page behind a fade, brings the repaired items back one after another and then waits
 * for the characters' closing clip. Both end in OpenFinishPopup, which reports the completion,
 * pushes the popup and raises FinishScene.
 */
#include "engine/asset/Catalogue.h"
#include "engine/scene/Node.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/popup/PopupManager.h"
#include "kit/story/MainStoryRepository.h"
#include "remote/analytics/ServerLog.h"
#include "story/core/DataManager.h"
#include "story/core/StoryEvent.h"
#include "story/core/StoryUtils.h"
#include "story/scene/SceneReport.h"
#include "story/scene/SceneView.h"

namespace Story {

using App::MainStoryRepository;
using Engine::Animator;
using Engine::Bind;
using Engine::Ease;
using Engine::Node;
using Engine::RealSeconds;
using Engine::Tween;
using Foundation::CoroutineUtil;

// No box is opened here. The event that tells of its closing is raised at once, so listeners go on
// as they would after one.
void SceneView::ShowAllFinishRewardBox() { MainStoryRepository::EventApi().Raise(StoryEvent::SceneRewardBoxPageClose); }

void SceneView::ShowAllFinishAnime() {
  if (!_scene->Finished()) return;
  if (MainStoryRepository::ConfigProvider().ClientGameConfigBoolValue("story_scene_replay_switch", true)) {
    StartRoutine(ReplayStory());
  } else {
    PlayFinishAnim();
  }
}

// --- The short way: a broom sweeps over the picture

void SceneView::PlayFinishAnim() {
  ShowUnMappingEffects(false);
  SetSkeletonGraphicFreeze(false);
  // The delays all count from the same moment: cheer and broom at 0.2 seconds, the change of
  // picture from 4.75 to 5.05, the popup at 5.75. Whoever changes one has to check it against the
  // others.
  CoroutineUtil::DispatchAfter(0.2f, Bind(this, [this] {
                                 PlayMainRoleHappy(true);
                                 Engine::Catalogue::Create("MainStory/Prefab/SceneFinish/Broom/BroomAnimation",
                                                           _sceneImage->Owner());
                               }));
  CoroutineUtil::DispatchAfter(4.75f, Bind(this, [this] { ChangeBgTexture(0.3f); }));
  ShowFinishPopup(5.75f);
}

// --- The long way: the picture is restored once more, item by item

Engine::Routine SceneView::ReplayStory() {
  SetSkeletonGraphicFreeze(false);
  co_await RealSeconds(ShowFinishAniWaitSeconds);
  fadeBgImage->Owner()->SetActive(true);
  Tween::Fade(*fadeBgImage, 1, FadeInSeconds).Ease(Ease::Linear);
  co_await RealSeconds(FadeInSeconds);
  // The cover has had its full fading time by now, so the player does not see the objects vanish.
  HideAllObjects();
  Tween::Fade(*fadeBgImage, 0, FadeOutSeconds).Ease(Ease::Linear);
  co_await RealSeconds(1.1);
  ChangeBgTexture(BgFadeInSeconds);
  co_await RealSeconds(1.5);
  // Items return by index from 0, whatever order the player repaired them in.
  for (int index = 0; index < _scene->ActionCount(); ++index) {
    ShowRepairedItem(index);
    co_await RealSeconds(ShowRepairedIntervalSeconds);
  }
  FireEvent(SceneEvent::Finish);
  co_await RealSeconds(0.5);
  // HideAllObjects has switched the characters off; they have to be active again before their
  // closing clip.
  for (const auto& character : _mainRole) character->Owner()->SetActive(true);
  PlayMainRoleFinishAni();
}

void SceneView::HideAllObjects() {
  const Node* scene = _sceneImage->Owner();
  for (Node* child : scene->Children()) child->SetActive(false);
  for (Node* child : Owner()->Children()) {
    // The picture and the cover must stay active: the one is the stage of the replay, the other is
    // still fading.
    if (child != scene && child != fadeBgImage->Owner()) child->SetActive(false);
  }
  // Characters may lie inside an item's group and not directly below the scene, so they are hidden
  // on their own; otherwise they could reappear together with the group.
  for (const auto& character : _mainRole) character->Owner()->SetActive(false);
}

void SceneView::ChangeBgTexture(float fadeTime) {
  StoryUtils::ChangeTextureByFade(*_sceneImage, _resource->BrokenScene(), _resource->RestoredScene(), fadeTime, [] {});
}

// --- Characters

void SceneView::PlayMainRoleHappy(bool finished) {
  FireEvent(SceneEvent::PeopleHappy);
  for (const auto& character : _mainRole) {
    if (!finished) {
      CheerOnce(*character);
      continue;
    }
    FireEvent(SceneEvent::Finish);
    PlayFinishClip(*character, nullptr);
  }
}

void SceneView::PlayMainRoleFinishAni() {
  FireEvent(SceneEvent::PeopleHappy);
  // Without a character no clip would ever end, and the popup would not come, so the completion is
  // called directly.
  if (_mainRole.empty()) return OnFinishAniCompleted();
  for (const auto& character : _mainRole) {
    // Only the first character carries the completion, so the popup is opened once however many of
    // them play.
    const bool isFirst = character == _mainRole.front();
    PlayFinishClip(*character, isFirst ? Bind(this, &SceneView::OnFinishAniCompleted) : nullptr);
  }
}

void SceneView::PlayFinishClip(Animator& character, Engine::Action completed) {
  const auto& clips = character.Set().Clips;
  // The clip counts only as the third entry of the set, and the count is checked first so that the
  // step by two stays within it. A set of two clips falls back to "dongzuo2" with End at 0.8.
  const bool hasOwn = clips.Count() > 2 && std::next(clips.begin(), 2)->first == "dongzuo3";
  const Animator::PlayOptions options{
      .IsLooping = false, .End = hasOwn ? 0 : 0.8f, .Completed = Bind(this, [this, &character, completed] {
                                                      // The character returns to its idle loop before the
                                                      // completion runs, so it is not left standing at the
                                                      // end of its clip while the popup is on its way.
                                                      LoopIdle(character);
                                                      if (completed) completed();
                                                    })};
  character.Play(hasOwn ? "dongzuo3" : "dongzuo2", options);
}

void SceneView::OnFinishAniCompleted() {
  ShowUnMappingEffects(false);
  ShowFinishPopup(1);
}

// --- The last popup

void SceneView::ShowFinishPopup(float delayTime) {
  CoroutineUtil::DispatchAfter(delayTime, Bind(this, &SceneView::OpenFinishPopup));
}

void SceneView::OpenFinishPopup() {
  // The report is built before UnlockRecentlyScene, so it describes the scene just finished even
  // if the unlocking changes what is current.
  Remote::ServerLog::Log(Remote::Platform::ES, "story_scene_complete", SceneReport::Scene());
  Remote::ServerLog::LogABAppAction("story_scene_complete", 1);
  Framework::PopupManager::Instance().Push("SceneFinishPopup");
  DataManager::Instance().UnlockRecentlyScene();
  MainStoryRepository::EventApi().Raise(StoryEvent::FinishScene);
}

}  // namespace Story
