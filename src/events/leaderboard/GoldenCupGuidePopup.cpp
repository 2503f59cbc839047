/*
 * Handles the two buttons of the golden cup's guide: both take the popup off the screen, and play
 * then triggers the home page's event for the next level. The source is fixed here, so the popup
 * needs no parameter.
 */
#include "events/leaderboard/GoldenCupGuidePopup.h"

#include "foundation/events/EventBus.h"
#include "framework/popup/PopupManager.h"
#include "home/page/HomeViewEvents.h"
#include "kit/features/IHomeFeatures.h"

namespace Events {

void GoldenCupGuidePopup::CloseButtonPressed() { Framework::PopupManager::Instance().Pop(this); }

void GoldenCupGuidePopup::PlayButtonPressed() {
  CloseButtonPressed();
  Foundation::EventBus::Trigger(
      Home::HomeViewEvents::HomeViewShowNextLevel,
      Foundation::GenericEventParam<App::PreGamePopupSource>(App::PreGamePopupSource::activity_golden_cup));
}

void GoldenCupGuidePopup::Describe(Engine::TypeBuilder<GoldenCupGuidePopup>& type) {
  type.Base<PopupBase>();
  // Both handlers are registered under their names as text, so a renamed method needs its string
  // changed, too.
  type.Method("CloseButtonPressed", &GoldenCupGuidePopup::CloseButtonPressed);
  type.Method("PlayButtonPressed", &GoldenCupGuidePopup::PlayButtonPressed);
}

}  // namespace Events
