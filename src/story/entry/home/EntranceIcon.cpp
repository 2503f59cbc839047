/*
 * Keeps the home page's story icon up to date. UpdateIcon asks the decoder for the pictures, and
 * ShowIcon runs both at once and after each decoding, so it must cope with a picture that is not
 * ready. It then passes the scene on to UpdateIconAniState, which turns the tip, the red point and
 * the animations on or off together. Events from the story start the same path again.
 */
#include "story/entry/home/EntranceIcon.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "engine/scene/Node.h"
#include "home/page/HomeViewHelper.h"
#include "kit/story/MainStoryRepository.h"
#include "story/core/DataManager.h"
#include "story/core/StarDataControl.h"
#include "story/core/StoryEvent.h"
#include "story/entry/home/CurtainEntry.h"
#include "uikit/input/MgrInput.h"

namespace Story {

using App::MainStoryRepository;
using Engine::Bind;

namespace {

constexpr const char* IsTipShown = "isAppear";

void SetRunning(Engine::Animator& animator, bool isRunning) {
  // Rewound before it is frozen, so that it rests in its first pose and not in the middle of a
  // movement.
  if (!isRunning) animator.Seek(0);
  animator.IsFrozen = !isRunning;
}

// The first one that a bubble of the scene's page offers and that can be paid.
int TextOfNextRepair(const SceneData& scene) {
  // With 3 stars and open repairs that cost 5 and 2, in this order, the second one is chosen. If
  // none can be paid the result is 0.
  const int stars = StarDataControl::GetStarCount();
  const auto next = std::ranges::find_if(
      scene.components, [stars](const SceneActionData& item) { return !item.IsFinish() && item.StarCount <= stars; });
  return next == scene.components.end() ? 0 : next->TextId;
}

}  // namespace

bool EntranceIcon::EntranceIconEnabled() {
  using Home::HomeViewHelper;
  return DataManager::Instance().ConfigSwitch() && HomeViewHelper::StorySceneEntranceType() == HomeViewHelper::ByIcon;
}

void EntranceIcon::Init() {
  _current = this;
  UiKit::MgrInput::Get(_button.Get())->onClick = Bind(this, &EntranceIcon::OnButtonClick);
  auto& events = MainStoryRepository::EventApi();
  // Each subscription here needs its counterpart in OnDestroyed, bound to the same method.
  events.Subscribe(StoryEvent::EntranceDownloadSuccess, Bind(this, &EntranceIcon::DownLoadIconSuccessCallback));
  events.Subscribe(StoryEvent::FinishScene, Bind(this, &EntranceIcon::UpdateIcon));
  events.Subscribe(StoryEvent::EntranceTipsSkipOnce, Bind(this, &EntranceIcon::SetSkipShowTipsOnce));
}

void EntranceIcon::OnDestroyed() {
  auto& events = MainStoryRepository::EventApi();
  events.UnSubscribe(StoryEvent::EntranceDownloadSuccess, Bind(this, &EntranceIcon::DownLoadIconSuccessCallback));
  events.UnSubscribe(StoryEvent::FinishScene, Bind(this, &EntranceIcon::UpdateIcon));
  events.UnSubscribe(StoryEvent::EntranceTipsSkipOnce, Bind(this, &EntranceIcon::SetSkipShowTipsOnce));
}

void EntranceIcon::TryShow() {
  UpdateIcon();
  _starView->UpdateIcon();
  Engine::Tween::Fade(*_canvasGroup, 1, 0.28f).Ease(Engine::Ease::OutQuart);
}

// --- The picture

void EntranceIcon::UpdateIcon() {
  const DataManager& data = DataManager::Instance();
  if (EntranceIconEnabled()) {
    // The default scene is decoded too, because ShowIcon falls back on its picture. Either pointer
    // may be null and is then passed over.
    for (const auto& scene :
         {data.GetRecentlyUnlockedScene(), data.GetSceneMetaBySceneID(DataManager::DefaultSceneID)}) {
      if (scene) _iconDecoder.DecodeAndLoadIcon(*scene, Bind(this, &EntranceIcon::ShowIcon));
    }
  }
  // Does not wait for the decoder: a picture that is already there appears now, and the icon is
  // hidden if there is none.
  ShowIcon();
}

// The first scene's picture stands in for one that is missing.
void EntranceIcon::ShowIcon() {
  const SceneData::Ptr scene = EntranceIconEnabled() ? DataManager::Instance().GetRecentlyUnlockedScene() : nullptr;
  Bundle::Ptr icon;
  if (scene && !_iconDecoder.IsDecoding(scene->Id())) {
    icon = _iconDecoder.GetTemplate(scene->Id());
    if (!icon) icon = _iconDecoder.GetTemplate(DataManager::DefaultSceneID);
  }
  Owner()->SetActive(icon != nullptr);
  if (!icon) return;
  // The same picture keeps its copy, so a mere refresh does not build it anew. For another one the
  // old copy is destroyed first, and _shownIcon remembers the bundle for the next comparison.
  if (icon != _shownIcon) {
    if (_curLoadedView) _curLoadedView->DestroyNow();
    _curLoadedView = icon->Template->Copy(_bg.Get());
    _shownIcon = std::move(icon);
  }
  // The scene cannot be null here, as an icon is only looked up for an existing one. It comes
  // after the copy, whose animator is set as well.
  UpdateIconAniState(*scene);
}

void EntranceIcon::DownLoadIconSuccessCallback() {
  // The old template is released first, so that UpdateIcon does not go on with the picture from
  // before the download.
  if (const SceneData::Ptr scene = DataManager::Instance().GetCurrentScene()) _iconDecoder.ReleaseTemplate(scene->Id());
  UpdateIcon();
}

// --- Whether there is something to do

void EntranceIcon::UpdateIconAniState(const SceneData& scene) {
  // Both are needed: the scene's unlock condition is met, and the stars suffice.
  const bool canRepair = scene.CheckUnlockConditionIsCompleted() && scene.HasEnoughStars();
  canRepair ? PlayIconAni(scene) : StopIconAni();
  _redPointGo->SetActive(canRepair);
  SetRunning(*_helpAnimator, canRepair);
  if (auto* picture = _curLoadedView->Get<Engine::Animator>()) SetRunning(*picture, canRepair);
}

void EntranceIcon::PlayIconAni(const SceneData& scene) {
  if (!Owner()->ActiveInTree()) return;  // below a scene; it is asked again when the home page comes back
  // The exchange comes first, so the wish to skip is used up even when the duration is 0. An
  // inactive icon has returned above and keeps it for the next time.
  if (std::exchange(_isSkipShowTipsOnce, false) || DataManager::Instance().ConfigBubbleDuration() <= 0) return;
  _tipsText->SetText(MainStoryRepository::CoreProvider().GetTextWithId(TextOfNextRepair(scene), ""));
  _tipsAnimator->SetBool(IsTipShown, true);
  // A timer left from an earlier tip would hide the new one too soon.
  _hidingTips.Stop();
  _hidingTips = StartRoutine(HideTipsLater());
}

void EntranceIcon::StopIconAni() {
  _tipsAnimator->SetBool(IsTipShown, false);
  _hidingTips.Stop();
}

Engine::Routine EntranceIcon::HideTipsLater() {
  // The setting is in milliseconds, and dividing by 1000.0 keeps the fraction: 1500 waits 1.5
  // seconds.
  co_await Engine::Seconds(DataManager::Instance().ConfigBubbleDuration() / 1000.0);
  _tipsAnimator->SetBool(IsTipShown, false);
}

void EntranceIcon::OnButtonClick() {
  // The timer may go on running; it only sets the same value again, and a new tip stops it first.
  _tipsAnimator->SetBool(IsTipShown, false);
  CurtainEntry::OnEntranceTapped();
}

void EntranceIcon::Describe(Engine::TypeBuilder<EntranceIcon>& type) {
  using T = EntranceIcon;
  type.Members<&T::_canvasGroup, &T::_bg, &T::_button, &T::_redPointGo, &T::_helpAnimator, &T::_tipsAnimator,
               &T::_tipsText, &T::_starView>();
}

}  // namespace Story
