/*
 * Lets a key fly to a box over a tile and then opens the box. Play places the view and sends the
 * key; OnKeyArrived swaps the key for the box, starts its vanishing and tells the caller.
 * AnimationFinished recycles the view, which puts key and box back to their starting state.
 */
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
    // A tile without a view gives no place to fly to, so the arrival is played at once and the
    // caller is still told.
    OnKeyArrived();
    return;
  }
  Owner()->SetWorldPosition(tile->GetBoardPosition());
  Owner()->SetLocalScale(tile->Owner()->LocalScale());
  // The key is part of this view and moves with it, so its start is set after the view has been
  // placed.
  _glassBoxKeyView->Owner()->SetWorldPosition(start);
  _glassBoxKeyView->Play(*_keyTransform, Engine::Bind(this, &GlassBoxView::OnKeyArrived));
}

void GlassBoxView::OnKeyArrived() {
  PlayFeedback("coreplay_enemy_closet");
  _glassBoxKeyView->Owner()->SetActive(false);
  _bgView->SetActive(true);
  _animator->SetTrigger("disappear");
  std::exchange(_finished, {})();
}

void GlassBoxView::AnimationFinished() { Framework::RecyclableObjectManager::Instance().Recycle(*this); }

void GlassBoxView::OnRecyclableRecycled() {
  // Ends a flight that may still be under way and undoes what OnKeyArrived did; otherwise the next
  // use would start with a hidden key and a visible box.
  _glassBoxKeyView->Stop();
  _animator->ResetTrigger("disappear");
  _glassBoxKeyView->Owner()->SetActive(true);
  _bgView->SetActive(false);
}

void GlassBoxView::Describe(Engine::TypeBuilder<GlassBoxView>& type) {
  using T = GlassBoxView;
  type.Members<&T::_animator>();
  type.Member("Key", &T::_glassBoxKeyView);
  type.Member("Box", &T::_bgView);
  type.Member("Keyhole", &T::_keyTransform);
  type.Members<&T::AnimationFinished>();
}

}  // namespace GameView
