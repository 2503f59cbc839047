#pragma once

#include <vector>

#include "engine/motion/Tween.h"
#include "engine/scene/Node.h"

namespace UiKit {

// A further node that grows and shrinks with a control.
struct TouchZoomTransformData {
  Engine::Ref<Engine::Node> CurTransform;
  bool IsUseOwnPivot = false;  // otherwise about the middle of its box
};

// Makes a control shrink under the finger, and spring back when it is lifted.
class TodayTouchZoom : public Engine::Component {
 public:
  float scaleValue = 0.95f;  // while it is pressed
  float duration = 0.28f;    // seconds of one way
  bool addClickAni = false;  // plays ClickZoom at each click
  std::vector<Engine::Ref<Engine::Node>> extraList;

  // In the frame in which it is added; later further nodes are not taken any more.
  void Init(float scale, float durationTime, bool isAddClickAni, bool isUseOwnPivot,
            std::vector<TouchZoomTransformData> extraDataList = {});

  void ShowZoom(bool pointDown);
  // There and back again. It goes on when the component is switched off.
  void ClickZoom();
  void ClearTweens();

  void OnCreated() override;
  void OnStart() override;
  void OnDisabled() override;
  static void Describe(Engine::TypeBuilder<TodayTouchZoom>& type);

 private:
  struct TouchZoomData {
    TouchZoomTransformData TransformData;
    Engine::Vec2 InitScale;
    Engine::Vec2 InitPivot;
  };

  void Add(const TouchZoomTransformData& data);
  static void TakePivot(const TouchZoomData& data);
  void ZoomBack(size_t index);

  bool _isUseOwnPivot = false;
  bool _isClicking = false;
  std::vector<TouchZoomTransformData> _extraTransformDataList;
  std::vector<TouchZoomData> _touchZoomDataList;  // the control first
  std::vector<Engine::Tween> _tweens;             // one for each of these
};

}  // namespace UiKit
