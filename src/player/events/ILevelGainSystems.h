#pragma once

namespace Player {

// The pass, which pays keys for levels.
class ITilePassSystem {
 public:
  virtual ~ITilePassSystem() = default;
  virtual int GetPassLevelKeyCount(int levelType) const = 0;  // that passing such a level would pay now
};

// The treasure hunt, which counts tiles.
class IBountyTreasureSystem {
 public:
  virtual ~IBountyTreasureSystem() = default;
  virtual int GetRealAddCount(int tileCount, int levelType) const = 0;  // that passing such a level would add now
};

}  // namespace Player
