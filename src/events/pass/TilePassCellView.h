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
  Engine::Ref<TilePassTaskRewardView> _freeTaskView;
  Engine::Ref<TilePassTaskRewardView> _iapTaskView;
  std::vector<Engine::Ref<Engine::TextView>> _indexTexts;  // one on each badge
  Engine::Ref<Engine::Node> _indexGreenStar;               // the welcome has it in place of a number
  Engine::Ref<Engine::Node> _indexGreenGo;                 // over the blue badge, once the stage is completed
  Engine::Ref<Engine::GroupAlpha> _goldenLine;
};

}  // namespace Events
