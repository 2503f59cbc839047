#pragma once

#include <map>
#include <memory>

#include "engine/base/Event.h"
#include "tools/editor/document/LevelEditorData.h"

namespace Tools {

// How many tiles of each id the board on display has.
class TileCounter {
 public:
  void Init(std::shared_ptr<const LevelEditorData> board);
  void IncreaseCount(int tileId);
  void DecreaseCount(int tileId);
  void ClearAll();

  int GetCount(int tileId) const;
  int GetAllCount() const;
  const std::map<int, int>& GetCountDictionary() const { return _tileCounts; }

  Engine::Event<int, int> OnTileCountUpdated;  // id, new count

 private:
  std::map<int, int> _tileCounts;
  std::shared_ptr<const LevelEditorData> _editorData;
};

}  // namespace Tools
