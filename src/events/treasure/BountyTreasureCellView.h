#pragma once

#include "events/treasure/BountyTreasureCellIndexView.h"
#include "events/treasure/BountyTreasureTaskRewardView.h"

namespace Events {

// One stage in the popup of the treasure hunt.
class BountyTreasureCellView : public Framework::BaseScrollCell {
 public:
  void InitUi(const Framework::BaseScrollCellMeta::Ptr& meta) override {
    const auto& stage = static_cast<const BountyTreasureCellMeta&>(*meta);
    indexView->UpdateUi(stage);
    taskRewardView->UpdateUi(stage);
  }

  static void Describe(Engine::TypeBuilder<BountyTreasureCellView>& type) {
    type.Base<BaseScrollCell>();
    type.Members<&BountyTreasureCellView::indexView, &BountyTreasureCellView::taskRewardView>();
  }

 private:
  Engine::Ref<BountyTreasureCellIndexView> indexView;
  Engine::Ref<BountyTreasureTaskRewardView> taskRewardView;
};

}  // namespace Events
