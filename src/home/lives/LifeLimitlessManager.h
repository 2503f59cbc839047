#pragma once

#include "engine/base/Event.h"
#include "framework/pattern/ComponentSingleton.h"
#include "home/lives/Countdown.h"

namespace Home {

// Counts the time of unlimited lives down and ends them.
class LifeLimitlessManager : public Framework::ComponentSingleton<LifeLimitlessManager> {
 public:
  Engine::Event<> OnRefresh;

  void OnStart() override;

  void SyncServer();
  void StartRecover();  // counts anew to the end that the player's data names
  int GetRemainSecondForCurrentTurn() const { return _countdown.RemainSeconds(); }
  static std::string GetLimitedLifeShowString();

 private:
  void OnForeground(bool /*isInGameScene*/) { SyncServer(); }
  void Refresh() { OnRefresh.CallGuarded("the unlimited lives on the screen"); }

  Countdown _countdown{Bind(this, &LifeLimitlessManager::Refresh), Bind(this, &LifeLimitlessManager::SyncServer)};
};

}  // namespace Home
