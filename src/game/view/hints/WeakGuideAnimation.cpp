/*
 * Pulses one hinted item twice and shows the sparks of its kind until StopAnimation puts
 * everything back.
 */
#include "game/view/hints/WeakGuideAnimation.h"

#include "engine/scene/Node.h"
#include "foundation/threading/CoroutineUtil.h"

using namespace Engine;
using Foundation::CoroutineUtil;

namespace GameView {

void WeakGuideAnimation::Describe(TypeBuilder<WeakGuideAnimation>& type) {
  using T = WeakGuideAnimation;
  type.Members<&T::_pulse, &T::_tileObject, &T::_propObject, &T::AnimationCompleted>();
}

void WeakGuideAnimation::StartAnimation(GuideParticleType type, Node& item) {
  _guideItem = &item;
  // Read before the pulse starts, as the base for its end and for the way back: 0.5 grows to
  // 0.5442. Only X is kept, so the item must be scaled evenly.
  _scale = item.LocalScale().X;
  _showCount = 0;
  const auto& sparks = type == GuideParticleType::Tile ? _tileObject : _propObject;
  if (sparks) sparks->SetActive(true);
  DoPlay();
}

void WeakGuideAnimation::DoPlay() {
  if (!_guideItem) return;
  ++_showCount;
  _pulse->Target = _guideItem;
  _pulse->SetEnd(_scale * ScaleMultiple);
  _pulse->Play();
}

void WeakGuideAnimation::AnimationCompleted() {
  // The count is 1 after the first pulse and 2 after the second, which is therefore the last.
  if (_showCount <= 1) CoroutineUtil::DispatchAfter(AnimationInterval, Bind(this, &WeakGuideAnimation::DoPlay));
}

void WeakGuideAnimation::StopAnimation() {
  // A pulse still waiting would otherwise start after the scale is restored.
  CoroutineUtil::CancelDispatch(Bind(this, &WeakGuideAnimation::DoPlay));
  _pulse->Stop();
  for (const auto& sparks : {_tileObject, _propObject}) {
    if (sparks) sparks->SetActive(false);
  }
  if (_guideItem) _guideItem->SetLocalScale(_scale);
}

}  // namespace GameView
