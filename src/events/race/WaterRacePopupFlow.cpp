/*
 * Chooses the race popup that suits the present state and offers it at two steps of the popup
 * flow. Register gives each step a condition; when the step runs, the state is read anew, and the
 * finished action either goes to ShowPopup or is called at once. ShowPopup reads the state by
 * itself, so a direct call makes the same choice without the switch or the conditions.
 */
#include "events/race/WaterRacePopupFlow.h"

#include "events/race/WaterRaceFinishPopup.h"
#include "events/race/WaterRaceJoinPopup.h"
#include "events/race/WaterRacePopup.h"
#include "framework/popup/PopupManager.h"
#include "game/core/level/LevelManager.h"
#include "kit/flow/FlowChanceConst.h"
#include "kit/flow/FlowChanceManager.h"
#include "player/Request.h"
#include "player/config/ClientConfig.h"

namespace Events {

using App::FlowChanceConst;
using Player::ActivityState;
using Player::Request;

namespace {
constexpr auto Type = Player::ActivityType::WaterRace;
}

void WaterRacePopupFlow::Register() {
  const auto add = [](const char* step, auto isDue) {
    App::FlowChanceManager::Instance().RegisterItemAction(
        step,
        [isDue](Engine::Action finished) {
          const auto* info = Request::GetInfo<Player::IInfo>(Type);
          const bool isOn = Player::ClientConfig::GameBoolValue("water_race_auto_popup_switch", false);
          if (isOn && info && isDue(info->GetState())) return ShowPopup(std::move(finished));
          // Nothing is shown on this path, so the step has to be ended here; on the other one the
          // action has been moved into the popup.
          finished();
        },
        true);
  };
  // Closing it ends a decided race, and no other one can begin before that.
  add(FlowChanceConst::ShowWaterRacePopup, [](ActivityState state) { return state >= ActivityState::Expired; });
  add(FlowChanceConst::ShowWaterRaceJoin, [](ActivityState state) {
    // The state is tested first, so the levels and the rules are asked only while the race can be
    // joined.
    return state == ActivityState::CanJoin && GameCore::LevelManager::Instance().HasNextLevel() &&
           Request::GetSystem<WaterRaceSystem>(Type).NeedShowFlow();
  });
}

void WaterRacePopupFlow::ShowPopup(Engine::Action closed) {
  auto& popups = Framework::PopupManager::Instance();
  const ActivityState state = Request::GetInfo<Player::IInfo>(Type)->GetState();
  // An expired race without a finish reward is a lost one and gets the finish popup; with a reward
  // it goes on to WaterRacePopup.
  const bool isLost =
      state == ActivityState::Expired && Request::GetSystem<WaterRaceSystem>(Type).GetFinishReward().empty();
  if (state == ActivityState::CanJoin) return popups.Push<WaterRaceJoinPopup>({}, std::move(closed));
  if (state == ActivityState::NotEnable || isLost) return popups.Push<WaterRaceFinishPopup>({}, std::move(closed));
  popups.Push<WaterRacePopup>({}, std::move(closed));
}

}  // namespace Events
