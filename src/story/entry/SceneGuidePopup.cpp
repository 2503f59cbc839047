/*
 * Decides whether the poster is due, notes that in the preferences, and shows it. The popup and
 * the callback given to Show share one param, whose JumpToOther chooses between abortOther and
 * finishedAction. Whatever closes the popup therefore has to write that flag before it calls Hide.
 */
#include "story/entry/SceneGuidePopup.h"

#include "engine/scene/Node.h"
#include "kit/story/MainStoryRepository.h"
#include "story/core/DataManager.h"
#include "uikit/input/MgrInput.h"

namespace Story {

using App::ClickSource;
using App::MainStoryRepository;
using Engine::Bind;

namespace {
// Ends in a word where the keys of GetKey end in a number, so the two kinds cannot collide.
constexpr const char* ColdStartPosterKey = "MainStorySceneGuidePopup_HasShow_ColdStart";
}

std::string SceneGuidePopup::GetKey(const SceneData& scene) {
  // Scene 7 gives "MainStorySceneGuidePopup_HasShow_7", so each scene is remembered by itself.
  return "MainStorySceneGuidePopup_HasShow_" + std::to_string(scene.Id());
}

bool SceneGuidePopup::HasShowWhenColdStart() {
  // A key that was never written reads as 0, which means not shown yet.
  return MainStoryRepository::PrefsApi().GetInt(ColdStartPosterKey, 0) == 1;
}

bool SceneGuidePopup::HasShowForScene(const SceneData& scene) {
  return MainStoryRepository::PrefsApi().GetInt(GetKey(scene), 0) == 1;
}

// Each one counts once.
bool SceneGuidePopup::TakeOccasion() {
  const DataManager& data = DataManager::Instance();
  if (!data.ConfigSwitch()) return false;
  const SceneData& scene = *data.GetCurrentScene();
  const bool isFirstStart = data.StoryGuidePopupWhenFirstColdStart() && !HasShowWhenColdStart();
  const bool isPayable = data.StoryGuidePopupWhenFinishLevel() && !HasShowForScene(scene) &&
                         scene.HasEnoughStarsToFinish() && scene.CheckUnlockConditionIsCompleted();
  if (!isFirstStart && !isPayable) return false;
  // When both occasions hold, the first start wins and only its key is written. The scene's own
  // occasion is then still open for a later call. The key is written before the popup is shown, so
  // the occasion is used up however the popup ends.
  MainStoryRepository::PrefsApi().SetInt(isFirstStart ? ColdStartPosterKey : GetKey(scene), 1);
  return true;
}

void SceneGuidePopup::ShowPopup(const Engine::Action& finishedAction, const Engine::Action& abortOther) {
  // Without an occasion finishedAction runs at once, so that the caller's sequence goes on.
  if (!TakeOccasion()) return finishedAction();
  const auto param = std::make_shared<SceneGuidePopupParam>();
  // The callback holds the param too, so it can read what the popup wrote into it. JumpToOther
  // starts as true, so finishedAction runs only if the close button has cleared it.
  DataManager::Instance().MainStoryProvider().Show<SceneGuidePopup>(
      param, [param, finishedAction, abortOther] { param->JumpToOther ? abortOther() : finishedAction(); });
}

void SceneGuidePopup::OnInit() {
  const SceneData::Ptr scene = DataManager::Instance().GetCurrentScene();
  _title->SetText(MainStoryRepository::CoreProvider().GetTextWithId(scene->SceneRawMeta().Title, ""));
  _picture->SetNewInfo(scene->Before.GetUrl(), scene->Before.Path);
  _card->Clicked = Bind(this, &SceneGuidePopup::OnEnterSceneBtnClick);
  UiKit::MgrInput::Get(_closeBtn.Get())->onClick = Bind(this, &SceneGuidePopup::OnCloseBtnClick);
}

void SceneGuidePopup::DidAppear() {
  DataManager::Instance().LogEvent(true, false);
  _guideHand->PlayAnim();
}

void SceneGuidePopup::OnCloseBtnClick() {
  MainStoryRepository::CoreProvider().PlayClickEffect(ClickSource::GuideClose);
  // Written before Hide, because the callback of ShowPopup reads it.
  Param()->JumpToOther = false;
  DataManager::Instance().MainStoryProvider().Hide<SceneGuidePopup>();
}

void SceneGuidePopup::OnEnterSceneBtnClick() {
  MainStoryRepository::CoreProvider().PlayClickEffect(ClickSource::GuideEnter);
  _guideHand->StopAnim();
  // The poster stays up while the scene is fetched and opened. It is hidden only on success; after
  // a failure the player still has it in front of him.
  _card->Enter(DataManager::Instance().GetCurrentScene(), Bind(this, [this](bool isOpen) {
                 if (isOpen) EnterScene();
               }));
}

void SceneGuidePopup::EnterScene() {
  DataManager& data = DataManager::Instance();
  Param()->JumpToOther = true;
  data.LogEvent(false, false);
  data.MainStoryProvider().Hide<SceneGuidePopup>();
}

void SceneGuidePopup::Describe(Engine::TypeBuilder<SceneGuidePopup>& type) {
  using T = SceneGuidePopup;
  type.Base<PopupBase>();
  type.Members<&T::_card, &T::_title, &T::_picture, &T::_guideHand, &T::_closeBtn>();
}

}  // namespace Story
