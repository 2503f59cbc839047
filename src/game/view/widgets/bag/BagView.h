#pragma once

#include <vector>

#include "engine/motion/TweenComponent.h"
#include "game/view/api/IBagView.h"

namespace GameView {

class BagCell;
class IHints;
class TileView;

// The bar of slots. It follows the records of the rules, so that its tiles are in the same order as theirs. The list
// changes at once; the views move to their slots as they can, and the last move counts.
class BagView : public Engine::Component, public IBagView {
 public:
  void Init(IHints& hints);
  // scale: of the bar; offset: what is kept free at the bottom of the screen.
  void AutoLayout(float scale, float offset);
  void FitAnew(float scale, float growth);  // to a screen that has become so many times as high
  void PlayHideAnimation();

  void FlyToBag(GameCore::TileData& tile, Engine::Action finish) override;
  void FlyAway(GameCore::TileData& tile, Engine::Action finish) override;
  void DoMatch3(const GameCore::TileList& tiles, Engine::Action finish) override;
  void SyncAndResetTiles() override;
  Engine::Vec2 AttackStartPos() override { return _hammerStartPosition; }
  void Shake() override { _shakeAnimation->Play(); }

  const GameCore::TileList& Tiles() const { return _tileDataList; }  // in slot order
  Engine::Vec2 GetPositionWithIndex(int slot) const { return {_firstCellX + _cellSpace * static_cast<float>(slot), 0}; }

  static void Describe(Engine::TypeBuilder<BagView>& type);

 private:
  enum class Shift { Ordinary, Leftwards };

  void FindCells();
  size_t SlotFor(const GameCore::TileData& tile) const;
  int Attach(GameCore::TileData& tile, TileView* view);  // answers the slot
  int SlotOf(const GameCore::TileData& tile) const;      // -1: not in the bar
  void UpdateOrderLayer();
  void MoveTiles(size_t from, Shift shift);  // every view from this slot on to its slot
  void PlayActivityCollectAni(const GameCore::TileData& tile, BagCell& cell);

  Engine::Ref<Engine::Node> _tileParent;  // drawn above the board, while the bar itself lies below the tiles
  Engine::Ref<Engine::TweenComponent> _showAnimation;
  Engine::Ref<Engine::TweenComponent> _hideAnimation;
  Engine::Ref<Engine::TweenComponent> _shakeAnimation;
  IHints* _hints = nullptr;
  GameCore::TileList _tileDataList;
  std::vector<BagCell*> _cells;
  Engine::Vec2 _hammerStartPosition;  // in the world: the middle of the last match
  int _flyingCount = 0;               // tiles on their way here: a hint would stop them
  float _firstCellX = 0;
  float _cellSpace = 0;
};

}  // namespace GameView
