/*
 * Runs the play on a scene's page. Init copies the template, fits it to the canvas and leaves it
 * hidden until StartPlay. From then on play goes in a circle: PlayGuide puts bubbles on open
 * items, DataManager's fixing callback leads to PlayFixing, which finishes the item and takes its
 * stars, and the end of the progress bar's animation brings the next bubbles or, after the last
 * item, the finish. Observers found in the copied template hear of each stage through FireEvent.
 */
#include "story/scene/SceneView.h"

#include <algorithm>

#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"
#include "foundation/threading/CoroutineUtil.h"
#include "kit/story/MainStoryRepository.h"
#include "remote/analytics/ServerLog.h"
#include "story/core/DataManager.h"
#include "story/core/MainStoryLog.h"
#include "story/core/StarDataControl.h"
#include "story/core/StoryEvent.h"
#include "story/core/StoryUtils.h"
#include "story/scene/SceneFinish.h"
#include "story/scene/SceneReport.h"
#include "story/scene/effects/IEventObserver.h"
#include "uikit/input/TodayTouchZoom.h"
#include "uikit/screen/_Global.h"

namespace Story {

using App::MainStoryRepository;
using Engine::Bind;
using Engine::CanvasBox;
using Engine::Node;
using Engine::Vec2;
using Foundation::CoroutineUtil;
using Remote::Platform;
using Remote::ServerLog;

SceneItems& SceneView::Items() const { return *Owner()->Get<SceneItems>(); }

void SceneView::OnStart() {
  auto& data = DataManager::Instance();
  // PlayGuide is overloaded, so a lambda picks the form with an index; its bare name would not
  // tell Bind which one is meant.
  data.AnimGuideCallback.Add(Bind(this, [this](int index) { PlayGuide(index); }));
  data.AnimFixingCallback.Add(Bind(this, &SceneView::PlayFixing));
  MainStoryRepository::EventApi().Subscribe(StoryEvent::IsScenePageShown,
                                            Bind(this, &SceneView::SetSkeletonGraphicFreeze));
}

// The window has got another shape.
void SceneView::OnLateUpdate() {
  // _sceneImage is empty until Init has copied the scene. FitScene stores the canvas it used in
  // _canvas, so this does not fit the scene again on every frame.
  if (_sceneImage && Engine::Screen::Instance().IsFitted() && _canvas != UiKit::_Global::CanvasSize()) FitScene();
}

void SceneView::OnDestroyed() {
  MainStoryRepository::EventApi().UnSubscribe(StoryEvent::IsScenePageShown,
                                              Bind(this, &SceneView::SetSkeletonGraphicFreeze));
}

// --- Building

void SceneView::Init(const MainStoryResource::Ptr& resource) {
  _resource = resource;
  TakeTopViews();
  CloneScene();
  FitScene();
  _progressBar->Init(Scene()->ActionCount(), Scene()->FinishedItemCount());
  // Gathered before Items().Build runs, so the list holds the observers that came with the
  // template and none that are added later.
  _eventObservers = _sceneImage->Owner()->GetAllInChildren<IEventObserver>(true);
  Items().Build(*_sceneImage->Owner(), *resource);
  Items().Live.Add(Bind(this, [this] { FireEvent(SceneEvent::ItemLive); }));
  Items().Roles().Appear();
  // It was active for the building only; StartPlay shows it again, which may be after the
  // introductory film.
  _sceneImage->Owner()->SetActive(false);
}

void SceneView::TakeTopViews() {
  const auto take = [this]<class View>(const char* name, Engine::Ref<View>& view) {
    view = Owner()->Find(name)->Get<View>();
    auto* box = view->Owner()->template Get<CanvasBox>();
    // The shift is taken from the present position, so a second run would lower these views twice.
    box->SetAnchoredPosition(box->AnchoredPosition() - Vec2{0, UiKit::_Global::SafeTop()});
  };
  take("BackButton", _backButton);
  take("ActionProgressBar", _progressBar);
  take("StarView", _starView);
  _starView->SetStarCount(StarDataControl::GetStarCount());
}

void SceneView::CloneScene() {
  Node* scene = _resource->PrefabRoot()->Copy(Owner());
  scene->SetActive(true);
  // As the first child it is drawn below the page's other children.
  scene->SetFirstSibling();
  _sceneImage = scene->GetOrAdd<Engine::SpriteView>();
  _sceneImage->SetTexture(_resource->BrokenScene());
}

// The picture is a little higher than the canvas, so that no line of the background shows at its edges.
void SceneView::FitScene() {
  constexpr int HiddenPixels = 2;
  const Vec2 canvas = _canvas = UiKit::_Global::CanvasSize();
  const Vec2 size(MainStoryResource::OriginalTextureWidth, MainStoryResource::OriginalTextureHeight);
  // A picture 1002 high on a canvas of 500 gets the scale 500 / 1000 = 0.5 and is drawn 501 high,
  // one unit more than the canvas.
  const float scale = canvas.Y / (size.Y - HiddenPixels);
  Node* scene = _sceneImage->Owner();
  // The node already carries the scale of the last fit, so only the ratio of new to old is
  // applied. From 1 to 0.5 the factor is 0.5; from 0.5 to 0.6 it is 1.2, which gives 0.6 times the
  // template's own scale.
  scene->SetLocalScale(scene->LocalScale() * (scale / std::exchange(_sceneScale, scale)));
  scene->GetOrAdd<CanvasBox>()->SetSize(size);
  _floatBg->Owner()->SetLocalScale(scene->LocalScale());
  _floatBg->SetSize(size);
  // In a wide window bar and buttons keep to the picture.
  Owner()->Get<CanvasBox>()->SetWidth(std::min(canvas.X, size.X * scale));
  for (const auto& [index, area] : _interactionAreas) {
    if (area) area->FitScreen();
  }
}

// --- Bubbles

void SceneView::StartPlay() {
  _sceneImage->Owner()->SetActive(true);
  SetSkeletonGraphicFreeze(false);
  Items().Roles().LoopIdle();
  PlayGuide();
  Items().Effects().ShowUnMappingEffects(true);
  FireEvent(SceneEvent::Start);
  FireEvent(SceneEvent::ItemLive);
  const bool isFinished = Scene()->Finished();
  // PlayGuide has placed no bubble in a finished scene. The end of the progress animation leads on
  // to SceneFinish instead, so opening a scene whose last item is done still reaches the finish.
  if (isFinished) {
    Items().Roles().Cheer();
    RefreshProgress();
  }
  ServerLog::Log(Platform::ES, "story_scene_list_click",
                 {{"story_current_scene", Scene()->Id()}, {"scene_status", isFinished ? "complete" : "ongoing"}});
}

void SceneView::PlayGuide() {
  if (!Scene()->Finished()) PlayGuide(Scene()->GetUnFinishIndex());
}

void SceneView::PlayGuide(int index) {
  SetSkeletonGraphicFreeze(false);
  CoroutineUtil::DispatchAfter(0.1f, Bind(this, [this, index] {
                                 // The check is made when the delay is over, not when it begins:
                                 // if DataManager holds no resource by then, there is nothing to
                                 // place bubbles on.
                                 if (!DataManager::Instance().Resource()) return;
                                 ShowClickHints(index);
                                 FireEvent(SceneEvent::GuideStart, index);
                               }));
}

void SceneView::ShowClickHints(int startIndex) {
  // The hand appears only in the first story and only when the guide starts at item 0; it then
  // points at a single bubble. Apart from this startIndex has no effect, as the loop looks for
  // open items from 0.
  const bool hasGuideHand = startIndex == 0 && Scene() == DataManager::Instance().GetMainStory(0);
  // With three highlights and a limit of two, two bubbles are placed. If items 0 and 2 are
  // finished, items 1 and 3 get them.
  int left = std::min(Items().HighlightCount(), hasGuideHand ? 1 : MainStoryRepository::StoryActionShowNum());
  const int stars = StarDataControl::GetStarCount();
  for (int index = 0; index < Scene()->ActionCount() && left > 0; ++index) {
    if (Scene()->components[static_cast<size_t>(index)].IsFinish()) continue;
    --left;
    Engine::Ref<InteractionArea>& area = _interactionAreas[index];
    // An area is copied once for each item and kept in the map, so showing the item's bubble again
    // reuses it.
    if (!area) {
      area = _interactionArea->Owner()->Copy(_interactionArea->Owner()->Parent())->Get<InteractionArea>();
      area->Owner()->SetName("Area" + std::to_string(index + 1));
      area->JoinFamily(&_interactionAreas);
    }
    // An item that is too dear still gets a bubble, but a gray one. With 3 stars a price of 3
    // flashes and a price of 4 is gray.
    const bool isAffordable = stars >= Scene()->GetItemStarCount(index);
    const InteractionConfig config{
        .GuideHand = hasGuideHand, .FlashImage = isAffordable, .BubbleGrayMode = !isAffordable};
    area->SetInfo(index, config, *_sceneImage->Owner(), *Items().Before(index).Get<CanvasBox>(),
                  Items().Highlight(index));
    _isEnableClick = true;
  }
}

// --- A repair

void SceneView::PlayFixing(int index) {
  // This goes before the payment, because its report reads the star count and should tell what the
  // player had when tapping.
  OnItemClick(index);
  // Fired before FinishItem, so an observer that asks the scene still finds the item as it was.
  FireEvent(SceneEvent::ItemFinished);
  // What a kill may undo costs no stars.
  if (Scene()->FinishItem(index)) StarDataControl::UpdateStarCount(-Scene()->GetItemStarCount(index));
  _starView->SetStarCount(StarDataControl::GetStarCount());
  MainStoryRepository::CoreProvider().PlaySound(_putItemAudioClip, false, 1);
  MainStoryRepository::CoreProvider().PlayVibration(true);
  Items().PlayItemReplaceAnim(index, _progressBar->Owner()->WorldPosition());
  StartRoutine(RefreshProgressLater());
  // After the last item no further guide is due; the routine started above carries on to the
  // finish.
  if (Scene()->Finished()) return;
  PlayMainRoleHappy();
  FireEvent(SceneEvent::ItemReplaced);
}

void SceneView::OnItemClick(int index) {
  // The flag is cleared by the first repair and set again with the next bubbles, so a repair in
  // between skips zoom, click effect and ItemClicked but is still logged.
  if (std::exchange(_isEnableClick, false)) {
    auto* zoom = Items().Before(index).Get<UiKit::TodayTouchZoom>();
    zoom->ClickZoom();
    zoom->SetEnabled(false);
    MainStoryRepository::CoreProvider().PlayClickEffect(App::ClickSource::SceneItem);
    FireEvent(SceneEvent::ItemClicked, index);
  }
  ServerLog::Log(Platform::ES, "story_scene_action_click", SceneReport::Item(index));
  ServerLog::LogABAppAction("story_scene_action_click", 1);
  MainStoryLog::Log("Click index " + std::to_string(index));
}

void SceneView::PlayMainRoleHappy() {
  FireEvent(SceneEvent::PeopleHappy);
  Items().Roles().Cheer();
}

Engine::Routine SceneView::RefreshProgressLater() {
  co_await Engine::Seconds(1.2);
  RefreshProgress();
}

void SceneView::RefreshProgress() {
  // The bar takes the number of the last finished step, counted from 0: with three items done it
  // gets 2.
  _progressBar->UpdateProgress(Scene()->FinishedItemCount() - 1, true,
                               Bind(this, &SceneView::OnRefreshProgressComplete));
}

void SceneView::OnRefreshProgressComplete() {
  Scene()->Finished() ? Owner()->Get<SceneFinish>()->ShowAllFinishRewardBox() : PlayGuide();
}

// --- For all of the page

void SceneView::ChangeBgTexture(float fadeTime) {
  StoryUtils::ChangeTextureByFade(*_sceneImage, _resource->BrokenScene(), _resource->RestoredScene(), fadeTime, [] {});
}

void SceneView::FireEvent(SceneEvent sceneEvent, int itemIndex) {
  for (IEventObserver* observer : _eventObservers) {
    // Each observer has a guard of its own, so one that throws does not keep the event from those
    // after it.
    MainStoryLog::Guard("RG error in callback", [&] { observer->OnEvent(sceneEvent, itemIndex); });
  }
}

void SceneView::Describe(Engine::TypeBuilder<SceneView>& type) {
  using T = SceneView;
  type.Members<&T::_floatBg, &T::_interactionArea, &T::_putItemAudioClip>();
}

}  // namespace Story
