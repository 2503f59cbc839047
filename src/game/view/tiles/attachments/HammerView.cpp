/*
 * Flies a hammer to a tile, lets it strike and recycles it. The end of the flight triggers the
 * animator; HammerTileDisappear then tells the caller of the hit, and HammerAnimationFinished
 * gives the hammer back.
 */
#include "game/view/tiles/attachments/HammerView.h"

#include <utility>

#include "framework/pool/RecyclableObjectManager.h"
#include "game/view/replay/Feedback.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileView.h"

namespace GameView {

using Engine::Vec2;

void HammerView::Play(const GameCore::TileData& blocker, Engine::Action hit) {
  _tileDisappear = std::move(hit);
  const TileView* target = GamePlayerViewHelper::GetTileView(blocker);
  if (!target) {
    // With no view to fly to, the two closing steps run directly and in their usual order, so the
    // caller is told and the hammer does not stay behind.
    HammerTileDisappear();
    HammerAnimationFinished();
    return;
  }
  const Vec2 end = target->Owner()->WorldPosition();
  // At 14 units a second a way of 7 takes 0.5 seconds; flight and scaling share that time.
  const float seconds = Vec2::Distance(Owner()->WorldPosition(), end) / _flySpeed;
  _scaleTweenAnimation->Duration = _flyTweenAnimation->Duration = seconds;
  _flyTweenAnimation->SetEnd(end);
  Engine::TweenComponent::PlayGroup(*_flyTweenAnimation->Owner(), _flyTweenAnimation->Group);
}

void HammerView::FlyAnimationFinished() { _animator->SetTrigger("IsFly"); }

void HammerView::HammerTileDisappear() {
  // The member is emptied before the call, so the hit is told once and a recycled hammer keeps no
  // old callback.
  std::exchange(_tileDisappear, {})();
  PlayFeedback("coreplay_enemy_stone");
}

void HammerView::HammerAnimationFinished() { Framework::RecyclableObjectManager::Instance().Recycle(*this); }

void HammerView::OnRecyclableRecycled() {
  // A hammer recycled in flight would otherwise go on moving, and a trigger still set could start
  // the strike early in its next use.
  _flyTweenAnimation->Stop();
  _scaleTweenAnimation->Stop();
  _animator->ResetTrigger("IsFly");
}

void HammerView::Describe(Engine::TypeBuilder<HammerView>& type) {
  using T = HammerView;
  type.Member("FlyAnimation", &T::_flyTweenAnimation);
  type.Member("ScaleAnimation", &T::_scaleTweenAnimation);
  type.Members<&T::_animator, &T::_flySpeed, &T::FlyAnimationFinished, &T::HammerTileDisappear,
               &T::HammerAnimationFinished>();
}

}  // namespace GameView
