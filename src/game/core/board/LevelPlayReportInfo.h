#pragma once

#include <string>

namespace GameCore {

// What the reports tell about the board of a part.
struct LevelPlayReportInfo {
  std::string LevelId;
  std::string DupPara;   // text of its variant
  int DupParaIndex = 0;  // of the variant, from 1
  int TowerHelpCount = 0;
  int TowerHelpSuccessCount = 0;
  int TowerNotHelpCount = 0;
  int TowerNotHelpSuccessCount = 0;
  int TowerHelpDDAParam = 0;
  int DDAType = 0;
  int DDALevelId = 0;

  void UpdateBasicInfo(const std::string& levelId, const std::string& dupPara, int dupParaIndexFromZero) {
    LevelId = levelId;
    DupPara = dupPara;
    DupParaIndex = dupParaIndexFromZero + 1;
  }
  void UpdateDDAInfo(int ddaType, int ddaLevelId) {
    DDAType = ddaType;
    DDALevelId = ddaLevelId;
  }
};

}  // namespace GameCore
