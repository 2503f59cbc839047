#pragma once

#include "game/core/variant/CustomRandom.h"
#include "tools/bot/strategy/ILevelBotTilesFilter.h"

namespace Tools {

// The last word: one of the candidates. Each run of a variant draws other ones, and the same when it is repeated.
class RandomLevelBotTilesFilter : public ILevelBotTilesFilter {
 public:
  RandomLevelBotTilesFilter() { InitCustomRandom(); }
  const char* FilterName() const override { return "Random"; }
  int FilterId() const override { return 1; }
  TileList FilterTiles(const TileList&, const TileList&, const TileList&, const TileList&) override;

 private:
  void InitCustomRandom();

  GameCore::CustomRandom _customRandom;
};

// Tiles of towers.
class TowerLevelBotTilesFilter : public ILevelBotTilesFilter {
 public:
  const char* FilterName() const override { return "Tower"; }
  int FilterId() const override { return 2; }
  TileList FilterTiles(const TileList&, const TileList&, const TileList&, const TileList&) override;
};

// Those that bring the most others to light, when that is more than one.
class UnCoverMoreLevelBotTilesFilter : public ILevelBotTilesFilter {
 public:
  const char* FilterName() const override { return "UnCoverMore"; }
  int FilterId() const override { return 3; }
  TileList FilterTiles(const TileList&, const TileList&, const TileList&, const TileList&) override;
};

// The picture of which the bar holds most.
class MostTypeInBagLevelBotTilesFilter : public ILevelBotTilesFilter {
 public:
  const char* FilterName() const override { return "MostTileTypeCanSelectInBag"; }
  int FilterId() const override { return 4; }
  TileList FilterTiles(const TileList&, const TileList&, const TileList&, const TileList&) override;
};

// The picture of which candidates and bar together hold most.
class MostTypeLevelBotTilesFilter : public ILevelBotTilesFilter {
 public:
  const char* FilterName() const override { return "MostTileTypeCanSelect"; }
  int FilterId() const override { return 5; }
  TileList FilterTiles(const TileList&, const TileList&, const TileList&, const TileList&) override;
};

// Those below which something waits that the bar wants: the third of a kind, else the second, when the tile on top is
// a second one, too.
class CoveredButInBagLevelBotTilesFilter : public ILevelBotTilesFilter {
 public:
  const char* FilterName() const override { return "CoveredButInBag"; }
  int FilterId() const override { return 6; }
  TileList FilterTiles(const TileList&, const TileList&, const TileList&, const TileList&) override;
};

// The third of a kind.
class AlreadyTwoInBagLevelBotTilesFilter : public ILevelBotTilesFilter {
 public:
  const char* FilterName() const override { return "AlreadyTwoInBag"; }
  int FilterId() const override { return 7; }
  TileList FilterTiles(const TileList&, const TileList&, const TileList&, const TileList&) override;
};

}  // namespace Tools
