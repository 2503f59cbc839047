#pragma once

#include "engine/text/TextView.h"
#include "events/entrance/CollectingIconView.h"

namespace Events {

// The icon of the race: the player's place, and the time that is left or how the race has ended.
class WaterRaceIconView : public CollectingIconView {
 public:
  bool IconEnabled() override { return State() != Player::ActivityState::NotEnable; }

  static void Describe(Engine::TypeBuilder<WaterRaceIconView>& type);

 protected:
  int CountItems() const override;
  void RefreshCollected() override;
  void Refresh() override;
  bool HasExclamationMark() override;
  void IconPressed() override;

 private:
  Engine::Ref<Engine::Node> _rank;
  Engine::Ref<Engine::TextView> _rankText;
  // In place of the countdown when the race has been decided.
  Engine::Ref<Engine::Node> _timer;
  Engine::Ref<Engine::Node> _finished;  // without a prize
  Engine::Ref<Engine::Node> _open;      // a prize waits
};

}  // namespace Events
