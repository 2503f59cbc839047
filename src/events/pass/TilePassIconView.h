#pragma once

#include "events/entrance/CollectingIconView.h"
#include "framework/component/CircleProgress.h"

namespace Events {

class TilePassSystem;

// The icon of the pass: a ring for the keys of the current stage, and how many rewards wait. A stage that a won level
// has completed stays full, with a prompt to open the pass, until the player has looked at it.
class TilePassIconView : public CollectingIconView {
 public:
  static void Describe(Engine::TypeBuilder<TilePassIconView>& type);

 protected:
  void OnInit() override;
  int CountItems() const override;
  void RefreshCollected() override;
  bool HasExclamationMark() override;
  void IconPressed() override;

 private:
  static TilePassSystem& Rules();
  bool HasCompletedStage() const;  // that the player has not seen yet
  int CurrentTaskId() const;       // -1 without one

  Engine::Ref<Framework::CircleProgress> _circleProgress;
  Engine::Ref<Engine::Node> _rewardNumber;
  Engine::Ref<Engine::TextView> _rewardCountText;
  Engine::Ref<Engine::Node> _openText;  // in place of the time
  Engine::Ref<Engine::Node> _time;

  int _lastTaskId = -1;  // the stage that the ring shows
};

}  // namespace Events
