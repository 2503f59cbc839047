#pragma once

#include "engine/base/Delegate.h"

namespace Home {

// Counts the seconds down to a moment, by the device's clock. One that was set back before the start ends it.
class Countdown : public Engine::Tracked {
 public:
  // ticked: each second. ended: once, when the moment has come.
  Countdown(Engine::Action ticked, Engine::Action ended);
  ~Countdown() override { Stop(); }

  void Start(int seconds);
  void Stop();
  int RemainSeconds() const;

 private:
  void OnTick();

  Engine::Action _ticked;
  Engine::Action _ended;
  int _length = 0;   // seconds
  int64_t _end = 0;  // seconds since 1970
};

}  // namespace Home
