/*
 * Puts three offers into the flow as steps and picks the popup that belongs to an event. Each step
 * asks its own Begin function whether the popup is due, and ShowPopup then pushes it; a caller
 * that skips the check, such as an icon, uses ShowPopup directly.
 */
#include "events/offers/OfferPopupFlow.h"

#include "events/offers/OfferPopups.h"
#include "events/offers/RemoveAdPopup.h"
#include "events/rules/offers/NoviceIceBreakingSystem.h"
#include "events/rules/offers/RemoveAdSystem.h"
#include "events/rules/offers/WeekendDealSystem.h"
#include "framework/popup/PopupManager.h"
#include "game/core/level/LevelManager.h"
#include "kit/flow/FlowChanceConst.h"
#include "kit/flow/FlowChanceManager.h"
#include "player/Request.h"
#include "player/config/ClientConfig.h"

namespace Events {

using App::FlowChanceConst;
using Player::ActivityType;
using Player::ClientConfig;
using Player::Request;

void OfferPopupFlow::Register() {
  // The step is run later, so event and the function pointer are captured by value.
  const auto add = [](const char* step, ActivityType event, bool (*begin)()) {
    App::FlowChanceManager::Instance().RegisterItemAction(
        step,
        [event, begin](Engine::Action finished) {
          // The flow's finished action leaves by one of two ways: as the popup's close action, or
          // called at once when no popup is due. Dropping it on either way would leave the flow
          // without its signal.
          if (begin()) return ShowPopup(event, std::move(finished));
          finished();
        },
        true);
  };
  add(FlowChanceConst::ShowNewbieSpecialOfferPopup, ActivityType::NoviceIceBreaking, BeginNewcomers);
  add(FlowChanceConst::ShowWeekendDeal, ActivityType::WeekendDeal, BeginWeekend);
  add(FlowChanceConst::ShowRemoveAdPopup, ActivityType::RemoveAd, BeginRemoveAd);
}

bool OfferPopupFlow::BeginNewcomers() {
  auto& rules = Request::GetSystem<NoviceIceBreakingSystem>(ActivityType::NoviceIceBreaking);
  if (!rules.NeedShowFlow()) return false;
  // The showing is noted before the popup exists, so a caller that gets true has to show it.
  rules.RecordPopupFlow();
  return true;
}

bool OfferPopupFlow::BeginWeekend() {
  // Nothing is noted here, unlike in the other two: WeekendDealPopup reports its own opening, so
  // one opened from the icon counts as well. The switch counts as off when it is not configured.
  return ClientConfig::GameBoolValue("weekend_deal_popup_switch", false) &&
         GameCore::LevelManager::Instance().HasNextLevel() && Offer::Weekend.GetProduct() &&
         Request::GetSystem<WeekendDealSystem>(ActivityType::WeekendDeal).NeedShowFlow();
}

bool OfferPopupFlow::BeginRemoveAd() {
  const auto chance = Request::GetSystem<RemoveAdSystem>(ActivityType::RemoveAd).GetChance();
  // The kind of chance is needed again below, as the record is kept by it.
  if (chance == RemoveAdPopupShowChance::None) return false;
  RemoveAdSystem::RecordShowByChance(chance);
  return true;
}

void OfferPopupFlow::ShowPopup(ActivityType event, Engine::Action closed) {
  auto& popups = Framework::PopupManager::Instance();
  switch (event) {
    case ActivityType::RemoveAd: return popups.Push<RemoveAdPopup>({}, std::move(closed));
    case ActivityType::WeekendDeal: return popups.Push<WeekendDealPopup>({}, std::move(closed));
    default: break;
  }
  // Events other than the two above get the newcomers' popup. The value 2 picks the second look;
  // other values, the default 0 among them, pick the first.
  constexpr int secondLook = 2;
  if (ClientConfig::GameIntValue("newbie_special_offer_uitype", 0) == secondLook) {
    popups.Push<NoviceIceBreakingPopupV2>({}, std::move(closed));
  } else {
    popups.Push<NoviceIceBreakingPopup>({}, std::move(closed));
  }
}

}  // namespace Events
