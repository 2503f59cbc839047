/*
 * Shows a weak hint for a few seconds: lifts each item, hangs a pulse on it, and takes all back by
 * timer, by a tap on the target or by Release. The hint on the screen is one object per level, and
 * whether it exists tells Hide if there is anything to end.
 */
#include "game/view/hints/WeakGuideUiControl.h"

#include "engine/asset/Catalogue.h"
#include "foundation/threading/CoroutineUtil.h"
#include "game/view/api/GameViewService.h"
#include "game/view/hints/BeginnerGuideControl.h"
#include "game/view/hints/HintedItems.h"
#include "game/view/hints/WeakGuideAnimation.h"

using namespace Engine;
using Foundation::CoroutineUtil;

namespace GameView {

namespace {

struct Hint {
  HintedItems Items;
  std::vector<Ref<WeakGuideAnimation>> Animations;
};
std::unique_ptr<Hint>& Shown() { return GameViewService::OfLevel<std::unique_ptr<Hint>>(); }

const Action& HideAction() {
  static const Action hide(&WeakGuideUiControl::Hide);
  return hide;
}

void AddPulse(GuideItemType type, Node& item) {
  Shown()->Items.Lift(item, DrawLayer::Particle);
  Node* node = Catalogue::Create(WeakGuideUiControl::AnimationPath, &item);
  auto* animation = node ? node->Get<WeakGuideAnimation>() : nullptr;
  if (!animation) return;
  Shown()->Animations.push_back(animation);
  animation->StartAnimation(type == GuideItemType::Tile ? GuideParticleType::Tile : GuideParticleType::Prop, item);
}

}  // namespace

void WeakGuideUiControl::ShowGuide(GuideItemType type, const BeginnerGuideUiInput& input) {
  if (type == GuideItemType::None || BeginnerGuideControl::IsGuiding()) return;
  BeginnerGuideControl::SetGuiding(true);
  // Made before ListenTo and AddPulse, which write into it.
  Shown() = std::make_unique<Hint>();
  CoroutineUtil::DispatchAfter(BeginnerGuideControl::WeakGuideDuration, HideAction());
  if (input.Target) {
    Shown()->Items.ListenTo(*input.Target, &WeakGuideUiControl::Release);
    AddPulse(type, *input.Target);
  }
  for (const Ref<Node>& item : input.Items) {
    if (item) AddPulse(type, *item);
  }
}

void WeakGuideUiControl::Hide() {
  if (!Shown()) return;
  BeginnerGuideControl::SetGuiding(false);
  // Lives until the end of the method: the pulses restore the scales first, then the destructor of
  // Items restores the layers.
  const auto hint = std::exchange(Shown(), nullptr);
  for (const auto& animation : hint->Animations) {
    if (!animation) continue;
    animation->StopAnimation();
    animation->Owner()->DestroyNow();
  }
}

void WeakGuideUiControl::Release() {
  // Without this an old timer would cut the next hint short: released after 1 second and followed
  // by another at 2, it would end that one at 4.
  CoroutineUtil::CancelDispatch(HideAction());
  Hide();
}

}  // namespace GameView
