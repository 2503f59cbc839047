#include "story/entry/SceneGuidePopup.h"

#include "engine/scene/Node.h"
#include "kit/story/MainStoryRepository.h"
#include "story/core/DataManager.h"
#include "uikit/input/MgrInput.h"

namespace Story {

using App::ClickSource;
using App::MainStoryRepository;
using Engine::Bind;

// Each one counts once.
bool SceneGuidePopup::TakeOccasion() {
  const DataManager& data = DataManager::Instance();
  if (!data.ConfigSwitch()) return false;
  const auto take = [](const std::string& occasion) {
    auto& prefs = MainStoryRepository::PrefsApi();
    const std::string key = "MainStorySceneGuidePopup_HasShow_" + occasion;
    const bool isNew = prefs.GetInt(key, 0) != 1;
    if (isNew) prefs.SetInt(key, 1);
    return isNew;
  };
  if (data.StoryGuidePopupWhenFirstColdStart() && take("ColdStart")) return true;
  const SceneData::Ptr scene = data.GetCurrentScene();
  return data.StoryGuidePopupWhenFinishLevel() && scene->HasEnoughStarsToFinish() &&
         scene->CheckUnlockConditionIsCompleted() && take(std::to_string(scene->Id()));
}

void SceneGuidePopup::ShowPopup(const Engine::Action& finishedAction, const Engine::Action& abortOther) {
  if (!TakeOccasion()) return finishedAction();
  const auto param = std::make_shared<SceneGuidePopupParam>();
  DataManager::Instance().MainStoryProvider().Show<SceneGuidePopup>(
      param, [param, finishedAction, abortOther] { param->JumpToOther ? abortOther() : finishedAction(); });
}

void SceneGuidePopup::OnInit() {
  const SceneData::Ptr scene = DataManager::Instance().GetCurrentScene();
  _title->SetText(MainStoryRepository::CoreProvider().GetTextWithId(scene->SceneRawMeta().Title, ""));
  _picture->SetNewInfo(scene->Before.GetUrl(), scene->Before.Path);
  _card->Clicked = Bind(this, &SceneGuidePopup::OnEnterSceneBtnClick);
  UiKit::MgrInput::Get(_closeBtn.Get())->onClick = Bind(this, [this](Engine::Node*) { OnCloseBtnClick(); });
}

void SceneGuidePopup::DidAppear() {
  DataManager::Instance().LogEvent(true, false);
  _guideHand->PlayAnim();
}

void SceneGuidePopup::OnCloseBtnClick() {
  MainStoryRepository::CoreProvider().PlayClickEffect(ClickSource::GuideClose);
  Param()->JumpToOther = false;
  DataManager::Instance().MainStoryProvider().Hide<SceneGuidePopup>();
}

void SceneGuidePopup::OnEnterSceneBtnClick() {
  MainStoryRepository::CoreProvider().PlayClickEffect(ClickSource::GuideEnter);
  _guideHand->StopAnim();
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
  type.Base<PopupBase>();
  type.Member("card", &SceneGuidePopup::_card);
  type.Member("title", &SceneGuidePopup::_title);
  type.Member("picture", &SceneGuidePopup::_picture);
  type.Member("guideHand", &SceneGuidePopup::_guideHand);
  type.Member("closeBtn", &SceneGuidePopup::_closeBtn);
}

}  // namespace Story
