#pragma once

namespace GameCore::TileTypeValues {

// The range of a tile's id decides what kind of tile it is.
inline constexpr int SkillTileIdBegin = 0;
inline constexpr int SkillTileIdEnd = 999;
inline constexpr int NormalTileIdBegin = 1000;
inline constexpr int NormalTileIdEnd = 9999;
inline constexpr int BlockerTileIdBegin = 10000;
inline constexpr int BlockerTileIdEnd = 19999;

inline constexpr int FireworkId = 1;
inline constexpr int BalloonsId = 2;
inline constexpr int ToyBoxId = 3;
inline constexpr int BroomId = 4;
inline constexpr int MagicTileId = 10;
inline constexpr int MagnetoTile = 11;

// Placeholders that the variant of a level turns into pictures.
inline constexpr int RandomIdA = -10;
inline constexpr int RandomIdB = -11;
inline constexpr int RandomTileType = RandomIdA;

inline constexpr int BlockerCoinId = 10000;
inline constexpr int BlockerBoxId = 10010;
inline constexpr int BlockerStoneId = 10017;
inline constexpr int BlockerGlassBoxId = 10032;
inline constexpr int BlockerRabbitId = 10040;
inline constexpr int BlockerFlowerPotId = 10050;
inline constexpr int BlockerGiftId = 10060;

// Ids of the debuff catalogue, not of tiles.
inline constexpr int DebuffSandId = 20000;
inline constexpr int DebuffIceId = 20001;
inline constexpr int DebuffGrassId = 20002;
inline constexpr int DebuffLadybirdId = 20003;
inline constexpr int DebuffGoldenTileId = 21000;

constexpr bool IsNormalType(int id) {
  return id == RandomIdA || id == RandomIdB || (id >= NormalTileIdBegin && id <= NormalTileIdEnd);
}
constexpr bool IsSkillType(int id) { return id >= SkillTileIdBegin && id <= SkillTileIdEnd; }
constexpr bool IsBlockerType(int id) { return id >= BlockerTileIdBegin && id <= BlockerTileIdEnd; }

}  // namespace GameCore::TileTypeValues
