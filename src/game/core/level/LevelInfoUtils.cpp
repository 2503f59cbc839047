/*
 * Builds a level part without the tables, by writing the given settings as text into the first
 * variant parameter of an otherwise default row.
 */
#include "game/core/level/LevelInfoUtils.h"

#include "game/core/variant/LevelDupParameter.h"

namespace GameCore {

LevelPartInfo LevelInfoUtils::CreateLevelManually(const std::string& templateId, int tileTypeCount, int randomSeed,
                                                  int towerLucky, int tileTypeCountB) {
  LevelDupParameter variant(0, templateId, "");
  variant.TileTypeCountA = tileTypeCount;
  variant.RandomSeed = randomSeed;
  variant.TowerLucky = towerLucky;
  variant.TileTypeCountB = tileTypeCountB;
  LevelPartInfo part;
  // No table row supplies a level id here, so the template id serves as both.
  part.PartRawMeta.LevelId = part.PartRawMeta.TemplateId = templateId;
  part.PartRawMeta.DupPara1 = variant.ConvertToString();
  return part;
}

}  // namespace GameCore
