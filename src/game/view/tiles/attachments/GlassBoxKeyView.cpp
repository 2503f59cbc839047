/*
 * Flies a key's picture in two legs with an animator's show between them. Play saves the picture's
 * pose and starts the first leg; the three handlers registered in Describe then trigger the show,
 * start the leg to the keyhole and tell the caller, in that order. Stop restores the saved pose.
 */
#include "game/view/tiles/attachments/GlassBoxKeyView.h"

#include <cmath>
#include <utility>

#include "engine/scene/Node.h"

namespace GameView {

using Engine::Vec2;

void GlassBoxKeyView::Play(Engine::Node& keyhole, Engine::Action finished) {
  _keyTransform = &keyhole;
  _finishedAction = std::move(finished);
  _position = _bgView->LocalPosition();
  _scale = _bgView->LocalScale();
  _rotation = _bgView->LocalRotation();
  _isPlaying = true;
  // The empty end is the world's origin, the middle of the screen.
  Fly(_move1, _scale1, _rotation1, {});
}

void GlassBoxKeyView::Fly(const Tween& move, const Tween& scale, const Tween& rotation, Vec2 end) {
  // The speed is constant: 6 units at 12 a second take 0.5 seconds, for all three tweens alike.
  const float seconds = Vec2::Distance(_bgView->WorldPosition(), end) / _flySpeed;
  move->Duration = scale->Duration = rotation->Duration = seconds;
  move->SetEnd(end);
  Engine::TweenComponent::PlayGroup(*move->Owner(), move->Group);
}

void GlassBoxKeyView::FirstAnimationFinished() { _animator->SetTrigger("idle"); }

void GlassBoxKeyView::SecondAnimationFinished() {
  // fmod keeps the sign, so a negative rest is lifted into the range from 0 to 360: -90 becomes
  // 270, and 450 becomes 90.
  const float rotation = std::fmod(_keyTransform->WorldRotation(), 360.0f);
  _scale2->SetEnd(_keyTransform->LocalScale().X);
  _rotation2->SetEnd(rotation < 0 ? rotation + 360 : rotation);
  Fly(_move2, _scale2, _rotation2, _keyTransform->WorldPosition());
}

void GlassBoxKeyView::ThirdAnimationFinished() { std::exchange(_finishedAction, {})(); }

void GlassBoxKeyView::Stop() {
  // Without a Play before it there is no saved pose, and restoring would set the picture's scale
  // from an unset value.
  if (!std::exchange(_isPlaying, false)) return;
  for (const Tween& tween : {_move1, _scale1, _rotation1, _move2, _scale2, _rotation2}) tween->Stop();
  _animator->ResetTrigger("idle");
  _bgView->SetLocalPosition(_position);
  _bgView->SetLocalScale(_scale);
  _bgView->SetLocalRotation(_rotation);
}

void GlassBoxKeyView::Describe(Engine::TypeBuilder<GlassBoxKeyView>& type) {
  using T = GlassBoxKeyView;
  type.Member("Picture", &T::_bgView);
  type.Members<&T::_animator, &T::_move1, &T::_scale1, &T::_rotation1, &T::_move2, &T::_scale2, &T::_rotation2,
               &T::_flySpeed, &T::FirstAnimationFinished, &T::SecondAnimationFinished, &T::ThirdAnimationFinished>();
}

}  // namespace GameView
