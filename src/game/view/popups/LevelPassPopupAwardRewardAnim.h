#pragma once

#include <vector>

#include "engine/draw/SpriteView.h"

namespace GameView {

// Shows the player what may be in the gift, one picture after another; its clip tells when to change.
class LevelPassPopupAwardRewardAnim : public Engine::Component {
 public:
  void ResetShowSpriteIndex();

  void OnEnabled() override { _showSpriteIndex = 0; }
  static void Describe(Engine::TypeBuilder<LevelPassPopupAwardRewardAnim>& type);

 private:
  void OnShowingSpriteDismiss();
  void Show(const std::string& name);

  std::vector<std::string> _loopSprites;  // "Common/gift_box"
  std::string _startSprite;
  Engine::Ref<Engine::SpriteView> _spriteRenderer;
  size_t _showSpriteIndex = 0;  // next
};

}  // namespace GameView
