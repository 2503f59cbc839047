#pragma once

#include "app/debug/DebugPanel.h"
#include "engine/text/TextView.h"
#include "player/events/ActivityType.h"

namespace Events {

// Tells where the live events' calendar stands, and gives what the events collect, as if levels had been won.
class ActivityDebugPanel : public App::DebugPanel {
 public:
  void OnEnabled() override;
  static void Describe(Engine::TypeBuilder<ActivityDebugPanel>& type);

 private:
  void OnClickGoldenCup() { AddItems(Player::ActivityType::GoldenCup, "GoldenCup"); }
  void OnClickFlower() { AddItems(Player::ActivityType::FlowerFestival, "Flower", 3); }
  void OnClickTilePass();
  void OnClickBountyTreasure();
  // row: where the number was typed; times: what each of them stands for.
  void AddItems(Player::ActivityType type, const char* row, int times = 1);

  Engine::Ref<Engine::TextView> _infoText1, _infoText2, _infoText3, _infoText4;
};

}  // namespace Events
