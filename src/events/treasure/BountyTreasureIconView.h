#pragma once

#include "events/entrance/ActivityCollectAnimView.h"
#include "events/entrance/BaseActivityIconView.h"
#include "events/treasure/BountyTreasureProgressView.h"

namespace Events {

class PveSystem;

// The icon of a treasure hunt: the current stage with its reward. Tiles that the player brings home are counted up
// stage by stage. Whatever differs between two hunts lies in their templates.
class BountyTreasureIconView : public BaseActivityIconView {
 public:
  void OnDisabled() override;
  static void Describe(Engine::TypeBuilder<BountyTreasureIconView>& type);

 protected:
  void OnInit() override;
  void Refresh() override;
  void IconPressed() override;

 private:
  PveSystem& Rules() const;
  int GetCollectNum() const;
  void PlayCollectAnim(Engine::Action finished);
  Engine::Routine Collect(Engine::Action finished);
  void ShowPresent();

  std::string _popupName;  // as resources/popups.json names it
  // Of the home page, as "config_client_flow_chance" names them.
  std::string _collectStep, _prizeStep;
  Engine::Ref<BountyTreasureProgressView> _progressView;
  Engine::Ref<ActivityCollectAnimView> _collectView;  // the template of the flight

  int _itemCount = 0;   // tiles that it has shown
  int _lastTaskId = 0;  // the stage that it shows
  Engine::RoutineHandle _collecting;
  Engine::Ref<Engine::Node> _flight;
};

}  // namespace Events
