#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "foundation/data/TableInfo.h"

namespace Tools {

// A recorded step of the bot, and a row of the table of that name.
struct UserActionMeta {
  int RecordId = 0;      // counts all steps on the device
  int StepNum = 0;       // within the run, from 1
  int ActionNum = 0;     // a GameCore::UserActionType
  std::string TileNums;  // of the tiles that moved: "5-7"
  int BagTilesCount = 0;
  // How often the towers of the part had helped so far or not, and found a tile for it.
  int TowerEasyCount = 0;
  int TowerEasySuccessCount = 0;
  int TowerHardCount = 0;
  int TowerHardSuccessCount = 0;
  std::string LevelDupId;
  int RepeatCount = 0;  // which run of the variant, from 1

  static void Describe(Engine::TypeBuilder<UserActionMeta>& type) {
    type.Member("RecordId", &UserActionMeta::RecordId);
    type.Member("StepNum", &UserActionMeta::StepNum);
    type.Member("ActionNum", &UserActionMeta::ActionNum);
    type.Member("TileNums", &UserActionMeta::TileNums);
    type.Member("BagTilesCount", &UserActionMeta::BagTilesCount);
    type.Member("TowerEasyCount", &UserActionMeta::TowerEasyCount);
    type.Member("TowerEasySuccessCount", &UserActionMeta::TowerEasySuccessCount);
    type.Member("TowerHardCount", &UserActionMeta::TowerHardCount);
    type.Member("TowerHardSuccessCount", &UserActionMeta::TowerHardSuccessCount);
    type.Member("LevelDupId", &UserActionMeta::LevelDupId);
    type.Member("RepeatCount", &UserActionMeta::RepeatCount);
  }
  static void DescribeTable(Foundation::TableInfo& table) { table.Rules["RecordId"].IsUnique = true; }
};

}  // namespace Tools
