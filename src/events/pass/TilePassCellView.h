#pragma once

#include "events/pass/TilePassTaskRewardView.h"

namespace Events {

// A stage of the pass: its number on the line, the free reward to the left and the buyers' to the right.
class TilePassCellView : public Framework::BaseScrollCell {
 public:
  static constexpr float SecondsOfMark = 0.25f;

  void InitUi(const Framework::BaseScrollCellMeta::Ptr& meta) override;
  void UpdateData(const TilePassCellMeta& stage);  // what has changed moves

  void MarkCompleted();
  void MarkCurrent(bool isCurrent);  // over SecondsOfMark

  static void Describe(Engine::TypeBuilder<TilePassCellView>& type);

 private:
  Engine::Ref<TilePassTaskRewardView> freeTaskView;
  Engine::Ref<TilePassTaskRewardView> iapTaskView;
  std::vector<Engine::Ref<Engine::TextView>> indexTexts;  // one on each badge
  Engine::Ref<Engine::Node> indexGreenStar;               // the welcome has it in place of a number
  Engine::Ref<Engine::Node> indexGreenGo;                 // over the blue badge, once the stage is completed
  Engine::Ref<Engine::GroupAlpha> goldenLine;
};

}  // namespace Events
