/*
 * Joins adapter, pool and layout manager, then leaves laying out and scrolling to the manager;
 * ScrollToIndex needs a manager, which Init creates if none was set.
 */
#include "uikit/list/RecycleView.h"

#include "uikit/list/LayoutManager.h"

namespace UiKit {

void RecycleView::Init(ScrollRectFaster* scroll, RecycleAdapter* adapter, float offsetStart, float offsetEnd) {
  adapter->SetRecycleView(this);
  if (!_layoutManager) _layoutManager = Owner()->GetOrAdd<LayoutManager>();
  _layoutManager->SetOffset(offsetStart, offsetEnd);
  _layoutManager->Init(scroll, adapter, Owner()->Find("Viewport/Content")->GetOrAdd<Engine::CanvasBox>(), &_itemPool);
}

void RecycleView::ScrollToIndex(int index, bool needStopSpeed) {
  _layoutManager->ScrollToPosition(index, true, needStopSpeed);
}

}  // namespace UiKit
