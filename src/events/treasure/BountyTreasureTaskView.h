#pragma once

#include "engine/text/TextView.h"
#include "events/rules/track/PveTask.h"

namespace Events {

// A stage of the treasure hunt in a row of plain texts, with a button for its reward.
class BountyTreasureTaskView : public Engine::Component {
 public:
  void SetTask(const PveTask& task);

  static void Describe(Engine::TypeBuilder<BountyTreasureTaskView>& type);

 private:
  void Refresh();
  void ClaimButtonPressed();

  Engine::Ref<Engine::TextView> _idText, _doneText, _neededText, _rewardStateText;
  const PveTask* _task = nullptr;
};

}  // namespace Events
