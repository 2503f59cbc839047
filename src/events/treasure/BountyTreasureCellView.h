/*
 * Passes a stage's meta from the scroll list on to the two halves of its cell, the rung and the
 * reward, and keeps nothing itself.
 */
#pragma once

#include "events/treasure/BountyTreasureCellIndexView.h"
#include "events/treasure/BountyTreasureTaskRewardView.h"

namespace Events {

// One stage in the popup of the treasure hunt.
class BountyTreasureCellView : public Framework::BaseScrollCell {
 public:
  void InitUi(const Framework::BaseScrollCellMeta::Ptr& meta) override {
    // The cast is unchecked, so a list with these cells must be filled with
    // BountyTreasureCellMeta, as BountyTreasurePopup does.
    const auto& stage = static_cast<const BountyTreasureCellMeta&>(*meta);
    _indexView->UpdateUi(stage);
    _taskRewardView->UpdateUi(stage);
  }

  static void Describe(Engine::TypeBuilder<BountyTreasureCellView>& type) {
    type.Base<BaseScrollCell>();
    type.Members<&BountyTreasureCellView::_indexView, &BountyTreasureCellView::_taskRewardView>();
  }

 private:
  Engine::Ref<BountyTreasureCellIndexView> _indexView;
  Engine::Ref<BountyTreasureTaskRewardView> _taskRewardView;
};

}  // namespace Events
