#pragma once

#include "engine/base/Event.h"
#include "engine/input/Pointer.h"
#include "uikit/list/LayoutManager.h"

namespace UiKit {

enum class MoveStatus { Default = 0, Drag = 1, Swipe = 4, Gradient = 5, SettleDown = 6 };

// Of the content while it is dragged: where its anchored position goes.
enum class MoveDirection { Default = 0, DecreasingPosition = 1, IncreasingPosition = 2 };

// Makes a recycled list a pager: after a drag it glides to a whole item. A list that repeats its n pages three times
// can go round without an end.
//   list->SetLayoutManager(list->Owner()->AddComponent<PageLayoutManager>());
//   list->Init(...);
class PageLayoutManager : public LayoutManager, public Engine::IPointerBeginDrag, public Engine::IPointerEndDrag {
 public:
  void Init(ScrollRectFaster* scroll, RecycleAdapter* adapter, Engine::CanvasBox* content,
            RecycleItemPool* pool) override;
  // Ignored when the list has fewer items than real pages, or there are none.
  void RefreshSet(bool isRecycleItem, int recycleItemCount, bool needMoveToPosition);
  void ScrollToPosition(int position, bool forceLayout, bool needStopSpeed) override;  // in the middle of a glide too
  // After a release. isMoveToRelativePosition: the page lies as far from its place as the finger had left the page that
  // it dragged away, or, with another direction than the drag's, the one that it dragged in; then it glides on with the
  // speed of the release.
  void ScrollToPosition(int position, bool isMoveToRelativePosition, bool forceLayout, MoveDirection moveDirection);
  void AutoMoveToNextPage();  // only when it goes round

  void SetAutoMoveSpeed(float speed) { _transitionSpeed = speed; }           // part of the way in a second
  void SetSwipeSpeedMinimum(float speed) { _swipeVelocityMinimum = speed; }  // a faster release moves one page on
  void UseAutoMove(bool isUsed) { _useAutoMove = isUsed; }
  MoveStatus GetCurrentMoveStatus() const { return _moveStatus; }

  Engine::Event<> StartDrag;
  Engine::Event<> EndDrag;
  Engine::Event<int, float> Moving;  // to which page, and which part of the way there
  Engine::Event<int> SettledDown;
  Engine::Event<> MovedToNewCycle;

  void OnUpdate() override;
  void OnPointerBeginDrag(const Engine::PointerEvent&) override;
  void OnPointerEndDrag(const Engine::PointerEvent&) override;

 private:
  float PlaceOf(int page);
  int NearestPage();
  void MoveTo(int page, MoveStatus how);
  void GoOn();
  void NoteDrag();
  void FollowDrag();
  void Glide();

  bool _isRecycleItem = false;
  int _recycleItemCount = 0;
  bool _useAutoMove = true;
  float _transitionSpeed = 0.5f;
  float _swipeVelocityMinimum = 100;

  MoveStatus _moveStatus = MoveStatus::Default;
  int _currentPage = 0;  // from which it moves
  int _moveToPage = 0;
  float _dragPlace = 0;  // where the last drag has left the content, which way it went, and how fast
  MoveDirection _dragDirection = MoveDirection::Default;
  float _releaseSpeed = 0;
  float _begin = 0;
  float _target = 0;
  float _currentTime = 0;  // of the glide; 1: its end
};

}  // namespace UiKit
