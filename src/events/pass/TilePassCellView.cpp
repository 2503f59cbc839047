/*
 * Draws one stage of the pass. InitUi sets all of the views outright for a cell that gets a new
 * stage, while UpdateData and the two Mark methods move a cell on from what it already shows.
 */
#include "events/pass/TilePassCellView.h"

#include "engine/motion/Tween.h"

namespace Events {

using Engine::Tween;

void TilePassCellView::InitUi(const Framework::BaseScrollCellMeta::Ptr& meta) {
  // The cast checks nothing, so meta must really be a TilePassCellMeta.
  const auto& stage = static_cast<const TilePassCellMeta&>(*meta);
  _freeTaskView->Init(stage.FreeTaskDate);
  _iapTaskView->Init(stage.IapTaskDate);
  for (const auto& text : _indexTexts) text->SetText(std::to_string(stage.ShowIndex));
  _indexGreenStar->SetActive(stage.ShowIndex == 0);
  // The free reward tells whether the stage is completed: any state but Unmet means yes.
  // UpdateData goes by the same test.
  _indexGreenGo->SetActive(stage.FreeTaskDate.RewardState != TilePassTaskRewardState::Unmet);
  _goldenLine->SetAlpha(stage.IsCurrent ? 1 : 0);
}

void TilePassCellView::UpdateData(const TilePassCellMeta& stage) {
  _freeTaskView->UpdateData(stage.FreeTaskDate);
  _iapTaskView->UpdateData(stage.IapTaskDate);
  if (stage.FreeTaskDate.RewardState != TilePassTaskRewardState::Unmet) MarkCompleted();
}

void TilePassCellView::MarkCompleted() {
  // A badge that already shows is left alone, so repeated updates do not replay its growth from
  // 0.4 to 1.
  if (_indexGreenGo->IsActive()) return;
  _indexGreenGo->SetActive(true);
  _indexGreenGo->SetLocalScale(0.4f);
  Tween::Scale(*_indexGreenGo, 1, 0.25f).Ease(Engine::Ease::OutBack);
}

void TilePassCellView::MarkCurrent(bool isCurrent) { Tween::Fade(*_goldenLine, isCurrent ? 1 : 0, SecondsOfMark); }

void TilePassCellView::Describe(Engine::TypeBuilder<TilePassCellView>& type) {
  using T = TilePassCellView;
  type.Base<BaseScrollCell>();
  type.Members<&T::_freeTaskView, &T::_iapTaskView, &T::_indexTexts, &T::_indexGreenStar, &T::_indexGreenGo,
               &T::_goldenLine>();
}

}  // namespace Events
