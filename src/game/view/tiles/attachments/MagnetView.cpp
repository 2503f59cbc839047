/*
 * Shows a pooled magnet until its animator reports back, then recycles it and tells the caller.
 */
#include "game/view/tiles/attachments/MagnetView.h"

#include "framework/pool/RecyclableObjectManager.h"

namespace GameView {

void MagnetView::Play(Engine::Action finished) {
  _animator->SetBool("IsAppear", true);
  _animatorCallback->Init(Engine::Bind(this, [this, finished] {
    // The magnet is back in its pool before finished runs, so the callback must not count on it
    // still being shown.
    Framework::RecyclableObjectManager::Instance().Recycle(*this);
    finished();
  }));
}

void MagnetView::SetIconPoint(Engine::Vec2 point) {
  // Shifts the whole magnet by what its icon lacks: with the magnet at 10, the icon at 12 and the
  // point at 20, the magnet goes to 18 and the icon to 20.
  Owner()->SetWorldPosition(Owner()->WorldPosition() + point - _magnetIcon->WorldPosition());
}

void MagnetView::OnRecyclableRecycled() {
  _animator->SetBool("IsAppear", false);
  Owner()->SetLocalPosition({});
}

void MagnetView::Describe(Engine::TypeBuilder<MagnetView>& type) {
  using T = MagnetView;
  type.Members<&T::_animator, &T::_animatorCallback, &T::_magnetIcon>();
}

void SuperMagnetView::Describe(Engine::TypeBuilder<SuperMagnetView>& type) { type.Base<MagnetView>(); }

}  // namespace GameView
