#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Vec2.h"
#include "game/core/board/TileList.h"

namespace GameView {

class GameViewService;

class PropellerViewHelper {
 public:
  // A propeller flies from the start (in the world) to each tile, which bursts and leaves the bar, if it lay there.
  // finish: when all are gone.
  static void PlayFlyAnimation(Engine::Vec2 start, const GameCore::TileList& targets, GameViewService& service,
                               Engine::Action finish);

  // One flight between two points of the world, by a template with a PropellerView.
  static void Fly(const char* flyingTemplate, Engine::Vec2 start, Engine::Vec2 end, GameViewService& service,
                  Engine::Action arrived);
};

}  // namespace GameView
