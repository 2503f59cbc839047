#pragma once

#include "engine/base/Event.h"
#include "framework/pattern/ComponentSingleton.h"
#include "home/lives/Countdown.h"

namespace Home {

// Keeps the lives on the screen true: counts down to the next one and has the player's data give it.
class LifeRecoverMananger : public Framework::ComponentSingleton<LifeRecoverMananger> {
 public:
  Engine::Event<> OnRefresh;  // the lives or their countdown have changed

  void OnCreated() override;
  void OnDestroyed() override;

  void SyncServer();
  void StartRecover();

  int MaxLife() const;
  int GetRemainLifeCount() const;
  bool IsLifeFull() const { return GetRemainLifeCount() == MaxLife(); }
  int GetRemainSecondForCurrentTurn() const { return _countdown.RemainSeconds(); }
  static std::string GetLifeShowString();  // "Full", or the time until the next life

 private:
  void OnLifeChange() { SyncAndRefresh(); }
  void SyncAndRefresh();
  void Refresh() { OnRefresh.CallGuarded("the lives on the screen"); }

  Countdown _countdown{Bind(this, &LifeRecoverMananger::Refresh), Bind(this, &LifeRecoverMananger::SyncAndRefresh)};
};

}  // namespace Home
