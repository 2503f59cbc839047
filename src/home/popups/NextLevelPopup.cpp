/*
 * Shows a popup that sends the player to the next level and then decides how the home page goes
 * on. The popup and its close callback share one param object: the buttons write the flag in it
 * and the callback reads it. So the flag has to be set before the popup is popped.
 */
#include "home/popups/NextLevelPopup.h"

#include "foundation/events/EventBus.h"
#include "framework/popup/PopupManager.h"
#include "home/page/HomeViewEvents.h"
#include "kit/features/IHomeFeatures.h"
#include "remote/analytics/ServerLog.h"
#include "remote/config/LanguageManager.h"

namespace Home {

void NextLevelPopup::ShowNextLevelPopup(Engine::Action finishedAction, Engine::Action abortOther,
                                        Home::NextLevelPopupType type) {
  const auto param = std::make_shared<NextLevelPopupParam>(NextLevelPopupParam{type});
  // The callback holds the param too, which keeps it alive and lets it see what the buttons wrote
  // after the push.
  Framework::PopupManager::Instance().Push<NextLevelPopup>(param, [param, finishedAction, abortOther] {
    // A pressed button stops the remaining steps of the page; closed in another way, the popup
    // lets them go on.
    const Engine::Action& next = param->GotoGameScene ? abortOther : finishedAction;
    if (next) next();
  });
}

void NextLevelPopup::OnInit() {
  auto& texts = Remote::LanguageManager::Instance();
  // The type picks the wording only; both variants have the same buttons.
  if (Param()->NextLevelPopupType == NextLevelPopupType::FinishOneStory) {
    _title->SetText(texts.GetTextWithId(130011, "New story unlocked!"));
    _content->SetText(texts.GetTextWithId(130012, "Earn more stars to finish new story"));
    _button->SetText(texts.GetTextWithId(130013, "Continue"));
  } else {
    _title->SetText(texts.GetTextWithId(130017, "Earn More Stars"));
    _content->SetText(texts.GetTextWithId(130018, "Beat levels to earn stars"));
    _button->SetText(texts.GetTextWithId(130019, "Continue"));
  }
}

void NextLevelPopup::OnGotoGameButtonClicked() {
  // Closing comes first, so this popup is already being taken away when the event asks for the
  // next level.
  OnCloseButtonClicked();
  // Only taps that came from the star bar are counted.
  if (Param()->NextLevelPopupType == NextLevelPopupType::HomeStarBarClick) {
    Remote::ServerLog::Log(Remote::Platform::ES, "home_star_bar_popup_click");
  }
  using Source = Foundation::GenericEventParam<App::PreGamePopupSource>;
  // The page is reached through an event, so the popup needs no pointer to it.
  Foundation::EventBus::Trigger(HomeViewEvents::HomeViewShowNextLevel, Source(App::PreGamePopupSource::story));
}

void NextLevelPopup::OnCloseButtonClicked() {
  Param()->GotoGameScene = true;
  Framework::PopupManager::Instance().Pop(this);
}

void NextLevelPopup::Describe(Engine::TypeBuilder<NextLevelPopup>& type) {
  using T = NextLevelPopup;
  type.Base<PopupBase>();
  type.Members<&T::_title, &T::_content, &T::_button, &T::OnGotoGameButtonClicked, &T::OnCloseButtonClicked>();
}

}  // namespace Home
