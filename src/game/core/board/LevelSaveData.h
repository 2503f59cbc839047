#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace GameCore {

class LevelPlayData;

// The content of a level file: one board as it was authored.
struct LevelSaveData {
  struct Tile {
    int X = 0;
    int Y = 0;
    int Z = 0;
    int TileId = 0;
    int DebuffDataIndex = -1;  // into Debuffs
    bool operator==(const Tile&) const = default;
  };
  struct Tower {
    int X = 0;
    int Y = 0;
    int Direction = 0;
    bool operator==(const Tower&) const = default;
  };
  struct Debuff {
    int DebuffId = 0;
    bool operator==(const Debuff&) const = default;
  };

  int Version = 0;
  std::optional<std::string> TemplateId;
  std::optional<std::string> DuplicateId;
  int LevelWidth = 0;
  int LevelHeight = 0;
  std::vector<Tile> LevelData;
  std::vector<Tower> StackData;
  std::vector<Debuff> DebuffDatas;

  LevelSaveData() = default;
  explicit LevelSaveData(const LevelPlayData& board);  // the record of an edited board, tiles from below
  bool operator==(const LevelSaveData&) const = default;

  // A sequence of protocol-buffers fields without anything around it.
  static LevelSaveData Decode(std::string_view bytes);  // throws std::runtime_error on a damaged file
  std::string Encode() const;
};

}  // namespace GameCore
