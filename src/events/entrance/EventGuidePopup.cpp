/*
 * Closes the guide, and on the play button also asks the home page for the next level, naming
 * _source as the place the player came from.
 */
#include "events/entrance/EventGuidePopup.h"

#include "foundation/events/EventBus.h"
#include "framework/popup/PopupManager.h"
#include "home/page/HomeViewEvents.h"

namespace Events {

void EventGuidePopup::CloseButtonPressed() { Framework::PopupManager::Instance().Pop(this); }

// A tap on play does all that the close button does, then triggers the event.
void EventGuidePopup::PlayButtonPressed() {
  CloseButtonPressed();
  Foundation::EventBus::Trigger(Home::HomeViewEvents::HomeViewShowNextLevel,
                                Foundation::GenericEventParam<App::PreGamePopupSource>(_source));
}

void EventGuidePopup::Describe(Engine::TypeBuilder<EventGuidePopup>& type) {
  type.Base<PopupBase>();
  type.Members<&EventGuidePopup::CloseButtonPressed, &EventGuidePopup::PlayButtonPressed>();
}

}  // namespace Events
