/*
 * Serves the rules and the view from one state: the rules add, remove and match tiles, and the
 * view reads the results. The tile list is the source for the counts and the pressure check, while
 * the history and the tallies are kept apart and grow as taps and matches are reported. The size
 * limit is worked out on request, so it follows the extra slot at once.
 */
#pragma once

#include "game/core/service/IBagDataService.h"
#include "game/core/service/IBagViewService.h"

namespace GameCore {

class IExpansionBagDataService;
class IGameDataService;

// The bar of seven slots, with one more while the extra slot is taken. Equal tiles stand side by side.
class BagService : public IBagDataService, public IBagViewService {
 public:
  static constexpr int EliminateSameCount = 3;
  static constexpr int BagMaxCount = 7;

  BagService(IGameDataService& game, const IExpansionBagDataService& expansionBag)
      : _gameDataService(game), _expansionBagDataService(expansionBag) {}

  // Where a tile belongs among others: behind its equals, or at the end.
  static size_t SlotFor(const TileList& tiles, const TileData& tile);

  // Answers both interfaces with a copy, so a caller can walk it while the bar changes.
  TileList GetBagTiles() const override { return _bagTiles; }
  TileList GetMagicTiles() const override;
  int GetBagMaxCount() const override;
  void UpdateBagHistory() override;
  int GetBagTilesCount() const override { return static_cast<int>(_bagTiles.size()); }
  int GetEliminateSameCount() const override { return EliminateSameCount; }
  int AddTileToBag(TileData& tile) override;
  bool TryRemoveTileFromBag(TileData& tile) override;
  TileList TryMatchTiles(const TileData& tile) override;
  Engine::OrderedMap<int, int> GetTileCountInfo() const override;

  float GetBagCellScale() const override;
  const std::string& GetBagHistory() const override { return _bagTileHistory; }
  int GetBagTileDangerousCount() const override { return _bagTilesDangerousCount; }
  int GetVelmoraCount() const override { return _velmoraCount; }
  // True at six tiles of seven or seven of eight; a full bar does not count.
  bool IsHighPressureStatus() const override { return GetBagTilesCount() == GetBagMaxCount() - 1; }
  TileList GetBagTilesById(int tileId) const override;
  const Engine::OrderedMap<int, int>& GetEliminatedTilesCount() const override { return _eliminatedTilesCount; }
  // Replaces the whole tally, so counts from earlier matches are lost unless the new map includes
  // them.
  void SetEliminatedTilesCount(const Engine::OrderedMap<int, int>& counts) { _eliminatedTilesCount = counts; }

 private:
  // Both services are held by reference and must outlive this one.
  IGameDataService& _gameDataService;
  const IExpansionBagDataService& _expansionBagDataService;
  // Left to right; SlotFor keeps equal ids together as tiles are inserted.
  TileList _bagTiles;
  std::string _bagTileHistory;
  int _bagTilesDangerousCount = 0;
  int _velmoraCount = 0;
  Engine::OrderedMap<int, int> _eliminatedTilesCount;
};

}  // namespace GameCore
