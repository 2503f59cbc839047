#pragma once

#include <vector>

#include "engine/base/Delegate.h"
#include "engine/base/Tracked.h"
#include "game/core/board/TileList.h"
#include "game/core/record/ITileActionModel.h"

namespace Tools {

// Tries the rules with hasty taps: every half second four on the same tile, until the part is over. It knows no
// strategy worth the name, LevelBotStrategicUserActionCreator does. It tries the replay: a button of the bot's panel
// starts it.
class AutoTestHandler : public Engine::Tracked {
 public:
  using Replay = Engine::Delegate<void(const GameCore::ActionList&)>;

  void DoAutoClick(const Replay& replay);  // now, and again from then on

 private:
  static GameCore::TileData* FindClickTile();  // null: no tap this time
  static bool NeedSaveLife();                  // the next tap might be the last
  static GameCore::TileData* TryGetSkillTile();
  static GameCore::TileData* TryGetRandomTile();  // while the bar is nearly empty
  static GameCore::TileData* TryGetBagMatch3Tile() { return TryGetTileOfBagCount(2); }
  static GameCore::TileData* TryGetBagMatch2Tile() { return TryGetTileOfBagCount(1); }
  static GameCore::TileData* TryGetTileOfBagCount(int count);
  static GameCore::TileData* TryGetFallbackTile();  // of the kind that lies open most often
  static GameCore::TileData* TryGetTileWithTileIds(const std::vector<int>& tileIds);

  int _clickCount = 0;
};

}  // namespace Tools
