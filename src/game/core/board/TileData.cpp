/*
 * Keeps a tile's kind, status, cover and debuff in step with each other. The id and the model
 * pointer change together in UpdateTileId, and the look and size are read from that model. Cover
 * changes pass through SetCover, which also tells the debuff.
 */
#include "game/core/board/TileData.h"

#include <tuple>

#include "game/core/board/DebuffData.h"
#include "game/core/catalogue/DebuffModel.h"
#include "game/core/catalogue/TileConfigManager.h"

namespace GameCore {

TileData::TileData(int x, int y, int z, int tileId) : X(x), Y(y), Z(z) {
  if (tileId == _tileId) TileConfigManager::Instance().GetTileModel(tileId);  // throws: this id is never a tile's
  UpdateTileId(tileId);
}

void TileData::UpdateTileId(int tileId) {
  if (tileId == _tileId) return;
  // The lookup comes first: if it throws, the tile keeps its former id and model.
  _model = &TileConfigManager::Instance().GetTileModel(tileId);
  _tileId = tileId;
  // A blocker starts in the first status of its list; a kind without statuses leaves the status id
  // as it was.
  if (IsBlockerTile() && !_model->StatusList.empty()) _statusId = _model->StatusList.front().StatusId;
}

const std::string& TileData::GetBoard() const { return _model->Board; }

const std::string& TileData::GetIcon() const {
  if (IsBlockerTile()) {
    for (auto status = _model->StatusList.rbegin(); status != _model->StatusList.rend(); ++status) {
      if (status->StatusId == _statusId) return status->Icon;
    }
  }
  return _model->Icon;
}

const TileSize& TileData::GetSize() const { return _model->Size; }

bool TileData::SetCover(bool hasCover) {
  // Stands before the early return, so a debuff hears of the cover even when the tile was covered
  // already.
  if (hasCover && _debuff) _debuff->OnUpdateHasCover(true);
  if (HasCover == hasCover) return false;
  HasCover = hasCover;
  return true;
}

void TileData::UpdateInfos(int x, int y, int z, TileTowerData* tower, bool hasCover) {
  X = x;
  Y = y;
  Z = z;
  TowerData = tower;
  SetCover(hasCover);
}

bool TileData::CanResponseToPointerClick() const {
  return !HasCover && ResponseToPointerClick && (!_debuff || _debuff->GetDebuffModel().IsClickable());
}

void TileData::SetDebuffData(DebuffData* debuff) {
  // The index is dropped only when a linked debuff is taken off; without one, the index stays.
  if (!debuff && _debuff) DebuffDataIndex = NoDebuffDataIndex;
  _debuff = debuff;
}

bool TileData::ComesBefore(const TileData& a, const TileData& b) {
  return std::tie(a.Z, a.Y, a.X) < std::tie(b.Z, b.Y, b.X);
}

}  // namespace GameCore
