#pragma once

#include "engine/text/TextView.h"
#include "events/treasure/BountyTreasureCellMeta.h"

namespace Events {

// The rung of a stage: its number, and whether the player has climbed it.
class BountyTreasureCellIndexView : public Engine::Component {
 public:
  void UpdateUi(const BountyTreasureCellMeta& stage);

  static void Describe(Engine::TypeBuilder<BountyTreasureCellIndexView>& type);

 private:
  Engine::Ref<Engine::Node> completed, uncompleted;
  Engine::Ref<Engine::TextView> completedText, uncompletedText;
  Engine::Ref<Engine::Node> current;
  Engine::Ref<Engine::Node> bottomTrack, normalTrack, topTrack;
};

}  // namespace Events
