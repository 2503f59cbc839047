/*
 * Turns a live board into the record of a level file, and that record into bytes and back. The
 * constructor only reads the board; Encode and Decode both follow the field numbers in StoredForm,
 * so the two directions cannot drift apart.
 */
#include "game/core/board/LevelSaveData.h"

#include <algorithm>

#include "framework/data/proto/StoredForm.h"
#include "game/core/board/LevelPlayData.h"

namespace GameCore {

LevelSaveData::LevelSaveData(const LevelPlayData& board)
    : Version(board.Version), LevelWidth(board.LevelWidth), LevelHeight(board.LevelHeight) {
  if (!board.TemplateId.empty()) TemplateId = board.TemplateId;
  // Keeps the board's order without gaps, because each tile's DebuffDataIndex written below points
  // into this list.
  for (const DebuffData* debuff : board.DebuffDatas) DebuffDatas.push_back({debuff->GetDebuffId()});

  TileList tiles = board.TileDatas;
  // Sorts a copy of the pointers, so the board keeps its own order of addition.
  std::stable_sort(tiles.begin(), tiles.end(),
                   [](const TileData* a, const TileData* b) { return TileData::ComesBefore(*a, *b); });
  for (const TileData* tile : tiles) {
    LevelData.push_back({tile->X, tile->Y, tile->Z, tile->GetTileId(), tile->DebuffDataIndex});
  }
  for (int x = 0; x < LevelWidth; ++x) {
    for (int y = 0; y < LevelHeight; ++y) {
      if (const TileTowerData* tower = board.TowerDatas.At(x, y)) StackData.push_back({x, y, tower->Direction});
    }
  }
}

LevelSaveData LevelSaveData::Decode(std::string_view bytes) { return Framework::FromProto<LevelSaveData>(bytes); }

std::string LevelSaveData::Encode() const { return Framework::ToProto(*this); }

}  // namespace GameCore
