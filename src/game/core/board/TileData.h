#pragma once

#include <string>

#include "game/core/catalogue/TileTypeValues.h"

namespace GameCore {

struct TileModel;
struct TileSize;
struct TileTowerData;
class DebuffData;

// One tile: its place, its kind and its state. Made by LevelPlayData::NewTile; compared by address.
// Its place stays readable after it has left the board.
class TileData {
 public:
  static constexpr int NoDebuffDataIndex = -1;

  TileData(int x, int y, int z, int tileId);  // throws when the catalogue has no such tile
  TileData(const TileData&) = delete;
  TileData& operator=(const TileData&) = delete;

  int X;  // anchor, in half-cells
  int Y;
  int Z;                                    // layer, 0 the lowest
  int DebuffDataIndex = NoDebuffDataIndex;  // into the board's debuffs
  TileTowerData* TowerData = nullptr;
  bool HasCover = false;
  int TileNum = -1;  // its number within the board, from 1, given when it first comes into play
  bool ResponseToPointerUpOrDown = true;
  bool ResponseToPointerClick = true;

  int GetTileId() const { return _tileId; }
  void UpdateTileId(int tileId);

  // The current status of a blocker, see BlockerStatus.
  int GetStatusId() const { return _statusId; }
  void UpdateStatusId(int statusId) { _statusId = statusId; }

  bool IsNormalTile() const { return TileTypeValues::IsNormalType(_tileId) && _model; }
  bool IsSkillTile() const { return TileTypeValues::IsSkillType(_tileId) && _model; }
  bool IsBlockerTile() const { return TileTypeValues::IsBlockerType(_tileId) && _model; }

  const TileModel& GetModel() const { return *_model; }
  const std::string& GetBoard() const;
  const std::string& GetIcon() const;
  const TileSize& GetSize() const;  // in tiles: (1, 1) covers 2 x 2 half-cells

  // Answers whether the cover changed. A covered debuff stops its count-down.
  bool SetCover(bool hasCover);
  void UpdateInfos(int x, int y, int z, TileTowerData* tower, bool hasCover);
  bool CanResponseToPointerUpOrDown() const { return !HasCover && ResponseToPointerUpOrDown; }
  bool CanResponseToPointerClick() const;  // not below a cover, ice or the like

  DebuffData* GetDebuffData() const { return _debuff; }
  void SetDebuffData(DebuffData* debuff);  // null unlinks it
  void RemoveDebuff() { SetDebuffData(nullptr); }

  // The order in which level files list tiles.
  static bool ComesBefore(const TileData& a, const TileData& b);

 private:
  int _tileId = 0;
  int _statusId = 0;
  const TileModel* _model = nullptr;
  DebuffData* _debuff = nullptr;
};

}  // namespace GameCore
