/*
 * Gives each event its own guide popup around one shared behaviour. The base class handles both
 * buttons; a derived class adds nothing but the source that it passes to the constructor.
 */
#pragma once

#include "framework/popup/PopupBaseV2.h"
#include "kit/features/IHomeFeatures.h"

namespace Events {

// Explains an event and leads into the next level. PopupManager::Instance().Push<GoldenCupGuidePopup>()
class EventGuidePopup : public Framework::PopupBaseV2<Framework::PopupNoneParam> {
 public:
  static void Describe(Engine::TypeBuilder<EventGuidePopup>& type);

 protected:
  // Protected, so that a guide can only be made through a derived class that settles the source.
  explicit EventGuidePopup(App::PreGamePopupSource source) : _source(source) {}

 private:
  void CloseButtonPressed();
  void PlayButtonPressed();

  // Set once at construction and sent along when the play button is pressed.
  App::PreGamePopupSource _source;
};

class GoldenCupGuidePopup : public EventGuidePopup {
 public:
  GoldenCupGuidePopup() : EventGuidePopup(App::PreGamePopupSource::activity_golden_cup) {}
  static void Describe(Engine::TypeBuilder<GoldenCupGuidePopup>& type) { type.Base<EventGuidePopup>(); }
};

class BountyTreasureGuidePopup : public EventGuidePopup {
 public:
  BountyTreasureGuidePopup() : EventGuidePopup(App::PreGamePopupSource::activity_bounty_treasure) {}
  static void Describe(Engine::TypeBuilder<BountyTreasureGuidePopup>& type) { type.Base<EventGuidePopup>(); }
};

}  // namespace Events
