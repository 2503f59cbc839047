#include "story/scene/SceneView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "foundation/threading/CoroutineUtil.h"
#include "kit/story/MainStoryRepository.h"
#include "remote/analytics/ServerLog.h"
#include "story/core/DataManager.h"
#include "story/core/MainStoryLog.h"
#include "story/core/StarDataControl.h"
#include "story/core/StoryEvent.h"
#include "story/scene/SceneReport.h"
#include "story/scene/effects/IEventObserver.h"
#include "uikit/input/TodayTouchZoom.h"

namespace Story {

using App::MainStoryRepository;
using Engine::Animator;
using Engine::Bind;
using Foundation::CoroutineUtil;
using Remote::Platform;
using Remote::ServerLog;

void SceneView::OnStart() {
  auto& data = DataManager::Instance();
  data.AnimGuideCallback.Add(Bind(this, [this](int index) { PlayGuide(index); }));
  data.AnimFixingCallback.Add(Bind(this, &SceneView::PlayFixing));
  auto& events = MainStoryRepository::EventApi();
  events.Subscribe(StoryEvent::IsScenePageShown, Bind(this, &SceneView::SetSkeletonGraphicFreeze));
  events.Subscribe(StoryEvent::SceneRewardBoxPageClose, Bind(this, &SceneView::ShowAllFinishAnime));
}

void SceneView::OnDestroyed() {
  auto& events = MainStoryRepository::EventApi();
  events.UnSubscribe(StoryEvent::IsScenePageShown, Bind(this, &SceneView::SetSkeletonGraphicFreeze));
  events.UnSubscribe(StoryEvent::SceneRewardBoxPageClose, Bind(this, &SceneView::ShowAllFinishAnime));
}

void SceneView::StartPlay(const SceneData::Ptr& sceneData) {
  _sceneImage->Owner()->SetActive(true);
  SetSkeletonGraphicFreeze(false);
  for (const auto& character : _mainRole) LoopIdle(*character);
  PlayGuide();
  ShowUnMappingEffects(true);
  FireEvent(SceneEvent::Start);
  FireEvent(SceneEvent::ItemLive);
  const bool isFinished = sceneData->Finished();
  if (isFinished) {
    for (const auto& character : _mainRole) CheerOnce(*character);
    RefreshProgress();
  }
  ServerLog::Log(Platform::ES, "story_scene_list_click",
                 {{"story_current_scene", sceneData->Id()}, {"scene_status", isFinished ? "complete" : "ongoing"}});
}

// --- Bubbles

void SceneView::PlayGuide() {
  if (!_scene->Finished()) PlayGuide(_scene->GetUnFinishIndex());
}

void SceneView::PlayGuide(int index) {
  SetSkeletonGraphicFreeze(false);
  CoroutineUtil::DispatchAfter(0.1f, Bind(this, [this, index] {
                                 if (!DataManager::Instance().Resource()) return;
                                 ShowClickHints(index);
                                 FireEvent(SceneEvent::GuideStart, index);
                               }));
}

void SceneView::ShowClickHints(int startIndex) {
  const bool hasGuideHand = startIndex == 0 && _scene == DataManager::Instance().GetMainStory(0);
  const int shown =
      hasGuideHand ? 1 : MainStoryRepository::ConfigProvider().ClientGameConfigIntValue("story_action_show_num", 1);
  int left = std::min(static_cast<int>(_highlightArray.size()), shown);
  const int stars = StarDataControl::GetStarCount();
  for (int index = 0; index < _scene->ActionCount() && left > 0; ++index) {
    if (_scene->components[static_cast<size_t>(index)].IsFinish()) continue;
    --left;
    Engine::Ref<InteractionArea>& area = _interactionAreas[index];
    if (!area) {
      area = interactionArea->Owner()->Copy(interactionArea->Owner()->Parent())->Get<InteractionArea>();
      area->Owner()->SetName("Area" + std::to_string(index + 1));
      area->JoinFamily(&_interactionAreas);
    }
    const bool isAffordable = stars >= _scene->GetItemStarCount(index);
    const InteractionConfig config{
        .GuideHand = hasGuideHand, .FlashImage = isAffordable, .BubbleGrayMode = !isAffordable};
    const auto& item = _itemMap.at(BeforeName(index));
    area->SetInfo(index, config, *_sceneImage->Owner(), *item->Owner()->Get<Engine::CanvasBox>(),
                  _highlightArray[index].Get());
    _isEnableClick = true;
  }
}

// --- A repair

void SceneView::PlayFixing(int index) {
  OnItemClick(index);
  FireEvent(SceneEvent::ItemFinished);
  // What a kill may undo costs no stars.
  if (_scene->FinishItem(index)) StarDataControl::UpdateStarCount(-_scene->GetItemStarCount(index));
  _starView->SetStarCount(StarDataControl::GetStarCount());
  MainStoryRepository::CoreProvider().PlaySound(putItemAudioClip, false, 1);
  MainStoryRepository::CoreProvider().PlayVibration(true);
  PlayItemReplaceAnim(index);
  StartRoutine(RefreshProgressLater());
  if (_scene->Finished()) return;
  PlayMainRoleHappy(false);
  FireEvent(SceneEvent::ItemReplaced);
}

void SceneView::OnItemClick(int index) {
  if (std::exchange(_isEnableClick, false)) {
    auto* zoom = _itemMap.at(BeforeName(index))->Owner()->Get<UiKit::TodayTouchZoom>();
    zoom->ClickZoom();
    zoom->SetEnabled(false);
    MainStoryRepository::CoreProvider().PlayClickEffect(App::ClickSource::SceneItem);
    FireEvent(SceneEvent::ItemClicked, index);
  }
  ServerLog::Log(Platform::ES, "story_scene_action_click", SceneReport::Item(index));
  ServerLog::LogABAppAction("story_scene_action_click", 1);
  MainStoryLog::Log("Click index " + std::to_string(index));
}

Engine::Routine SceneView::RefreshProgressLater() {
  co_await Engine::Seconds(1.2);
  RefreshProgress();
}

void SceneView::RefreshProgress() {
  _progressBar->UpdateProgress(_scene->FinishedItemCount() - 1, true,
                               Bind(this, &SceneView::OnRefreshProgressComplete));
}

void SceneView::OnRefreshProgressComplete() {
  if (!_scene->Finished()) return PlayGuide();
  if (!std::exchange(_isShowAllFinishRewardBox, true)) ShowAllFinishRewardBox();
}

// --- Characters and effects

void SceneView::LoopIdle(Animator& character) { character.Play("dongzuo1", {.IsLooping = true}); }

void SceneView::CheerOnce(Animator& character) {
  character.Play("dongzuo2", {.IsLooping = false, .Completed = Bind(&character, [this, &character] {
                                                    MainStoryLog::Log("Spine end dongzuo2");
                                                    LoopIdle(character);
                                                  })});
}

void SceneView::SetSkeletonGraphicFreeze(bool isFreeze) {
  for (const auto& [name, characters] : _itemSkeleton) {
    for (const auto& character : characters) character->IsFrozen = isFreeze;
  }
}

void SceneView::FireEvent(SceneEvent sceneEvent, int itemIndex) {
  for (IEventObserver* observer : _eventObservers) {
    MainStoryLog::Guard("RG error in callback", [&] { observer->OnEvent(sceneEvent, itemIndex); });
  }
}

void SceneView::Describe(Engine::TypeBuilder<SceneView>& type) {
  type.Member("floatBg", &SceneView::floatBg);
  type.Member("interactionArea", &SceneView::interactionArea);
  type.Member("itemReplacement", &SceneView::itemReplacement);
  type.Member("putItemAudioClip", &SceneView::putItemAudioClip);
  type.Member("videoPlayer", &SceneView::videoPlayer);
  type.Member("firstFarmImg", &SceneView::firstFarmImg);
  type.Member("skipImage", &SceneView::skipImage);
  type.Member("fadeBgImage", &SceneView::fadeBgImage);
}

}  // namespace Story
