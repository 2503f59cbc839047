#pragma once

#include <map>

#include "engine/base/Event.h"
#include "foundation/data/DateTime.h"
#include "foundation/pattern/Singleton.h"
#include "foundation/timer/GameTimer.h"

namespace Foundation {

enum class TimerCallbackType { Data = 0, UI = 1 };

// The one-second heartbeat of the game: first the callbacks of Data, then those of UI, each with the local time.
// It follows the game clock and stops while the time scale is 0. Main thread only.
class GrandTickTimer : public Singleton<GrandTickTimer> {
 public:
  using TickCallback = Engine::Delegate<void(DateTime)>;

  GrandTickTimer();
  ~GrandTickTimer() override;

  // An equal callback is called once a tick, in the place of its latest addition.
  void AddCallback(TimerCallbackType type, TickCallback callback);
  void RemoveCallback(TimerCallbackType type, const TickCallback& callback);

 private:
  void Tick();

  GameTimer::Handle _timer;
  std::map<TimerCallbackType, Engine::Event<DateTime>> _tickCallbacks;
};

}  // namespace Foundation
