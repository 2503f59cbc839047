#pragma once

#include "uikit/list/RecycleItemPool.h"

namespace UiKit {

class LayoutManager;
class ScrollRectFaster;

// A list of any length with views for what is visible only. Its node holds the boxes "Viewport" and "Viewport/Content".
//   list->Init(scroll, adapter, 0, 0);
class RecycleView : public Engine::Component {
 public:
  // Shows the adapter's items from the first one on. offsetStart and offsetEnd: free space before and behind them.
  // Call it again for another adapter, or after its items have changed.
  void Init(ScrollRectFaster* scroll, RecycleAdapter* adapter, float offsetStart, float offsetEnd);

  // Another way to lay the items out than one behind the other; before Init.
  void SetLayoutManager(LayoutManager* manager) { _layoutManager = manager; }
  LayoutManager* GetLayoutManager() const { return _layoutManager; }
  RecycleItemPool& ItemPool() { return _itemPool; }

  void ScrollToIndex(int index, bool needStopSpeed);
  void ReSetToTop(bool needStopSpeed) { ScrollToIndex(0, needStopSpeed); }

  void OnDisabled() override { _itemPool.DeActivateAll(); }

 private:
  RecycleItemPool _itemPool;
  LayoutManager* _layoutManager = nullptr;
};

}  // namespace UiKit
