#pragma once

#include <string>
#include <vector>

#include "game/core/catalogue/CatalogueEnums.h"

namespace GameCore {

// A footprint in tiles; one tile covers 2 x 2 half-cells of the board.
struct TileSize {
  int X = 1;
  int Y = 1;
  bool operator==(const TileSize&) const = default;
  static void Describe(Engine::TypeBuilder<TileSize>& type);
};

struct ConditionTile {
  int TileId = 0;
  int TileCount = 0;
  static void Describe(Engine::TypeBuilder<ConditionTile>& type);
};

struct MatchCondition {
  GameCore::MatchType MatchType = GameCore::MatchType::Normal;
  std::vector<ConditionTile> ConditionTiles;

  const ConditionTile* GetConditionTile() const { return ConditionTiles.empty() ? nullptr : &ConditionTiles.front(); }
  static void Describe(Engine::TypeBuilder<MatchCondition>& type);
};

struct AcquireTile {
  int TileId = 0;
  int TileCount = 0;
  AreaEnum ToArea = AreaEnum::CoreArea;
  static void Describe(Engine::TypeBuilder<AcquireTile>& type);
};

struct AcquireAsset {
  int AssetId = 0;
  int AssetCount = 0;
  static void Describe(Engine::TypeBuilder<AcquireAsset>& type);
};

// What clearing a blocker or dispelling a debuff yields.
struct MatchOutput {
  std::vector<AcquireTile> PrizeTiles;
  std::vector<AcquireAsset> PrizeAssets;
  static void Describe(Engine::TypeBuilder<MatchOutput>& type);
};

// How an obstacle is heard and seen to go.
struct LeaveEffect {
  std::string Sound;  // a key of "config_client_audio"
  std::string Burst;  // of particles, as GameView::TileViewParticleEnum names them
  static void Describe(Engine::TypeBuilder<LeaveEffect>& type);
};

// A blocker goes through its statuses in ascending order before it leaves.
struct BlockerStatus {
  int StatusId = 0;
  std::string Des;
  std::string Icon;
  static void Describe(Engine::TypeBuilder<BlockerStatus>& type);
};

// One entry of the tile catalogue. The fields of blockers and of skill tiles keep their defaults for other kinds.
struct TileModel {
  int TileId = 0;
  std::string Des;
  std::string Board = "tile_bg";  // sprite of the background
  std::string Icon;               // sprite of the picture
  int TileType = 400;             // category; no rule reads it
  TileSize Size;
  GameCore::StackLimit StackLimit = GameCore::StackLimit::None;

  // Blockers
  GameCore::MoveType MoveType = GameCore::MoveType::None;
  GameCore::MatchCondition MatchCondition;
  GameCore::MatchOutput MatchOutput;
  std::vector<BlockerStatus> StatusList;
  std::string OpenIcon;  // while its prize tiles fly out; empty: it keeps its picture
  GameCore::LeaveEffect LeaveEffect;

  // Skill tiles
  int NeedBaseCount = 0;
  int TargetTileCount = 0;
  GameCore::SkillType SkillType = GameCore::SkillType::Base;

  static void Describe(Engine::TypeBuilder<TileModel>& type);
};

}  // namespace GameCore
