/*
 * Keeps a race popup in step with its countdown: appearing hands the timer the refresh and then
 * runs it once directly, so the content is there before the countdown first calls back. A refresh
 * reports the opened popup to the rules before it calls ShowRace, so a derived popup draws the
 * racers as that action left them.
 */
#include "events/race/WaterRacePopupBase.h"

#include "player/Ferrule.h"
#include "player/Request.h"
#include "remote/config/LanguageManager.h"

namespace Events {

using Player::ActivityType;

WaterRaceSystem& WaterRacePopupBase::Rules() {
  return Player::Request::GetSystem<WaterRaceSystem>(ActivityType::WaterRace);
}

Player::ActivityState WaterRacePopupBase::State() {
  return Player::Request::GetInfo<Player::IInfo>(ActivityType::WaterRace)->GetState();
}

void WaterRacePopupBase::WillAppear() {
  _timerView->Init(ActivityType::WaterRace, Bind(this, &WaterRacePopupBase::Refresh));
  Refresh();
}

void WaterRacePopupBase::Refresh() {
  Player::Ferrule::DoAction("open_activity", ActivityType::WaterRace);
  ShowRace();
}

void WaterRacePopupBase::ShowDescription(int textId, const char* otherwise, const std::string& insertion) {
  _descriptionText->SetText(Remote::LanguageManager::Instance().GetTextWithId(textId, otherwise, {insertion}));
}

void WaterRacePopupBase::Describe(Engine::TypeBuilder<WaterRacePopupBase>& type) {
  using T = WaterRacePopupBase;
  type.Base<PopupBase>();
  type.Members<&T::_descriptionText, &T::_timerView, &T::CloseButtonPressed>();
}

}  // namespace Events
