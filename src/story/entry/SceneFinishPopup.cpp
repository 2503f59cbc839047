/*
 * Fills the popup for a completed scene with its text and its picture, then starts the download of
 * the next scene's data while the player is still looking. Sound and vibration follow when it is
 * about to appear. The single tap on its button closes it and starts the way back to the home
 * page.
 */
#include "story/entry/SceneFinishPopup.h"

#include <algorithm>

#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"
#include "framework/popup/PopupManager.h"
#include "kit/story/MainStoryRepository.h"
#include "story/core/DataManager.h"
#include "story/core/files/PreDownloadManager.h"
#include "story/entry/MainStorySceneActions.h"
#include "uikit/input/MgrInput.h"

namespace Story {

using App::MainStoryRepository;
using Engine::Node;
using UiKit::MgrInput;

void SceneFinishPopup::OnInit() {
  auto& core = MainStoryRepository::CoreProvider();
  const SceneData::Ptr scene = DataManager::Instance().GetCurrentScene();
  _continueText->SetText(core.GetTextWithId(130014, "Tap to continue"));
  _descriptionText->SetText(
      core.GetTextWithId(scene->SceneRawMeta().SceneCompleteDes, "Thank you! Everything is beautiful again."));
  // Comes after the text is set, because the plate's height is taken from the text's bounds.
  FitDescription();
  ShowPicture();
  MgrInput::Get(_button.Get())->onClick = Engine::Bind(this, &SceneFinishPopup::OnNiceBtnClick);
  PreDownloadManager::Instance().DownloadNextSceneData();
}

// The plate hangs from its upper edge.
void SceneFinishPopup::FitDescription() {
  // Room added to the text's height. A text 3 high gives a plate of 4.1, and both nodes move to y
  // = -2.05, so the upper edge stays at 0 whatever the length.
  constexpr float Margin = 1.1f;
  const float height = _descriptionText->LocalBounds().Height + Margin;
  _descriptionPlate->SetSize({_descriptionPlate->Size().X, height});
  for (Node* node : {_descriptionPlate->Owner(), _descriptionText->Owner()}) node->SetLocalPosition({0, -height / 2});
}

void SceneFinishPopup::ShowPicture() {
  // A picture that is on the disk is read from there, with fetch handed along for a failed read;
  // otherwise fetch runs at once. The request is copied into the lambda, as that can run after
  // this method has returned.
  const FileRequest picture = DataManager::Instance().GetCurrentScene()->After;
  _sceneImage->NeedLoadingUi(false);
  const Engine::Action fetch =
      Engine::Bind(this, [this, picture] { _sceneImage->SetNewInfo(picture.GetUrl(), picture.Path); });
  // A damaged copy is gone once it could not be read.
  picture.Exists() ? _sceneImage->SetNewInfo("", picture.Path, nullptr, fetch) : fetch();
}

void SceneFinishPopup::WillAppear() {
  MainStoryRepository::CoreProvider().PlaySound(_completeAudioClip, false, 1);
  MainStoryRepository::CoreProvider().PlayVibration(true);
}

// On lower screens everything becomes smaller.
Engine::Vec2 SceneFinishPopup::GetContentScale() const {
  // The view height from which the content keeps its full size. A view 11.5 high gives 0.5, and
  // one 30 high is held at 1.
  constexpr float Height = 23;
  const float scale = std::min(Engine::Screen::Instance().View().Height / Height, 1.0f);
  return {scale, scale};
}

void SceneFinishPopup::OnNiceBtnClick() {
  // Removed first, so that a second tap cannot pop the popup and start the way home twice.
  MgrInput::Get(_button.Get())->onClick.Clear();
  DataManager::Instance().ShouldShowSceneListPopupOnce = true;
  MainStoryRepository::CoreProvider().PlayClickEffect(App::ClickSource::FinishedNice);
  Framework::PopupManager::Instance().Pop(this);
  MainStorySceneActions::BackToHomeSceneFromMainStory();
}

void SceneFinishPopup::Describe(Engine::TypeBuilder<SceneFinishPopup>& type) {
  using T = SceneFinishPopup;
  type.Base<PopupBase>();
  type.Members<&T::_completeAudioClip, &T::_continueText, &T::_descriptionText, &T::_descriptionPlate, &T::_sceneImage,
               &T::_button>();
}

}  // namespace Story
