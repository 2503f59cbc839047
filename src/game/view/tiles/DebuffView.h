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
  // Shows the tile's debuff, if it has one. Tiles under sand, ice or grass take no clicks from then on, others do.
  void Init(GameCore::TileData& tile);
  void StateChange(int state);
  void SandDisappearAnimation();  // goes at once; the tile takes clicks again

  void SetScale(float scale) { _scale = scale; }
  float GetScale() const { return _scale; }  // of the tile

  static void Describe(Engine::TypeBuilder<DebuffView>& type);

 private:
  Engine::Ref<Engine::SpriteView> _image;
  GameCore::TileData* _tileData = nullptr;
  const GameCore::DebuffData* _debuffData = nullptr;
  float _scale = 1;
};

}  // namespace GameView
