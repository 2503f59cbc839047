/*
 * Scales a control and its further nodes down at a press and back at the release, driven by the
 * delegates of the MgrInput on the same node. OnCreated notes the scale and pivot of each node at
 * rest, and OnStart adds the nodes given to Init and subscribes. The list of nodes and the list of
 * tweens run in parallel, so one index serves both. A new motion first kills the tweens of the one
 * before.
 */
#include "uikit/input/TodayTouchZoom.h"

#include <algorithm>

#include "engine/draw/CanvasBox.h"
#include "uikit/helpers/QVUtils.h"
#include "uikit/input/MgrInput.h"

namespace UiKit {

using Engine::Node;
using Engine::Tween;
using Engine::Vec2;

namespace {

constexpr float PressDelay = 0.05f;
constexpr Vec2 CenterPivot{0.5f, 0.5f};

}  // namespace

void TodayTouchZoom::Init(float scale, float durationTime, bool isAddClickAni, bool isUseOwnPivot,
                          std::vector<TouchZoomTransformData> extraDataList) {
  scaleValue = scale;
  duration = durationTime;
  addClickAni = isAddClickAni;
  _isUseOwnPivot = isUseOwnPivot;
  _extraTransformDataList = std::move(extraDataList);
}

// Before clips that begin with the control change its scale.
void TodayTouchZoom::OnCreated() {
  Add({Owner(), false});
  for (const auto& node : extraList) Add({node, false});
}

void TodayTouchZoom::OnStart() {
  // OnCreated has run before Init could set the flag, so the control's entry gets it only now.
  _touchZoomDataList.front().TransformData.IsUseOwnPivot = _isUseOwnPivot;
  for (const auto& data : _extraTransformDataList) Add(data);

  auto* hub = MgrInput::Get(Owner());
  const auto whileRunning = [this](auto act) {
    return Engine::Bind(this, [this, act] {
      // The subscriptions outlast a switched off component, so each touch asks anew whether it
      // runs.
      if (IsRunning()) act(*this);
    });
  };
  hub->onDown.Add(whileRunning([](TodayTouchZoom& zoom) { zoom.ShowZoom(true); }));
  hub->onUp.Add(whileRunning([](TodayTouchZoom& zoom) { zoom.ShowZoom(false); }));
  if (addClickAni) hub->onClick.Add(whileRunning([](TodayTouchZoom& zoom) { zoom.ClickZoom(); }));
}

void TodayTouchZoom::Add(const TouchZoomTransformData& data) {
  if (!data.CurTransform) return;
  const auto* box = data.CurTransform->Get<Engine::CanvasBox>();
  _touchZoomDataList.push_back({data, data.CurTransform->LocalScale(), box ? box->Pivot() : CenterPivot});
  // An empty tween keeps both lists equally long, so ShowZoom and ZoomBack can assign by index.
  _tweens.emplace_back();
}

void TodayTouchZoom::TakePivot(const TouchZoomData& data) {
  if (!data.TransformData.IsUseOwnPivot) QVUtils::SetPivotAndPos(data.TransformData.CurTransform.Get(), CenterPivot);
}

void TodayTouchZoom::ClearTweens() {
  for (Tween& tween : _tweens) tween.Kill();
  _isClicking = false;
}

void TodayTouchZoom::ShowZoom(bool pointDown) {
  ClearTweens();
  for (size_t i = 0; i < _touchZoomDataList.size(); ++i) {
    if (!pointDown) {
      ZoomBack(i);
      continue;
    }
    const TouchZoomData& data = _touchZoomDataList[i];
    Node* node = data.TransformData.CurTransform.Get();
    if (!node) continue;
    TakePivot(data);
    // A release within the delay kills this tween before it has begun to shrink anything, so a
    // very short tap does not twitch.
    _tweens[i] =
        Tween::Scale(*node, node->LocalScale() * scaleValue, duration).Delay(PressDelay).Ease(Engine::Ease::OutCubic);
  }
}

void TodayTouchZoom::ZoomBack(size_t index) {
  const TouchZoomData& data = _touchZoomDataList[index];
  Node* node = data.TransformData.CurTransform.Get();
  if (!node) return;
  _tweens[index] =
      Tween::Scale(*node, data.InitScale, duration)
          .Ease(Engine::Ease::OutCubic)
          .OnComplete(Engine::Bind(node, [node, pivot = data.InitPivot] { QVUtils::SetPivotAndPos(node, pivot); }));
}

void TodayTouchZoom::ClickZoom() {
  if (_touchZoomDataList.empty()) return;
  const float rest = _touchZoomDataList[0].InitScale.X;
  const float now = Owner()->LocalScale().X;
  // The press has already brought the control all the way down, so its tweens are left alone.
  if (now <= scaleValue) return;
  ClearTweens();
  _isClicking = true;
  // Only as long as the way that is left.
  const float seconds = rest > scaleValue ? duration * std::min((now - scaleValue) / (rest - scaleValue), 1.0f) : 0;
  for (size_t i = 0; i < _touchZoomDataList.size(); ++i) {
    const TouchZoomData& data = _touchZoomDataList[i];
    Node* node = data.TransformData.CurTransform.Get();
    if (!node) continue;
    TakePivot(data);
    _tweens[i] = Tween::Scale(*node, node->LocalScale() * scaleValue, seconds)
                     .Ease(Engine::Ease::OutCubic)
                     .OnComplete(Engine::Bind(this, [this, i] { ZoomBack(i); }));
  }
}

void TodayTouchZoom::OnDisabled() {
  if (_isClicking) return;
  // The tweens must end first, or they would go on changing the scale that is set below.
  ClearTweens();
  for (const TouchZoomData& data : _touchZoomDataList) {
    Node* node = data.TransformData.CurTransform.Get();
    if (!node) continue;
    node->SetLocalScale(data.InitScale);
    QVUtils::SetPivotAndPos(node, data.InitPivot);
  }
}

void TodayTouchZoom::Describe(Engine::TypeBuilder<TodayTouchZoom>& type) {
  using T = TodayTouchZoom;
  type.Members<&T::scaleValue, &T::duration, &T::addClickAni, &T::extraList>();
}

}  // namespace UiKit
