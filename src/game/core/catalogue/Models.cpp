/*
 * Describes the catalogue's models to the engine, member by member, so that rows of the data files
 * can be read into them. The small types come first and are reused as members of the tile and
 * debuff models. Each string is the member's name in the data, so a field can be renamed in C++
 * while its string stays. A member without a line here is not filled from a row.
 */
#include "engine/base/Describe.h"
#include "game/core/catalogue/DebuffModel.h"

namespace GameCore {

void TileSize::Describe(Engine::TypeBuilder<TileSize>& type) {
  type.Member("X", &TileSize::X);
  type.Member("Y", &TileSize::Y);
}

void ConditionTile::Describe(Engine::TypeBuilder<ConditionTile>& type) {
  type.Member("TileId", &ConditionTile::TileId);
  // Tiles asked for at each hit; TileBalance multiplies it by the number of statuses.
  type.Member("TileCount", &ConditionTile::TileCount);
}

void MatchCondition::Describe(Engine::TypeBuilder<MatchCondition>& type) {
  type.Member("MatchType", &MatchCondition::MatchType);
  type.Member("ConditionTiles", &MatchCondition::ConditionTiles);
}

void AcquireTile::Describe(Engine::TypeBuilder<AcquireTile>& type) {
  type.Member("TileId", &AcquireTile::TileId);
  // Paid at each hit as well: a count of 2 on a blocker with 3 statuses is balanced as 6 tiles.
  type.Member("TileCount", &AcquireTile::TileCount);
  type.Member("ToArea", &AcquireTile::ToArea);
}

void AcquireAsset::Describe(Engine::TypeBuilder<AcquireAsset>& type) {
  type.Member("AssetId", &AcquireAsset::AssetId);
  type.Member("AssetCount", &AcquireAsset::AssetCount);
}

void MatchOutput::Describe(Engine::TypeBuilder<MatchOutput>& type) {
  type.Member("PrizeTiles", &MatchOutput::PrizeTiles);
  type.Member("PrizeAssets", &MatchOutput::PrizeAssets);
}

void LeaveEffect::Describe(Engine::TypeBuilder<LeaveEffect>& type) {
  type.Member("Sound", &LeaveEffect::Sound);
  type.Member("Burst", &LeaveEffect::Burst);
}

void BlockerStatus::Describe(Engine::TypeBuilder<BlockerStatus>& type) {
  type.Member("StatusId", &BlockerStatus::StatusId);
  type.Member("Des", &BlockerStatus::Des);
  type.Member("Icon", &BlockerStatus::Icon);
}

void TileModel::Describe(Engine::TypeBuilder<TileModel>& type) {
  // The id by which TileConfigManager is asked for the model.
  type.Member("TileId", &TileModel::TileId).Key();
  type.Member("Des", &TileModel::Des);
  type.Member("Board", &TileModel::Board);
  type.Member("Icon", &TileModel::Icon);
  type.Member("TileType", &TileModel::TileType);
  type.Member("Size", &TileModel::Size);
  type.Member("StackLimit", &TileModel::StackLimit);
  type.Member("MoveType", &TileModel::MoveType);
  type.Member("MatchCondition", &TileModel::MatchCondition);
  type.Member("MatchOutput", &TileModel::MatchOutput);
  // The order matters: a blocker starts in the first status, and the length of the list is its
  // number of hits, with an empty list counting as one.
  type.Member("StatusList", &TileModel::StatusList);
  type.Member("OpenIcon", &TileModel::OpenIcon);
  type.Member("LeaveEffect", &TileModel::LeaveEffect);
  type.Member("NeedBaseCount", &TileModel::NeedBaseCount);
  type.Member("TargetTileCount", &TileModel::TargetTileCount);
  type.Member("SkillType", &TileModel::SkillType);
}

void DebuffModel::Describe(Engine::TypeBuilder<DebuffModel>& type) {
  // DebuffConfigManager files the model under this id, so a repeated id hides the earlier row from
  // lookups.
  type.Member("Id", &DebuffModel::Id).Key();
  type.Member("Des", &DebuffModel::Des);
  type.Member("Icon", &DebuffModel::Icon);
  type.Member("Size", &DebuffModel::Size);
  // Decides in IsClickable whether the tile below the debuff may be tapped.
  type.Member("DispelType", &DebuffModel::DispelType);
  type.Member("InitialState", &DebuffModel::InitialState);
  // The same type as a tile's output, so its prizes are written in the same form.
  type.Member("MatchOutput", &DebuffModel::MatchOutput);
  type.Member("LeaveEffect", &DebuffModel::LeaveEffect);
}

}  // namespace GameCore
