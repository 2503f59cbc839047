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
  Engine::Ref<Engine::Node> _completed, _uncompleted;
  Engine::Ref<Engine::TextView> _completedText, _uncompletedText;
  Engine::Ref<Engine::Node> _current;
  Engine::Ref<Engine::Node> _bottomTrack, _normalTrack, _topTrack;
};

}  // namespace Events
