#include "game/view/tiles/attachments/GlassBoxView.h"

#include <utility>

#include "framework/pool/RecyclableObjectManager.h"
#include "game/view/replay/Feedback.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileView.h"
#include "game/view/tiles/attachments/GlassBoxKeyView.h"

namespace GameView {

void GlassBoxView::Play(Engine::Vec2 start, const GameCore::TileData& blocker, Engine::Action finished) {
  _finished = std::move(finished);
  const TileView* tile = GamePlayerViewHelper::GetTileView(blocker);
  if (!tile) {
    OnKeyArrived();
    return;
  }
  Owner()->SetWorldPosition(tile->GetBoardPosition());
  Owner()->SetLocalScale(tile->Owner()->LocalScale());
  _key->Owner()->SetWorldPosition(start);
  _key->Play(*_keyhole, Engine::Bind(this, &GlassBoxView::OnKeyArrived));
}

void GlassBoxView::OnKeyArrived() {
  PlayFeedback("coreplay_enemy_closet");
  _key->Owner()->SetActive(false);
  _box->SetActive(true);
  _animator->SetTrigger("disappear");
  std::exchange(_finished, {})();
}

void GlassBoxView::AnimationFinished() { Framework::RecyclableObjectManager::Instance().Recycle(*this); }

void GlassBoxView::OnRecyclableRecycled() {
  _key->Stop();
  _animator->ResetTrigger("disappear");
  _key->Owner()->SetActive(true);
  _box->SetActive(false);
}

void GlassBoxView::Describe(Engine::TypeBuilder<GlassBoxView>& type) {
  using T = GlassBoxView;
  type.Members<&T::_animator, &T::_key, &T::_box, &T::_keyhole, &T::AnimationFinished>();
}

}  // namespace GameView
