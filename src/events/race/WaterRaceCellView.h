#pragma once

#include <vector>

#include "engine/text/TextView.h"
#include "events/rules/race/WaterRaceClientData.h"
#include "framework/component/UiButton.h"
#include "home/reward/AssetsBubblePopup.h"
#include "kit/animation/AnimationScriptGroup.h"
#include "kit/animation/ProgressSteps.h"

namespace Events {

// A lane of the race: whose it is, the boat, and the prize of the place where it lies. A tap on that says what is
// inside.
class WaterRaceCellView : public Engine::Component {
 public:
  void InitUi(const WaterRaceClientData& racer);  // the boat lies where it was last seen

  // The boat's way to where it is now. Null when it has not moved.
  App::AnimationScriptBase* GetMoveAsg();
  int Rank() const { return _racer.Rank; }

  static std::string ShownName(const std::string& name);  // long ones are cut

  static void Describe(Engine::TypeBuilder<WaterRaceCellView>& type);

 private:
  void ShowName();
  void OnClickBox();

  Engine::Ref<Engine::TextView> _nameText;
  Engine::Ref<Engine::TextView> _tilePassGoldenNameText;  // for those who have bought the pass; may be missing
  Engine::Ref<Engine::SpriteView> _namePlate;
  std::vector<Engine::Ref<Engine::Node>> _boxes;         // of the first places
  Engine::Ref<Home::AssetsBubblePopup> _boxBubblePopup;  // one for all lanes
  Engine::Ref<App::AnimationScriptWaterRaceMove> _boat;
  Engine::Ref<App::AnimationScriptGroup> _finish;  // what happens to the flag when the boat arrives

  WaterRaceClientData _racer;
};

}  // namespace Events
