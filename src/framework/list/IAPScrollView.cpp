/*
 * Builds a vertical list with a cell for each record, stacks the cells from the top down and tells
 * them when they come fully into view or leave it. Init makes the cells and sums their heights,
 * then sizes the content, places the cells and checks which are visible; each step needs the
 * results of those before it. When the screen or the view changes its height, OnLateUpdate
 * measures again and shifts the cells instead of making new ones.
 */
#include "framework/list/IAPScrollView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "foundation/log/LogManager.h"
#include "framework/layout/LayoutControl.h"

namespace Framework {

using Engine::Vec2;

// Copies the first sample whose cellType matches the record into the scrolled content. Without a
// match it returns null, and Init leaves the record out, so that it takes up no height.
BaseScrollCell* IAPScrollView::MakeCell(const BaseScrollCellMeta::Ptr& meta) {
  const auto sample = std::find_if(SampleCells.begin(), SampleCells.end(),
                                   [&](const auto& cell) { return cell && cell->cellType == meta->CellType(); });
  if (sample == SampleCells.end()) {
    Foundation::LogManager::LogFatal("No cell for records of type " + std::to_string(meta->CellType()), nullptr, "List",
                                     Foundation::FatalLevel::P2);
    return nullptr;
  }
  Engine::Node* copy = (*sample)->Owner()->Copy(ScrollView->GetContentTransform());
  return copy->Get<BaseScrollCell>();
}

// Only forgets earlier cells and does not end them; UpdateData releases them before it calls this.
void IAPScrollView::Init(const Metas& cellMetas, bool needRecalculateVisibleCells) {
  _cells.clear();
  _scrollCellVisibleInfoDict.clear();
  _headerCell = nullptr;
  _cellsHeight = 0;
  for (const BaseScrollCellMeta::Ptr& meta : cellMetas) {
    BaseScrollCell* cell = MakeCell(meta);
    if (!cell) continue;
    cell->InitUi(meta);
    _cellsHeight += cell->GetSize().Y;
    _cells.emplace_back(cell);
    _scrollCellVisibleInfoDict[cell] = false;
    if (meta->CellType() == BaseScrollCellMeta::HeaderType) _headerCell = cell;
  }
  TakeHeights();
  ScrollView->SetContentSize({0, _contentValue});
  PlaceCells();

  // Set before the check below, which returns at once while this is false.
  _needRecalculateCellsVisible = needRecalculateVisibleCells;
  ScrollView->AddDragDelegate(this);
  CheckVisibleCells();
}

void IAPScrollView::TakeHeights() {
  ScrollView->FitHeight();
  _screenHeight = LayoutControl::GetScreenSize().Y;
  _viewHeight = ScrollView->GetViewSize().Y;
  // With IsScreenFilled a short list still gets content as high as the screen.
  _contentValue = IsScreenFilled ? std::max(_cellsHeight, _screenHeight) : _cellsHeight;
}

void IAPScrollView::OnLateUpdate() {
  if (_cells.empty()) return;
  if (_screenHeight == LayoutControl::GetScreenSize().Y && _viewHeight == ScrollView->GetViewSize().Y) return;
  const float before = _contentValue;
  TakeHeights();
  for (const auto& cell : _cells) {
    // Positions count from the content's middle. If the content grows from 20 to 26, its top edge
    // moves from 10 to 13, so each cell goes up by 3 and keeps its distance from the top.
    if (cell) cell->Owner()->SetLocalPosition(cell->Owner()->LocalPosition() + Vec2{0, (_contentValue - before) / 2});
  }
  ScrollView->FitContentHeight(_contentValue);
  CheckVisibleCells();
}

void IAPScrollView::PlaceCells() {
  float above = 0;
  float delay = 0;
  for (const auto& cell : _cells) {
    const float height = cell->GetSize().Y;
    // Cells 2 and 3 high in content of 5 get their middles at 1.5 and -1.
    cell->Owner()->SetLocalPosition({0, _contentValue / 2 - (above + height / 2)});
    // A cell with an entrance stays hidden until its delayed animation switches it on.
    cell->Owner()->SetActive(!cell->appearing);
    above += height;
    cell->PlayAnimationDelay(delay);
    delay += Delay;
  }
}

void IAPScrollView::CheckVisibleCells() {
  if (!_needRecalculateCellsVisible) return;
  constexpr float HeaderOverlap = 0.23f;
  const float window = ScrollView->Owner()->WorldPosition().Y;
  // A header covers the top of the window: with a window 20 high around 0 and a header of 3, cells
  // count as visible only up to 7.23.
  const float highest = window + _viewHeight / 2 - (_headerCell ? _headerCell->GetSize().Y - HeaderOverlap : 0);
  const float lowest = window - _viewHeight / 2;
  // Walks a copy, since a cell's callback may rebuild the list and change _cells during the loop.
  const auto cells = _cells;
  for (const auto& cell : cells) {
    if (!cell) continue;
    const float middle = cell->Owner()->WorldPosition().Y;
    const float half = cell->GetSize().Y / 2;
    // The whole cell must be inside, so one higher than the window does not count as visible.
    const bool isVisible = middle - half >= lowest && middle + half <= highest;
    // Stores the new state and goes on only if it changed. Cells start as not visible, so the
    // first call a cell gets is OnCellShow.
    if (std::exchange(_scrollCellVisibleInfoDict[cell.Get()], isVisible) == isVisible) continue;
    isVisible ? cell->OnCellShow() : cell->OnCellHide();
  }
}

void IAPScrollView::ReleaseCells() {
  // The list is emptied before the cells end, so that code run by their Release finds no
  // half-released list.
  const auto cells = std::exchange(_cells, {});
  _scrollCellVisibleInfoDict.clear();
  for (const auto& cell : cells) {
    if (cell) cell->Release();
  }
}

void IAPScrollView::UpdateData(const Metas& cellMetas, bool needRecalculateVisible) {
  ReleaseCells();
  Init(cellMetas, needRecalculateVisible);
}

void IAPScrollView::Release() {
  // The scroll view may be gone already when the list is released.
  if (ScrollView) ScrollView->RemoveDragDelegate(this);
  ReleaseCells();
}

void IAPScrollView::Describe(Engine::TypeBuilder<IAPScrollView>& type) {
  using T = IAPScrollView;
  type.Members<&T::SampleCells, &T::ScrollView, &T::Delay, &T::IsScreenFilled>();
}

}  // namespace Framework
