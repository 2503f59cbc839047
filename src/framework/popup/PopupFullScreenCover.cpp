/*
 * Counts the requests for a dimmed screen and turns each change of the count into a fade or a
 * switch of the cover's object. Show and Hide hand the new and the old count to Refresh, where
 * each kind of cover decides what is to be seen.
 */
#include "framework/popup/PopupFullScreenCover.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"

namespace Framework {

void FullScreenCoverBase::OnLateUpdate() {
  const Engine::Vec2 scale = LayoutControl::GetScreenSize() * 100;
  if (Owner()->LocalScale() != scale) Owner()->SetLocalScale(scale);
}

void FullScreenCoverBase::Show() {
  ++_count;
  Refresh(_count, _count - 1);
}

void FullScreenCoverBase::Hide() {
  const int before = _count;
  _count = std::max(_count - 1, 0);
  Refresh(_count, before);
}

void FullScreenCoverBase::FadeTo(float alpha, float seconds) {
  // A fade out that is still running would otherwise work against the new fade and switch the
  // object off at its end.
  _fade.Kill();
  if (!_sprite) return Owner()->SetActive(alpha > 0);
  _fade = Engine::Tween::Fade(*_sprite, alpha, seconds).Owner(*this).OnComplete([this, alpha] {
    if (alpha <= 0) Owner()->SetActive(false);
  });
}

void FullScreenCoverBase::Describe(Engine::TypeBuilder<FullScreenCoverBase>& type) {
  type.Members<&FullScreenCoverBase::_sprite>();
}

void PopupFullScreenCover::Refresh(int count, int before) {
  if (count == 0) return FadeTo(0, 0.15f);
  // Going from 1 request to 2, or back from 2 to 1, must not start again from alpha 0.
  if (before > 0) return;
  Owner()->SetActive(true);
  if (_sprite) _sprite->SetAlpha(0);
  FadeTo(CoverAlpha, 0.5f);
}

void PopupFullScreenCoverImage::Refresh(int count, int) {
  if (count == 0) return FadeTo(0, 0.15f);
  Owner()->SetActive(true);
  FadeTo(CoverAlpha, 0.33f);
}

void PopupFullScreenCoverSample::Refresh(int count, int) { Owner()->SetActive(count > 0); }

}  // namespace Framework
