#include "framework/popup/PopupFullScreenCover.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"

namespace Framework {

void FullScreenCoverBase::OnStart() { Owner()->SetLocalScale(LayoutControl::GetScreenSize() * 100); }

void FullScreenCoverBase::FadeTo(float alpha, float seconds) {
  _fade.Kill();
  if (!_sprite) return Owner()->SetActive(alpha > 0);
  _fade = Engine::Tween::Fade(*_sprite, alpha, seconds).Owner(*this).OnComplete([this, alpha] {
    if (alpha <= 0) Owner()->SetActive(false);
  });
}

void FullScreenCoverBase::Describe(Engine::TypeBuilder<FullScreenCoverBase>& type) {
  type.Member("Sprite", &FullScreenCoverBase::_sprite);
}

void PopupFullScreenCover::Show() {
  if (++_count > 1) return;
  Owner()->SetActive(true);
  if (_sprite) _sprite->SetAlpha(0);
  FadeTo(CoverAlpha, 0.5f);
}

void PopupFullScreenCover::Hide() {
  if (--_count > 0) return;
  _count = 0;
  FadeTo(0, 0.15f);
}

void PopupFullScreenCoverImage::Show() {
  ++_count;
  Refresh();
}

void PopupFullScreenCoverImage::Hide() {
  _count = std::max(_count - 1, 0);
  Refresh();
}

void PopupFullScreenCoverImage::Refresh() {
  if (_count > 0) Owner()->SetActive(true);
  FadeTo(_count > 0 ? CoverAlpha : 0, _count > 0 ? 0.33f : 0.15f);
}

void PopupFullScreenCoverSample::Show() {
  ++_count;
  Refresh();
}

void PopupFullScreenCoverSample::Hide() {
  _count = std::max(_count - 1, 0);
  Refresh();
}

void PopupFullScreenCoverSample::Refresh() { Owner()->SetActive(_count > 0); }

}  // namespace Framework
