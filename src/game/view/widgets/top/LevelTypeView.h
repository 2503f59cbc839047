#pragma once

#include <string>

#include "engine/draw/SpriteView.h"

namespace GameView {

// A picture that follows the difficulty of the running level, and signs that say it. Either may be missing.
class LevelTypeView : public Engine::Component {
 public:
  void Init();
  // Every such picture here and below.
  static void InitAll(const Engine::Node& node);

  static void Describe(Engine::TypeBuilder<LevelTypeView>& type);

 private:
  Engine::Ref<Engine::SpriteView> _spriteRenderer;
  std::string _normalName, _hardName, _superHardName;  // in the atlas "Common"
  Engine::Ref<Engine::Node> _hardSign;
  Engine::Ref<Engine::Node> _superHardSign;
};

}  // namespace GameView
