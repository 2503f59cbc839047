#pragma once

#include "engine/text/TextView.h"
#include "events/entrance/ActivityTimerView.h"
#include "events/rules/race/WaterRaceSystem.h"
#include "framework/popup/PopupBaseV2.h"
#include "framework/popup/PopupManager.h"

namespace Events {

// What the race's popups have in common: a text and the countdown. Each that opens takes the place of the one that the
// present state of the race would bring by itself.
class WaterRacePopupBase : public Framework::PopupBaseV2<Framework::PopupNoneParam> {
 public:
  static void Describe(Engine::TypeBuilder<WaterRacePopupBase>& type);

 protected:
  void WillAppear() override;
  void WillDisappear() override { _timerView->Release(); }

  virtual void ShowRace() {}  // as it stands now; again when the countdown ends
  virtual void CloseButtonPressed() { Close(); }
  void Close() { Framework::PopupManager::Instance().Pop(this); }

  static WaterRaceSystem& Rules();
  static Player::ActivityState State();
  void ShowDescription(int textId, const char* otherwise, const std::string& insertion = "");

 private:
  void Refresh();  // brings the racers up to date first

  Engine::Ref<Engine::TextView> _descriptionText;
  Engine::Ref<ActivityTimerView> _timerView;
};

}  // namespace Events
