#pragma once

#include <string>

namespace Tools {

class LevelEditorData;

// Of the pictures of a template. Texts are numbers with two decimals.
struct TotalTilesInfo {
  std::string TemplateId;
  int TotalNormalTileCount = 0;
  int LayerCountWithoutTower = 0;
  std::string AvgTileCountPerLayerWithoutTower;
  int TileCountWithTower = 0;
  int TowerCount = 0;
  int MaxLayerWitTower = 0;
  std::string AvgLayerPerTower;
  std::string TileWithTowerInAllTileRatio;
  std::string HidedTileWithTowerInAllTileRatio;  // below the tops of the towers
};

// Of one kind of placeholder among them; empty when there is none.
struct RandomTilesInfo {
  int RandomId = 0;
  int RandomTileCount = 0;
  std::string InTotalTileRatio;
  std::string RandomTowerTileRatio;
  std::string AvgRandomLayerTileCountWithoutTower;
};

class VelmoraLevelDataStaticsUtil {
 public:
  static TotalTilesInfo GetTotalTilesInfo(const LevelEditorData& board);
  static RandomTilesInfo GetRandomTilesInfo(const LevelEditorData& board, int randomId);
};

}  // namespace Tools
