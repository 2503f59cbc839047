#pragma once

#include <deque>
#include <unordered_map>

#include "uikit/list/RecycleItemPool.h"

namespace UiKit {

class ScrollRectFaster;

// Lays the items of a recycled list one behind the other and gives views to those near the viewport. The content is as
// long as what has been laid out; it grows while the player scrolls towards the end.
// Places are distances from the content's beginning; the content's own anchored position is how far it is scrolled: y
// upwards for vertical lists, -x for horizontal ones.
class LayoutManager : public Engine::Component {
 public:
  void SetOffset(float offsetStart, float offsetEnd);
  virtual void Init(ScrollRectFaster* scroll, RecycleAdapter* adapter, Engine::CanvasBox* content,
                    RecycleItemPool* pool);

  // Without force nothing happens when the item is the first one that shows.
  virtual void ScrollToPosition(int position, bool forceLayout, bool needStopSpeed);
  void ScrollToEndPosition(bool forceLayout, bool needStopSpeed);
  // Without force nothing happens when the content is there already.
  void ScrollToAnchoredPosition(Engine::Vec2 position, bool forceLayout);

  ViewHolder* FindViewByPosition(int position) const;  // null: the item has no view
  float ViewSize() const { return _viewSize; }
  float OffsetStart() const { return _offsetStart; }

  void OnUpdate() override;

 protected:
  ScrollRectFaster* Scroll() const { return _scroll; }
  bool IsHorizontal() const { return _isHorizontal; }
  int ItemCount() const { return _adapter ? _adapter->GetItemCount() : 0; }
  float LengthOf(int position);
  float Scrolled() const { return Along(_content->AnchoredPosition()); }
  void SetScrolled(float place) { _content->SetAnchoredPosition(PositionAt(place)); }
  void ScrollToPlace(float place) { ScrollToAnchoredPosition(PositionAt(place), true); }

 private:
  float Along(Engine::Vec2 position) const { return _isHorizontal ? -position.X : position.Y; }
  Engine::Vec2 PositionAt(float place) const {
    return _isHorizontal ? Engine::Vec2{-place, 0} : Engine::Vec2{0, place};
  }
  float LengthOf(ViewHolder* view) const { return view->GetSize(_adapter->GetViewMeta(view->Position)); }

  int FirstShown();  // behind the free space before the list
  // The first item to lay out so that the one at the position shows and the viewport is full.
  int FindFirstItemPosition(int position);
  // contentPosition: zero leaves it to the first item; hidden: how much of that one is scrolled out.
  void Layout(int position, Engine::Vec2 contentPosition, float hidden);
  void ScrollTo(int position, bool needStopSpeed);
  void UpdateContentSize(float margin);
  void MeasureAll();
  void MeasureView();
  void ScrollListen();
  void LeapTo(float scrolled);
  void MoveOn(float scrolled);
  void MoveBack(float scrolled);
  bool AddOneBefore();  // false: there is none
  bool AddOneBehind();

  ViewHolder* TakeView(int position);
  ViewHolder* Bind(int position, float place);
  void Release(ViewHolder* view);
  void FillCachedHolders();
  void DisableCachedHolders();

  ScrollRectFaster* _scroll = nullptr;
  RecycleAdapter* _adapter = nullptr;
  RecycleItemPool* _pool = nullptr;
  Engine::CanvasBox* _content = nullptr;
  bool _scrollHorizontal = false;
  bool _scrollVertical = false;
  bool _isHorizontal = false;
  float _offsetStart = 0;
  float _offsetEnd = 0;
  float _viewSize = 0;
  float _lastScrolled = 0;

  // The items with a view, in their order, and the places where the first one begins and the last one ends.
  std::deque<ViewHolder*> _listShowItem;
  int _listStartInd = 0;
  int _listEndInd = -1;
  float _viewStartPos = 0;
  float _viewEndPos = 0;
  // Views that were scrolled away, still at their places, by type.
  std::unordered_map<int, std::deque<ViewHolder*>> _cachedHolders;
};

}  // namespace UiKit
