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
  Fly(_move1, _scale1, _rotation1, {});
}

void GlassBoxKeyView::Fly(const Tween& move, const Tween& scale, const Tween& rotation, Vec2 end) {
  const float seconds = Vec2::Distance(_bgView->WorldPosition(), end) / _flySpeed;
  move->Duration = scale->Duration = rotation->Duration = seconds;
  move->SetEnd(end);
  Engine::TweenComponent::PlayGroup(*move->Owner(), move->Group);
}

void GlassBoxKeyView::FirstAnimationFinished() { _animator->SetTrigger("idle"); }

void GlassBoxKeyView::SecondAnimationFinished() {
  const float rotation = std::fmod(_keyTransform->WorldRotation(), 360.0f);
  _scale2->SetEnd(_keyTransform->LocalScale().X);
  _rotation2->SetEnd(rotation < 0 ? rotation + 360 : rotation);
  Fly(_move2, _scale2, _rotation2, _keyTransform->WorldPosition());
}

void GlassBoxKeyView::ThirdAnimationFinished() { std::exchange(_finishedAction, {})(); }

void GlassBoxKeyView::Stop() {
  if (!std::exchange(_isPlaying, false)) return;
  for (const Tween& tween : {_move1, _scale1, _rotation1, _move2, _scale2, _rotation2}) tween->Stop();
  _animator->ResetTrigger("idle");
  _bgView->SetLocalPosition(_position);
  _bgView->SetLocalScale(_scale);
  _bgView->SetLocalRotation(_rotation);
}

void GlassBoxKeyView::Describe(Engine::TypeBuilder<GlassBoxKeyView>& type) {
  type.Member("Picture", &GlassBoxKeyView::_bgView);
  type.Member("Animator", &GlassBoxKeyView::_animator);
  type.Member("Move1", &GlassBoxKeyView::_move1);
  type.Member("Scale1", &GlassBoxKeyView::_scale1);
  type.Member("Rotation1", &GlassBoxKeyView::_rotation1);
  type.Member("Move2", &GlassBoxKeyView::_move2);
  type.Member("Scale2", &GlassBoxKeyView::_scale2);
  type.Member("Rotation2", &GlassBoxKeyView::_rotation2);
  type.Member("FlySpeed", &GlassBoxKeyView::_flySpeed);
  type.Method("FirstAnimationFinished", &GlassBoxKeyView::FirstAnimationFinished);
  type.Method("SecondAnimationFinished", &GlassBoxKeyView::SecondAnimationFinished);
  type.Method("ThirdAnimationFinished", &GlassBoxKeyView::ThirdAnimationFinished);
}

}  // namespace GameView
