#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/text/TextView.h"
#include "framework/component/UiButton.h"
#include "framework/pool/RecyclableMono.h"
#include "game/view/tiles/TileViewAnimation.h"

namespace Engine {
class BoxArea;
class SortingGroup;
}  // namespace Engine

namespace GameCore {
class TileData;
}

namespace GameView {

class DebuffView;

// A tile on the screen. Made by TileViewHelper, found and released through GamePlayerViewHelper.
class TileView : public Framework::RecyclableMono {
 public:
  using ClickAction = Engine::Delegate<void(GameCore::TileData&)>;

  void InitWithTileData(GameCore::TileData& tile, ClickAction clicked);
  void ResetIcon();  // the tile has become another one
  void ShowIcon(const std::string& picture);
  void OnDataUpdate();  // to its place on the board, covered or free as its tile is; tiles in the bar stay as they are

  void SetTouchable(bool isTouchable);  // a covered tile never is

  void SetSortingGroupOrder(int order);

  void ResizeByScaleX(float scale);          // in both directions
  float GetScale() const { return _scale; }  // at rest on the board
  Engine::Vec2 GetSize() const;              // at that scale
  Engine::Vec2 GetIconPosition() const;      // in the world
  Engine::Vec2 GetBoardPosition() const;

  GameCore::TileData& GetTileData() const { return *_tileData; }
  TileViewAnimation& Animation() const { return *_tileViewAnimation; }
  DebuffView& GetDebuffView() const { return *_debuffView; }

  Framework::RecyclablePoolName GetPoolId() const override { return Framework::RecyclablePoolName::TileViewPool; }
  void OnRecyclableFetched() override;
  void OnRecyclableRecycled() override;

  static void Describe(Engine::TypeBuilder<TileView>& type);

 private:
  void OnPointerDown();
  void OnPointerUp();
  void OnPointerClick();

  Engine::Ref<Engine::SpriteView> _image;
  Engine::Ref<Engine::SpriteView> _board;
  Engine::Ref<Engine::SpriteView> _cover;  // the shade of a covered tile
  Engine::Ref<Engine::Node> _shadow;       // below free tiles
  Engine::Ref<Framework::UiButton> _button;
  Engine::Ref<DebuffView> _debuffView;
  Engine::Ref<Engine::TextView> _tileNum;
  Engine::Ref<TileViewAnimation> _tileViewAnimation;
  Engine::Ref<Engine::SortingGroup> _sortingGroup;
  Engine::Ref<Engine::BoxArea> _hitArea;

  GameCore::TileData* _tileData = nullptr;
  ClickAction _clickCallBack;
  float _scale = 0;
  int _orderBeforePress = 0;
};

}  // namespace GameView
