#pragma once

#include "framework/list/UiScrollView.h"
#include "framework/page/UiPageViewCell.h"
#include "framework/page/UiPageViewIndicator.h"

namespace Framework {

// Full-width pages side by side, which turn by swiping or by themselves and go round without end: a copy of the last
// page stands before the first, a copy of the first after the last, and reaching a copy jumps to the page it copies.
class UiPageView : public Engine::Component, public IScrollViewDrag {
 public:
  static constexpr float PageStandardWidth = 11.7f;
  static constexpr const char* TemplatePath = "framework/UiPageView";
  using Metas = std::vector<UiPageViewMeta::Ptr>;
  using Callback = Engine::Action;

  // Set in the template.
  Engine::Ref<UiScrollView> ScrollView;
  Engine::Ref<UiPageViewIndicatorGroup> IndicatorGroup;
  float MoveInterval = 2;     // seconds until it turns by itself
  float MoveAnimTime = 0.5f;  // seconds of a turn

  Engine::Delegate<void(int)> OnPageChanged;  // told the page, from 0

  static UiPageView* LoadUiPageView(Engine::Node* parent);

  void Init(float height, float interval, float widthOffset);
  void SetWidthOffset(float widthOffset);  // also while pages are shown
  // needHideExtraItem: the two copies stay hidden until DidShow.
  void UpdateCells(const Metas& originViewMetas, bool needHideExtraItem = false);
  void DidShow();
  void Release();

  void StartAutoMoveCountDown();
  void StopAutoMoveCountDown();  // a turn under way goes on to its end

  void OnScrollViewBeginDrag(Engine::Vec2 position) override;
  void OnScrollViewEndDrag(Engine::Vec2 position) override;
  void OnScrollViewDragging(Engine::Vec2) override {}
  void OnDestroyed() override;
  static void Describe(Engine::TypeBuilder<UiPageView>& type);

 private:
  void Clean();
  void HoldStill();
  void AddPage(const UiPageViewMeta::Ptr& meta);
  void PlacePages();
  void SetExtraPagesActive(bool isActive);
  void SetPageIndex(int index, bool needAnim, Callback finishCb = nullptr);
  void ArriveAt(int index, const Callback& finishCb);
  void CheckToMovePage(Callback finishCb);
  void TimerTick();
  Engine::Vec2 DisplayWindowPosition() const;  // on the pages

  Engine::Ref<Engine::SpriteView> _displayWindow;
  bool _isDragging = false;
  bool _isAutoMoving = false;
  int _curPageIndex = -1;  // the copies count
  Engine::Vec2 _pageSize{PageStandardWidth, 5};
  std::vector<Engine::Vec2> _pageInScrollContentPosList;
  Engine::Vec2 _displayWindowPosBegin;
  float _dragDelta = 0;
  double _turnsAt = 0;  // by the game's time: the device's clock may be set back
  int _extendLeftIndex = 0;
  int _extendRightIndex = 0;
  int _originMetasCount = 0;
  std::vector<Engine::Ref<UiPageViewCell>> _pageViewCells;
};

}  // namespace Framework
