/*
 * Keeps a count per tile id and reports each change through an event. Init counts a whole board,
 * which must not be null; afterwards single changes keep the counts current.
 */
#include "tools/editor/data/TileCounter.h"

#include <algorithm>

namespace Tools {

void TileCounter::Init(std::shared_ptr<const LevelEditorData> board) {
  ClearAll();
  _editorData = std::move(board);
  for (const GameCore::TileData* tile : _editorData->TileDatas) IncreaseCount(tile->GetTileId());
}

void TileCounter::IncreaseCount(int tileId) { OnTileCountUpdated(tileId, ++_tileCounts[tileId]); }

void TileCounter::DecreaseCount(int tileId) {
  // An unknown id is ignored without an event. A known one stops at 0 and keeps its entry.
  const auto found = _tileCounts.find(tileId);
  if (found == _tileCounts.end()) return;
  found->second = std::max(found->second - 1, 0);
  OnTileCountUpdated(tileId, found->second);
}

void TileCounter::ClearAll() {
  // The map is emptied before the events, so listeners that ask meanwhile get 0.
  for (const auto& [tileId, count] : std::exchange(_tileCounts, {})) OnTileCountUpdated(tileId, 0);
}

int TileCounter::GetCount(int tileId) const {
  const auto found = _tileCounts.find(tileId);
  return found == _tileCounts.end() ? 0 : found->second;
}

int TileCounter::GetAllCount() const { return _editorData ? static_cast<int>(_editorData->TileDatas.size()) : 0; }

}  // namespace Tools
