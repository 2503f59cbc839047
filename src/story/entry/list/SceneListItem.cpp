/*
 * Fills one scene's card and answers its taps. SetMeta stores the scene and redraws, and
 * everything shown follows from GetState, which is worked out afresh from the scene, the current
 * scene and the popup's unlock flag. A tap either enters the scene through the card or explains
 * the lock with a toast. For a newly unlocked scene the popup's appearing starts a clip, whose
 * events remove the grey, clear the flag and redraw the card as open.
 */
#include "story/entry/list/SceneListItem.h"

#include <utility>

#include "engine/scene/Node.h"
#include "foundation/threading/CoroutineUtil.h"
#include "kit/story/MainStoryRepository.h"
#include "story/core/DataManager.h"
#include "story/entry/list/SceneListPopup.h"

namespace Story {

using App::ClickSource;
using App::MainStoryRepository;
using Engine::Bind;
using Foundation::CoroutineUtil;

namespace {

constexpr float SecondsBeforeToast = 5;
constexpr float SecondsOfColouring = 0.5f;

bool IsReplayOn() {
  return MainStoryRepository::ConfigProvider().ClientGameConfigBoolValue("story_scene_replay_switch", true);
}

}  // namespace

void SceneListItem::OnCreated() {
  _card->Clicked = Bind(this, &SceneListItem::OnClick);
  auto& events = MainStoryRepository::EventApi();
  // Every card in the list hears these events, so the handlers check for themselves whether they
  // concern their card.
  events.Subscribe(SceneListPopup::OnDidAppearCallback, Bind(this, &SceneListItem::OnListDidAppearCallBack));
  events.Subscribe(SceneListPopup::OnScrollValueChange, Bind(this, &SceneListItem::OnScrollValueChanged));
}

void SceneListItem::OnDestroyed() {
  auto& events = MainStoryRepository::EventApi();
  // Unsubscribing relies on a new binding of the same object and method being equal to the one
  // subscribed.
  events.UnSubscribe(SceneListPopup::OnDidAppearCallback, Bind(this, &SceneListItem::OnListDidAppearCallBack));
  events.UnSubscribe(SceneListPopup::OnScrollValueChange, Bind(this, &SceneListItem::OnScrollValueChanged));
}

void SceneListItem::OnDisabled() {
  // A card that goes away while it is entering a scene must not show the network toast later, nor
  // leave the click mask up if its clip was cut short.
  CoroutineUtil::CancelDispatch(Bind(this, &SceneListItem::ShowTimeOutToast));
  UnblockClick();
}

// --- Looks

void SceneListItem::SetMeta(SceneData::Ptr scene, Engine::Action enterSceneCallback) {
  _sceneData = std::move(scene);
  _enterSceneCallback = std::move(enterSceneCallback);
  UpdateUI();
}

SceneListItem::State SceneListItem::GetState() const {
  // The order matters: a finished scene stays finished whatever the current scene is, and the
  // unlock flag counts just for a current scene whose condition is met.
  if (_sceneData->Finished()) return State::Finished;
  const bool isCurrent = _sceneData == DataManager::Instance().GetCurrentScene();
  if (!isCurrent || !_sceneData->CheckUnlockConditionIsCompleted()) return State::Locked;
  return SceneListPopup::IsUnlockScene ? State::Unlocking : State::Open;
}

void SceneListItem::UpdateUI() {
  const State state = GetState();
  const bool isFinished = state == State::Finished;
  const bool isLocked = state == State::Locked;
  const bool isUnlocking = state == State::Unlocking;
  // A finished card can be pressed while replay is on, any other one only when open. While
  // unlocking it stays closed to taps until the clip has ended.
  _card->IsPressable = isFinished ? IsReplayOn() : state == State::Open;
  _finishedGo->SetActive(isFinished);
  _viewBtn->SetActive(IsReplayOn());
  _openGo->SetActive(!isFinished && !isLocked);
  _lockedGo->SetActive(isLocked);
  _mask->SetActive(isLocked || isUnlocking);
  // Cards are recycled, so a hand left from an earlier binding is stopped here.
  _guideHand->StopAnim();
  _animator->Play(isUnlocking ? "waiting" : "still");

  auto& core = MainStoryRepository::CoreProvider();
  _completeText->SetText(core.GetTextWithId(_sceneData->SceneRawMeta().SceneCompleteDes, ""));
  _titleText->SetText(core.GetTextWithId(_sceneData->SceneRawMeta().Title, ""));
  _lockedGo->Get<Engine::TextView>()->SetText(GetLockText());
  ShowPicture(isFinished, isLocked || isUnlocking);
}

// What the scene waits for.
std::string SceneListItem::GetLockText() const {
  auto& core = MainStoryRepository::CoreProvider();
  // The current scene can be locked by its own condition alone; a later one waits for the scene
  // before it. The text is set for cards that are not locked as well, where its node is hidden.
  const bool waitsForLevel = _sceneData == DataManager::Instance().GetCurrentScene();
  return waitsForLevel ? core.GetTextWithId(130027, "Complete more level to unlock new scenes!")
                       : core.GetTextWithId(130026, "Complete the previous story to unlock this scene!");
}

void SceneListItem::ShowPicture(bool isFinished, bool isGrey) {
  const FileRequest& picture = isFinished ? _sceneData->After : _sceneData->Before;
  // Starts at full grey, from which the unlocking clip brings the picture to 0, its own colours.
  _greyMaterial->SetNumber("Amount", 1);
  const UiKit::CacheImageDisplayArgs look({0, 0, 0, 0}, isGrey ? _greyMaterial : nullptr);
  _cacheImage->SetNewInfo({.Url = picture.GetUrl(), .Des = picture.Path, .DisplayArgs = look});
}

// --- Taps

void SceneListItem::OnClick() {
  if (_card->IsPressable) return OnEnterSceneBtnClick();
  // Unlocking cards and finished ones without replay fall through, so a tap on them does nothing.
  if (GetState() == State::Locked) OnLockedSceneBtnClick();
}

void SceneListItem::OnEnterSceneBtnClick() {
  DataManager& data = DataManager::Instance();
  MainStoryRepository::CoreProvider().PlayClickEffect(ClickSource::ListEnter);
  data.MainStoryProvider().HideToast();
  data.LogEvent(false, true);
  // The toast is a timeout: it shows if the card has not answered within 5 seconds. Any answer
  // cancels it, also one that does not open the scene.
  CoroutineUtil::DispatchAfter(SecondsBeforeToast, Bind(this, &SceneListItem::ShowTimeOutToast));
  _card->Enter(_sceneData, Bind(this, [this](bool isOpen) {
                 CoroutineUtil::CancelDispatch(Bind(this, &SceneListItem::ShowTimeOutToast));
                 if (isOpen) EnterScene();
               }));
}

void SceneListItem::OnLockedSceneBtnClick() {
  MainStoryRepository::CoreProvider().PlayClickEffect(ClickSource::ListLock);
  DataManager::Instance().MainStoryProvider().Toast(GetLockText());
}

void SceneListItem::EnterScene() {
  // Has to come before Hide: the callback marks the popup's parameter, by which its closing action
  // tells entering a scene from plain closing.
  _enterSceneCallback();
  DataManager::Instance().MainStoryProvider().Hide<SceneListPopup>();
}

void SceneListItem::ShowTimeOutToast() {
  DataManager::Instance().MainStoryProvider().Toast(
      MainStoryRepository::CoreProvider().GetTextWithId(130015, "Please check your network"));
}

// --- Unlocking

void SceneListItem::OnListDidAppearCallBack() {
  // The flag is shared by the whole list, but GetState lets it count for the current scene's card
  // alone.
  if (Owner()->ActiveInTree() && GetState() == State::Unlocking) _animator->Play("unlock");
}

void SceneListItem::OnAnimationEventStart() {
  auto* picture = _cacheImage->Owner()->Find("display")->Get<Engine::SpriteView>();
  // The grey fades within half a second, while the clip plays on.
  Engine::Tween::MaterialNumber(*picture, "Amount", 0, SecondsOfColouring);
}

void SceneListItem::OnAnimationEventEnd() {
  // Cleared before the redraw, so that GetState now gives Open and the card can be pressed. The
  // hand comes after it, because UpdateUI stops the hand.
  SceneListPopup::IsUnlockScene = false;
  UpdateUI();
  _guideHand->PlayAnim();
}

void SceneListItem::BlockClick() {
  // The flag pairs each raising of the mask with one lowering, so a repeated call, or the one from
  // OnDisabled when nothing was blocked, leaves the mask as it is.
  if (!std::exchange(_isClickBlocked, true)) MainStoryRepository::CoreProvider().ShowClickMask(true);
}

void SceneListItem::UnblockClick() {
  if (std::exchange(_isClickBlocked, false)) MainStoryRepository::CoreProvider().ShowClickMask(false);
}

void SceneListItem::Describe(Engine::TypeBuilder<SceneListItem>& type) {
  using T = SceneListItem;
  // The last four are methods, listed with the fields so that the clip's events can reach them.
  type.Members<&T::_card, &T::_finishedGo, &T::_completeText, &T::_viewBtn, &T::_openGo, &T::_titleText, &T::_lockedGo,
               &T::_mask, &T::_cacheImage, &T::_animator, &T::_guideHand, &T::OnAnimationEventStart,
               &T::OnAnimationEventEnd, &T::BlockClick, &T::UnblockClick>();
}

}  // namespace Story
