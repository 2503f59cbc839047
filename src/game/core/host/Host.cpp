/*
 * Carries the rules' questions and actions to the player's profile, the asset table and the server
 * log. Actions go by name through Ferrule::DoAction, while several getters first ask HasRoot and
 * answer with a neutral value as long as no profile is loaded. GetUnlockLevel and GetTargetCount
 * skip that check and go straight to AssetHelper.
 */
#include "game/core/host/Host.h"

#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/reward/AssetHelper.h"
#include "remote/analytics/ServerLog.h"

namespace GameCore {

int HostPlayer::GetPropLeftCount(Player::AssetEnum prop) const {
  return Player::Ferrule::HasRoot() ? Player::AssetHelper::GetPropLeftCount(static_cast<int>(prop)) : 0;
}

int HostPlayer::GetUnlockLevel(Player::AssetEnum prop) const {
  return Player::AssetHelper::GetUnlockLevel(static_cast<int>(prop));
}

int HostPlayer::GetTargetCount(Player::AssetEnum prop) const {
  return Player::AssetHelper::GetTargetCount(static_cast<int>(prop));
}

void HostPlayer::UseProp(Player::AssetEnum prop) { Player::Ferrule::DoAction("use_prop", prop, "prop"); }

void HostPlayer::UseExtraSpaceOfAd() { Player::Ferrule::DoAction("reward_ad_try_again_extra_space"); }

int HostPlayer::GetCurrentLevel() const {
  return Player::Ferrule::HasRoot() ? Player::Ferrule::RootAttr().level.current_level.Get() : 1;
}

Engine::OrderedMap<int, int> HostPlayer::GetLevelCosts() const {
  return Player::Ferrule::HasRoot() ? Player::Request::GetLevelCostInfo() : Engine::OrderedMap<int, int>();
}

std::pair<int, int> HostPlayer::GetAllLevelCost() const {
  return Player::Ferrule::HasRoot() ? Player::Request::GetAllLevelCost() : std::pair(0, 0);
}

// When the action does not succeed, the reward is set to 0 here, and GetLevelPassRewardCoin reads
// that same field afterwards. The order matters: the reset must follow the action.
void HostPlayer::PassLevel(int collectedCoins, int levelCoins, const Player::LevelPassUpdateModel& level) {
  if (Player::Ferrule::DoAction("level_pass_with_coin", collectedCoins, levelCoins, level)) return;
  Player::Ferrule::RootAttr().level.level_Pass_reward_coin = 0;  // nobody may be shown coins that were taken back
}

void HostPlayer::FailLevel() { Player::Ferrule::DoAction("level_fail"); }

int HostPlayer::GetLevelPassRewardCoin() const {
  return Player::Ferrule::RootAttr().level.level_Pass_reward_coin.Get();
}

// Observing starts with the first call that finds a profile, and the flag keeps later calls from
// adding a second observer, which would raise the event twice per change. A handler added before
// the profile is loaded hears nothing until some later call starts the observing.
Engine::Event<>& HostPlayer::GroupChanged() {
  if (!_isObserving && Player::Ferrule::HasRoot()) {
    _isObserving = true;
    Player::Ferrule::AddObserver("usergroup.tag", Engine::Bind(this, [this] { _groupChanged(); }));
  }
  return _groupChanged;
}

void HostReports::Log(const std::string& eventName, Engine::Value::Object fields) {
  Remote::ServerLog::Log(Remote::Platform::ES, eventName, fields);
}

void HostReports::LogAppAction(const std::string& name, int value) { Remote::ServerLog::LogABAppAction(name, value); }

}  // namespace GameCore
