#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/scene/Drawn.h"

namespace GameCore {
class TileData;
}

namespace Tools {

// A tile on the editor's board, with the number of its layer.
class TileView : public Engine::Component {
 public:
  void Init(const GameCore::TileData& tile, float width);  // width: of a tile of the usual size
  void OnDataUpdate();                                     // its cover
  void OnCurrentShowMaxZChanged();
  static void Describe(Engine::TypeBuilder<TileView>& type);

 private:
  void ShowZIndex();

  const GameCore::TileData* _tile = nullptr;
  Engine::Ref<Engine::SpriteView> _board;
  Engine::Ref<Engine::SpriteView> _image;
  Engine::Ref<Engine::SpriteView> _cover;
  Engine::Ref<Engine::SpriteView> _digit;  // the first one, which further ones copy
  Engine::Ref<Engine::SortingGroup> _sortingGroup;
};

}  // namespace Tools
