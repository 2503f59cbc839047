#pragma once

#include <map>

#include "framework/list/BaseScrollCell.h"
#include "framework/list/UiScrollView.h"

namespace Framework {

// A vertical list of cells made from records, each type of record with a cell of its own. Cells come in one after
// another and learn when they are fully in view. When the screen or the list's window becomes higher or lower, they
// follow it.
class IAPScrollView : public Engine::Component, public IScrollViewDrag {
 public:
  using Metas = std::vector<BaseScrollCellMeta::Ptr>;

  // Set in the template.
  std::vector<Engine::Ref<BaseScrollCell>> SampleCells;  // inactive objects that are copied, one for each type
  Engine::Ref<UiScrollView> ScrollView;
  float Delay = 0;             // seconds between the entrances of two cells
  bool IsScreenFilled = true;  // the content is at least as high as the screen

  // needRecalculateVisibleCells: whether cells are told that they come into view and leave it.
  void Init(const Metas& cellMetas, bool needRecalculateVisibleCells = true);
  void UpdateData(const Metas& cellMetas, bool needRecalculateVisible = true);
  void Release();

  const std::vector<Engine::Ref<BaseScrollCell>>& Cells() const { return _cells; }

  void OnLateUpdate() override;
  void OnScrollViewBeginDrag(Engine::Vec2) override {}
  void OnScrollViewEndDrag(Engine::Vec2) override {}
  void OnScrollViewDragging(Engine::Vec2) override { CheckVisibleCells(); }
  static void Describe(Engine::TypeBuilder<IAPScrollView>& type);

 private:
  BaseScrollCell* MakeCell(const BaseScrollCellMeta::Ptr& meta);
  void ReleaseCells();
  void TakeHeights();
  void PlaceCells();
  void CheckVisibleCells();

  std::vector<Engine::Ref<BaseScrollCell>> _cells;
  float _cellsHeight = 0;
  float _contentValue = 0;                   // height of the content
  float _screenHeight = 0, _viewHeight = 0;  // that the content has its place in
  Engine::Ref<BaseScrollCell> _headerCell;
  std::map<BaseScrollCell*, bool> _scrollCellVisibleInfoDict;
  bool _needRecalculateCellsVisible = true;
};

}  // namespace Framework
