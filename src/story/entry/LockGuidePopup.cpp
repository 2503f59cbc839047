/*
 * Fills a popup with the number of stars that the current scene's item still lacks, and wires its
 * two buttons. Closing only takes the popup away; continuing also leaves the story for the home
 * scene and then raises the event for the game scene. Both the showing and the button chosen are
 * logged with the item's report.
 */
#include "story/entry/LockGuidePopup.h"

#include "engine/scene/Node.h"
#include "framework/popup/PopupManager.h"
#include "kit/story/MainStoryRepository.h"
#include "remote/analytics/ServerLog.h"
#include "remote/config/LanguageManager.h"
#include "story/core/DataManager.h"
#include "story/core/StarDataControl.h"
#include "story/core/StoryEvent.h"
#include "story/entry/MainStorySceneActions.h"
#include "story/scene/SceneReport.h"
#include "story/scene/effects/ButtonDownAndUpEffects.h"
#include "uikit/input/MgrInput.h"

namespace Story {

using App::ClickSource;
using App::MainStoryRepository;
using Engine::Bind;
using Engine::Node;
using Framework::PopupManager;
using UiKit::MgrInput;

void LockGuidePopup::OnInit() {
  const int price = DataManager::Instance().GetCurrentScene()->GetItemStarCount(Param()->SceneItemIndex);
  // An item that costs 5 stars shows 2 to a player who has 3.
  const std::string missing = std::to_string(price - StarDataControl::GetStarCount());
  _tipText->SetText(Remote::LanguageManager::Instance().GetTextWithId(
      130006, "There are still {0} stars to win to repair the current item!", {missing}));
  AddButtonAction();
  LogPopupShow();
}

void LockGuidePopup::AddButtonAction() {
  MgrInput::Get(_jumpBtn.Get())->onClick = Bind(this, &LockGuidePopup::OnJumpBtnClick);
  MgrInput::Get(_closeBtn.Get())->onClick = Bind(this, &LockGuidePopup::OnCloseBtnClick);
  // The button is captured by value, so the returned closures stay valid after this method ends.
  // Each moves it relative to where it is: down by 0.06 on press and up by as much on release,
  // which brings it back.
  const auto move = [button = _jumpBtn](float way) {
    return [button, way] { button->SetLocalPosition(button->LocalPosition() + Engine::Vec2{0, way}); };
  };
  constexpr float Depth = 0.06f;
  auto* effects = _jumpBtn->GetOrAdd<ButtonDownAndUpEffects>();
  effects->PointerDown = Bind(this, move(-Depth));
  effects->PointerUp = Bind(this, move(Depth));
}

void LockGuidePopup::OnCloseBtnClick() {
  // A tap on the other button while the popup goes away must not start the jump after all.
  MgrInput::Get(_jumpBtn.Get())->onClick.Clear();
  MainStoryRepository::CoreProvider().PlayClickEffect(ClickSource::LockGuideClose);
  PopupManager::Instance().Pop(this);
  LogPopupClick("close");
}

void LockGuidePopup::OnJumpBtnClick() {
  // A second tap would otherwise leave the scene twice.
  MgrInput::Get(_jumpBtn.Get())->onClick.Clear();
  // Set before the way home begins below, so that it is already there when the home scene's
  // objects are switched on again.
  DataManager::Instance().isNotShowRgSceneListPopOnce = true;
  MainStoryRepository::CoreProvider().PlayClickEffect(ClickSource::LockGuideContinue);
  LogPopupClick("continue");
  PopupManager::Instance().Pop(this);
  MainStoryRepository::EventApi().Raise(StoryEvent::TemporarilyDisableFlow);
  MainStorySceneActions::BackToHomeSceneFromMainStory();
  // Raised last, when the home scene is active again and its objects are back.
  MainStoryRepository::EventApi().Raise(StoryEvent::GoToGameScene);
}

void LockGuidePopup::LogPopupShow() const {
  Remote::ServerLog::Log(Remote::Platform::ES, "story_help_popup_show", SceneReport::Item(Param()->SceneItemIndex));
}

void LockGuidePopup::LogPopupClick(const char* btnType) const {
  Engine::Value::Object report{{"story_help_popup_button_type", btnType}};
  // The click carries the same item fields as the showing, with the button's name added.
  for (const auto& [name, value] : SceneReport::Item(Param()->SceneItemIndex)) report.Set(name, value);
  Remote::ServerLog::Log(Remote::Platform::ES, "story_help_popup_click", report);
}

void LockGuidePopup::Describe(Engine::TypeBuilder<LockGuidePopup>& type) {
  using T = LockGuidePopup;
  type.Base<PopupBase>();
  type.Members<&T::_tipText, &T::_jumpBtn, &T::_closeBtn>();
}

}  // namespace Story
