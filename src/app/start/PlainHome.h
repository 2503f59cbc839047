#pragma once

#include "engine/scene/Component.h"
#include "engine/text/TextView.h"
#include "foundation/data/DateTime.h"

namespace App {

// The home scene until the home screen's features are there: coins, lives, the next level and a button to play it.
class PlainHome : public Engine::Component {
 public:
  void OnEnabled() override;  // also when the player comes back from a level
  void OnDisabled() override;
  void OnPlayClicked();

  static void Describe(Engine::TypeBuilder<PlainHome>& type);

 private:
  void OnTick(Foundation::DateTime now);
  void SyncLives();
  void Refresh();

  int _nextChange = 0;  // seconds since 1970: when the lives change by themselves; 0: they are full

  Engine::Ref<Engine::TextView> _coins;
  Engine::Ref<Engine::TextView> _lives;
  Engine::Ref<Engine::TextView> _timeToFullLives;
  Engine::Ref<Engine::TextView> _level;
};

}  // namespace App
