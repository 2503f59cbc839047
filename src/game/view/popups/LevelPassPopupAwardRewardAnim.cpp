#include "game/view/popups/LevelPassPopupAwardRewardAnim.h"

#include "engine/scene/Node.h"

namespace GameView {

void LevelPassPopupAwardRewardAnim::ResetShowSpriteIndex() {
  _showSpriteIndex = 0;
  Show(_startSprite);
}

void LevelPassPopupAwardRewardAnim::OnShowingSpriteDismiss() {
  if (_loopSprites.empty()) return;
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
  type.Member("loopSprites", &LevelPassPopupAwardRewardAnim::_loopSprites);
  type.Member("startSprite", &LevelPassPopupAwardRewardAnim::_startSprite);
  type.Member("spriteRenderer", &LevelPassPopupAwardRewardAnim::_spriteRenderer);
  type.Method("OnShowingSpriteDismiss", &LevelPassPopupAwardRewardAnim::OnShowingSpriteDismiss);
}

}  // namespace GameView
