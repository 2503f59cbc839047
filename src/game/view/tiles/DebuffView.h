#pragma once

#include "engine/draw/SpriteView.h"

namespace GameCore {
class DebuffData;
class TileData;
}  // namespace GameCore

namespace GameView {

// What lies over a tile: sand, ice, grass or a golden frame.
class DebuffView : public Engine::Component {
 public:
  void Init(const GameCore::TileData& tile);  // shows its debuff, if it has one
  void StateChange(int state);
  void SandDisappearAnimation();  // goes at once

  void SetScale(float scale) { _scale = scale; }
  float GetScale() const { return _scale; }  // of the tile

  static void Describe(Engine::TypeBuilder<DebuffView>& type);

 private:
  Engine::Ref<Engine::SpriteView> _image;
  const GameCore::DebuffData* _debuffData = nullptr;
  float _scale = 1;
};

}  // namespace GameView
