/*
 * Changes the picture of the gift: first the start sprite, then the loop sprites in turn, one for
 * each call of OnShowingSpriteDismiss.
 */
#include "game/view/popups/LevelPassPopupAwardRewardAnim.h"

#include "engine/scene/Node.h"

namespace GameView {

void LevelPassPopupAwardRewardAnim::ResetShowSpriteIndex() {
  _showSpriteIndex = 0;
  Show(_startSprite);
}

void LevelPassPopupAwardRewardAnim::OnShowingSpriteDismiss() {
  if (_loopSprites.empty()) return;
  // The index keeps growing and the remainder wraps it: with three sprites, 0, 1, 2, 3 show the
  // first, second, third and first again. The test for an empty list above keeps the divisor from
  // being zero.
  Show(_loopSprites[_showSpriteIndex % _loopSprites.size()]);
  ++_showSpriteIndex;
}

void LevelPassPopupAwardRewardAnim::Show(const std::string& name) {
  // Pictures of boxes are drawn smaller than the others.
  const bool isBox = name.find("box") != std::string::npos;
  _spriteRenderer->Owner()->SetLocalScale(isBox ? 0.76f : 0.34f);
  _spriteRenderer->SetSprite(name);
}

void LevelPassPopupAwardRewardAnim::Describe(Engine::TypeBuilder<LevelPassPopupAwardRewardAnim>& type) {
  using T = LevelPassPopupAwardRewardAnim;
  type.Members<&T::_loopSprites, &T::_startSprite, &T::_spriteRenderer, &T::OnShowingSpriteDismiss>();
}

}  // namespace GameView
