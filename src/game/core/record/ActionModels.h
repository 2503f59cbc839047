#pragma once

#include <string>

#include "game/core/board/TileList.h"
#include "game/core/catalogue/CatalogueEnums.h"
#include "game/core/record/ITileActionModel.h"
#include "player/AssetEnum.h"

namespace GameCore {

// Where added tiles and assets come from, and how added tiles arrive.
enum class AddTileSource { BlockerPrize = 0, PropPrize = 1, WinningStreak = 2 };
enum class AddTileAnimationType { AutoFly = 0, WinningStreak = 1 };

template <TileActionType Type>
class ActionModel : public ITileActionModel {
 public:
  static constexpr TileActionType ActionType = Type;
  TileActionType GetActionType() const override { return Type; }
};

// UpdatedTiles are, in every record, the tiles whose cover changed.

// A tile went from one area to another, or to another place of the board.
struct MoveActionModel : ActionModel<TileActionType::Move> {
  MoveActionModel(AreaEnum from, AreaEnum to, TileData& tile, TileList updatedTiles = {})
      : From(from), To(to), Tile(&tile), UpdatedTiles(std::move(updatedTiles)) {}
  AreaEnum From;
  AreaEnum To;
  TileData* Tile;
  TileList UpdatedTiles;
};

// Equal tiles left the bar.
struct BagMatchActionModel : ActionModel<TileActionType::BagMatch> {
  TileList Match3Tiles;  // left to right
};

struct AddTileActionModel : ActionModel<TileActionType::AddTile> {
  AddTileActionModel(AddTileSource source, AreaEnum addToArea,
                     AddTileAnimationType animationType = AddTileAnimationType::AutoFly)
      : Source(source), AddToArea(addToArea), AnimationType(animationType) {}
  AddTileSource Source;
  AreaEnum AddToArea;
  AddTileAnimationType AnimationType;
  TileData* FromTile = nullptr;  // the blocker that they come out of, or null
  TileList AddedTiles;
  TileList UpdatedTiles;
};

// Tiles changed places below the surface.
struct UpdateTileActionModel : ActionModel<TileActionType::UpdateTile> {
  TileList UpdatedTiles;
};

// Tiles turned into others: magic tiles in the bar, blockers that took the next status.
struct TransformActionModel : ActionModel<TileActionType::Transform> {
  TileList DisappearedTiles;
  TileList UpdatedTiles;
  TileList TransformTiles;
  std::string Icon;  // of a blocker, which may have changed again before this is shown
};

struct SkillActionModel : ActionModel<TileActionType::Skill> {
  explicit SkillActionModel(GameCore::SkillType skillType) : SkillType(skillType) {}
  TileList SkillTiles;
  TileList TargetTiles;
  TileList UpdatedTiles;
  GameCore::SkillType SkillType;
};

struct PropActionModel : ActionModel<TileActionType::Prop> {
  explicit PropActionModel(Player::AssetEnum propType) : PropType(propType) {}
  Player::AssetEnum PropType;
};

// An asset for the player that comes out of a tile. Nothing is credited yet.
struct AcquireAssetActionModel : ActionModel<TileActionType::AcquireAsset> {
  AcquireAssetActionModel(TileData& tile, int assetId, int assetCount)
      : Tile(&tile), AssetId(assetId), AssetCount(assetCount) {}
  AreaEnum AddToArea = AreaEnum::TopArea;
  AddTileSource Source = AddTileSource::PropPrize;
  TileData* Tile;
  int AssetId;
  int AssetCount;
};

// A blocker left the game.
struct BlockerMatchActionModel : ActionModel<TileActionType::BlockerMatch> {
  AreaEnum MatchTileSource = AreaEnum::CoreArea;
  TileData* AttackTarget = nullptr;  // the blocker that it hits on its way, or null
  TileData* MatchTile = nullptr;
  TileList UpdatedTiles;
};

// A tap on a blocker whose condition is not met.
struct ShowTipsActionModel : ActionModel<TileActionType::BlockerShowTips> {
  explicit ShowTipsActionModel(TileData& tile) : Tile(&tile) {}
  TileData* Tile;
};

struct DebuffRemoveActionModel : ActionModel<TileActionType::DebuffRemove> {
  DebuffList RemoveDebuffDatas;
};

struct DebuffStateChangeActionModel : ActionModel<TileActionType::DebuffStateChange> {
  DebuffList StateChangedDebuffDatas;
};

}  // namespace GameCore
