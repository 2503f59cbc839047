#pragma once

#include "events/entrance/ActivityCollectAnimView.h"
#include "events/entrance/BaseActivityIconView.h"
#include "events/treasure/BountyTreasureProgressView.h"

namespace Events {

class PveSystem;

// The treasure hunt on top of the home page: the current stage with its reward. Tiles that the player brings home are
// counted up stage by stage.
class BountyTreasureIconView : public BaseActivityIconView {
 public:
  void OnDisabled() override;
  static void Describe(Engine::TypeBuilder<BountyTreasureIconView>& type);

 protected:
  void OnInit() override;
  void Refresh() override;
  void IconPressed() override;

 private:
  static PveSystem& Rules();
  int GetCollectNum() const;
  void PlayCollectAnim(Engine::Action finished);
  Engine::Routine Collect(Engine::Action finished);
  void ShowPresent();

  Engine::Ref<BountyTreasureProgressView> progressView;
  Engine::Ref<ActivityCollectAnimView> collectView;  // the template of the flight

  int _itemCount = 0;   // tiles that it has shown
  int _lastTaskId = 0;  // the stage that it shows
  Engine::RoutineHandle _collecting;
  Engine::Ref<Engine::Node> _flight;
};

}  // namespace Events
