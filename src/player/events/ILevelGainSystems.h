#pragma once

#include <string>

#include "engine/base/Delegate.h"

namespace Player {

// The pass, which pays keys for levels. Its second row of rewards is sold.
class ITilePassSystem {
 public:
  virtual ~ITilePassSystem() = default;
  virtual int GetPassLevelKeyCount(int levelType) const = 0;  // that passing such a level would pay now

  virtual std::string GetProductId() const { return ""; }
  virtual bool TilePassCanPurchase() const { return false; }
  virtual bool TilePassPurchased() const { return false; }
  virtual bool ActivityStateValidAndTilePassPurchased() const { return false; }  // bought, and the pass still runs
  virtual void ListPopupRecordAutoShow() {}  // its popup opens by itself once for each window
  // Told when the pass is bought and when it ends.
  virtual void AddPurchaseChangeCallback(Engine::Action) {}  // an equal one is held once
  virtual void RemovePurchaseChangeCallback(const Engine::Action&) {}
};

// The treasure hunt, which counts tiles.
class IBountyTreasureSystem {
 public:
  virtual ~IBountyTreasureSystem() = default;
  virtual int GetRealAddCount(int tileCount, int levelType) const = 0;  // that passing such a level would add now
};

}  // namespace Player
