#include "events/pass/TilePassCellView.h"

#include "engine/motion/Tween.h"

namespace Events {

using Engine::Tween;

void TilePassCellView::InitUi(const Framework::BaseScrollCellMeta::Ptr& meta) {
  const auto& stage = static_cast<const TilePassCellMeta&>(*meta);
  freeTaskView->Init(stage.FreeTaskDate);
  iapTaskView->Init(stage.IapTaskDate);
  for (const auto& text : indexTexts) text->SetText(std::to_string(stage.ShowIndex));
  indexGreenStar->SetActive(stage.ShowIndex == 0);
  indexGreenGo->SetActive(stage.FreeTaskDate.RewardState != TilePassTaskRewardState::Unmet);
  goldenLine->SetAlpha(stage.IsCurrent ? 1 : 0);
}

void TilePassCellView::UpdateData(const TilePassCellMeta& stage) {
  freeTaskView->UpdateData(stage.FreeTaskDate);
  iapTaskView->UpdateData(stage.IapTaskDate);
  if (stage.FreeTaskDate.RewardState != TilePassTaskRewardState::Unmet) MarkCompleted();
}

void TilePassCellView::MarkCompleted() {
  if (indexGreenGo->IsActive()) return;
  indexGreenGo->SetActive(true);
  indexGreenGo->SetLocalScale(0.4f);
  Tween::Scale(*indexGreenGo, 1, 0.25f).Ease(Engine::Ease::OutBack);
}

void TilePassCellView::MarkCurrent(bool isCurrent) { Tween::Fade(*goldenLine, isCurrent ? 1 : 0, SecondsOfMark); }

void TilePassCellView::Describe(Engine::TypeBuilder<TilePassCellView>& type) {
  using T = TilePassCellView;
  type.Base<BaseScrollCell>();
  type.Members<&T::freeTaskView, &T::iapTaskView, &T::indexTexts, &T::indexGreenStar, &T::indexGreenGo,
               &T::goldenLine>();
}

}  // namespace Events
