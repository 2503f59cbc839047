/*
 * Fills a ring by writing an angle to its material frame by frame. UpdateProgress settles the
 * starting point and launches a Run. A newer run takes over the display, while the older one keeps
 * counting unseen so that its callback still comes.
 */
#include "framework/component/CircleProgress.h"

#include <algorithm>
#include <utility>

#include "engine/base/Routine.h"
#include "engine/scene/Node.h"
#include "foundation/threading/CoroutineUtil.h"

namespace Framework {

void CircleProgress::UpdateProgress(float value, Engine::Action onFinished) {
  if (value == _lastProgress) {
    if (onFinished) onFinished();
    return;
  }
  if (Progress && Progress->GetMaterial()) {
    Progress->GetMaterial()->SetNumber("CentreX", 0.5f);
    Progress->GetMaterial()->SetNumber("CentreY", 0.5f);
  }
  // A lower target fills again from empty: going from 0.75 to 0.25, the ring drops to 0 and then
  // grows to 90 degrees.
  if (value < _lastProgress) {
    _lastProgress = 0;
    if (LightTransform) LightTransform->SetLocalRotation(0);
    Show(0);
  }
  ++_runNumber;
  // The target is recorded at once, so a call during a run starts from that target and not from
  // the angle on display.
  const float from = std::exchange(_lastProgress, value);
  Foundation::CoroutineUtil::StartCoroutine(Run(from, value, std::move(onFinished)));
}

Engine::Routine CircleProgress::Run(float from, float to, Engine::Action onFinished) {
  // The component can be destroyed between frames, so this reference is tested before members are
  // used; in that case onFinished is not called.
  const Engine::Ref<CircleProgress> self(this);
  const int number = _runNumber;
  // From 0 to 0.5 at 44 frames gives 22 steps of about 9.2 degrees; 180 is reached on step 20. A
  // change of 0.01 gives no steps, and the end is shown at once.
  const int steps = static_cast<int>((to - from) * ProgressFrame);
  // One degree more than needed: the ring arrives a little early and waits at its end.
  const float stepAngle = steps != 0 ? (to - from) * TotalAngle / static_cast<float>(steps) + 1 : 0;
  const float end = to * TotalAngle;
  float angle = from * TotalAngle;
  for (int i = 0; i < steps; ++i) {
    angle = std::min(angle + stepAngle, end);
    if (!self) co_return;
    if (number == _runNumber) {
      Show(static_cast<int>(angle));
      if (LightTransform) {
        LightTransform->SetLocalRotation(static_cast<float>(LightInitAngle - static_cast<int>(angle)));
      }
    }
    co_await Engine::NextFrame();
  }
  if (!self) co_return;
  if (number == _runNumber) Show(static_cast<int>(end));
  if (onFinished) onFinished();
}

void CircleProgress::Show(int angle) {
  if (Progress && Progress->GetMaterial()) Progress->GetMaterial()->SetNumber("Angle", static_cast<float>(angle));
}

void CircleProgress::Describe(Engine::TypeBuilder<CircleProgress>& type) {
  using T = CircleProgress;
  type.Members<&T::ProgressFrame, &T::Progress, &T::LightTransform>();
}

}  // namespace Framework
