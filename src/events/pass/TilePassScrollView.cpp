/*
 * Lays out the ladder as a list of cells and scrolls it to the current stage. Show builds the
 * cells and has to run before the other methods that look for a stage, since these find it by its
 * place in the list. GoOn then plays the step from one stage to a later one on the same cells.
 */
#include "events/pass/TilePassScrollView.h"

#include "engine/motion/Tween.h"
#include "framework/layout/LayoutControl.h"

namespace Events {

using Framework::BaseScrollCellMeta;
using Framework::LayoutControl;

namespace {
// The top and start rows that Show puts before the first stage; StageAt counts on exactly these.
constexpr int SpacesBefore = 2;
constexpr float SecondsPerStage = 0.23f;
}  // namespace

void TilePassScrollView::OnCreated() {
  for (const auto& cell : _list->SampleCells) _list->ScrollView->ScrollsMask->SetMaskAll(*cell->Owner());
}

// On a screen 20 high with 4 covered, the view becomes 16 high and its centre moves down by 2, so
// the bottom edge stays where it was.
void TilePassScrollView::SetTop(float covered) {
  Framework::UiScrollView& window = *_list->ScrollView;
  window.SetViewSize({window.GetViewSize().X, LayoutControl::GetScreenSize().Y - covered});
  window.Owner()->SetLocalPosition({0, -covered / 2});
}

void TilePassScrollView::Show(const TilePassPopupData& picture) {
  Framework::IAPScrollView::Metas metas{std::make_shared<BaseScrollCellMeta>(TilePassCellMeta::TopType),
                                        std::make_shared<BaseScrollCellMeta>(TilePassCellMeta::StartType)};
  for (const TilePassCellMeta& stage : picture.Stages) metas.push_back(std::make_shared<TilePassCellMeta>(stage));
  metas.push_back(std::make_shared<BaseScrollCellMeta>(TilePassCellMeta::BottomType));
  // A scroll still under way would otherwise go on moving the content after the new offset is set.
  Engine::Tween::KillAll(*_list->ScrollView->GetContentTransform());
  _list->UpdateData(metas, false);
  // Comes after UpdateData, because OffsetOf reads the position of the cell.
  if (picture.Current()) _list->ScrollView->SetContentOffset(OffsetOf(picture.FirstUndoIndex), false);
}

TilePassCellView& TilePassScrollView::StageAt(int index) const {
  return static_cast<TilePassCellView&>(*_list->Cells()[SpacesBefore + index]);
}

void TilePassScrollView::UpdateCells(const TilePassPopupData& picture) {
  for (const TilePassCellMeta& stage : picture.Stages) StageAt(stage.ShowIndex).UpdateData(stage);
}

Engine::Routine TilePassScrollView::GoOn(int from, int to) {
  StageAt(from).MarkCurrent(false);
  co_await Engine::Seconds(TilePassCellView::SecondsOfMark);
  // The scroll runs alongside the loop and lasts as long: three stages take 0.69 seconds in both.
  MoveTo(to, to - from);
  for (int i = from; i < to; ++i) {
    StageAt(i).MarkCompleted();
    co_await Engine::Seconds(SecondsPerStage);
  }
  StageAt(to).MarkCurrent(true);
  co_await Engine::Seconds(TilePassCellView::SecondsOfMark);
}

void TilePassScrollView::MoveTo(int index, int stages) {
  _list->ScrollView->SetContentOffset(OffsetOf(index), true, static_cast<float>(stages) * SecondsPerStage,
                                      Engine::Ease::InOutCubic);
}

}  // namespace Events
