#pragma once

#include "engine/base/Tracked.h"
#include "engine/base/Vec2.h"
#include "engine/scene/Component.h"
#include "game/view/api/IStagingView.h"

namespace GameView {

class GameViewService;
class TileView;

// The row between the board and the bar. Which column a tile takes is read from the rules at every move.
class StagingView : public Engine::Component, public IStagingView {
 public:
  void Init(GameViewService& service) { _service = &service; }
  // offset: what is kept free at the bottom of the screen. Needs the board's layout.
  void AutoLayout(float offset);
  // To a screen that has become so many times as high, with tiles that are as large as on a board of that scale.
  void FitAnew(float boardScale, float growth);

  void FlyToStaging(GameCore::TileData& tile, Engine::Action finish) override;
  void AddNewTilesToStaging(const GameCore::TileList& tiles, Engine::Action finish) override;
  void Shuffle(const std::vector<GameCore::TileList>& columns, Engine::Action finish) override;

  // Where a column lies for tiles of that size.
  static Engine::Vec2 GetPosition(const TileView& view, int column);

 private:
  // A new view comes in from the left, others fly from where they are.
  void DoMoveToStage(TileView& view, GameCore::TileData& tile, bool isNew, Engine::Action finish);

  GameViewService* _service = nullptr;
};

}  // namespace GameView
