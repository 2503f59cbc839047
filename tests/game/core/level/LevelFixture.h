/*
 * Sets up the surroundings in which level code is tested: a package folder of its own, test
 * settings, a player whose progress is plain numbers, and random draws that can be forced to
 * either end. A test fills the rows with MakeTables, adjusts single ones and hands them on through
 * Tables. Restart resets the settings and templates held in memory but leaves the folder and the
 * player alone, so a test can carry on as a second run of the game.
 */
#pragma once

#include <gtest/gtest.h>

#include <map>
#include <string>
#include <vector>

#include "engine/base/Files.h"
#include "engine/base/RandomSource.h"
#include "engine/device/StoredSettings.h"
#include "foundation/settings/QVPreferences.h"
#include "game/core/board/LevelSaveData.h"
#include "game/core/catalogue/DebuffConfigManager.h"
#include "game/core/catalogue/TileConfigManager.h"
#include "game/core/host/Host.h"
#include "game/core/level/LevelTables.h"
#include "game/core/level/TemplateFileManager.h"
#include "player/config/ConfigLevelListRawMeta.h"
#include "player/config/ConfigLevelRawMeta.h"
#include "player/events/LevelPassUpdateModel.h"
#include "support/TestFolder.h"
#include "support/TestSettings.h"

namespace GameCore {

struct LevelTestPlayer : HostPlayer {
  int Level = 1;
  Engine::OrderedMap<int, int> Costs;

  int GetCurrentLevel() const override { return Level; }
  Engine::OrderedMap<int, int> GetLevelCosts() const override { return Costs; }
  std::pair<int, int> GetAllLevelCost() const override { return {60, 10 * Level}; }
  // The reward replaces the one before instead of adding to it: 5 collected and 20 coins leave 25
  // for GetLevelPassRewardCoin.
  void PassLevel(int collected, int coins, const Player::LevelPassUpdateModel&) override {
    ++Level;
    Reward = collected + coins;
  }
  int GetLevelPassRewardCoin() const override { return Reward; }

 private:
  int Reward = 0;
};

// Always the lowest number, or the highest.
struct EdgeRandom : Engine::RandomSource {
  bool IsHigh = false;
  // A bound of 0 gives 0 in either mode, because bound - 1 would wrap round to the largest
  // unsigned number.
  uint32_t Below(uint32_t bound) override { return IsHigh && bound > 0 ? bound - 1 : 0; }
};

// A game with its own folders, tuning values and player, whose levels come from the test.
class LevelTest : public testing::Test {
 protected:
  LevelTest() {
    // The catalogues are read once.
    Engine::Folders::SetPackage(VELMORA_ASSETS);
    TileConfigManager::Instance();
    DebuffConfigManager::Instance();
    // The catalogues above had to be created while the package was still the shipped one. From
    // here on it is the folder that Ship writes to.
    Engine::Folders::SetPackage(Folder / "package");
    HostPlayer::SetCurrent(&Player);
    Engine::RandomSource::SetCurrent(&Random);
    Restart();
  }
  // This body runs before the members are destroyed, so the source is unset while Random still
  // exists.
  ~LevelTest() override { Engine::RandomSource::SetCurrent(nullptr); }

  // What the disk keeps is all that a new run knows.
  static void Restart() {
    Foundation::QVPreferences::Reset();
    Engine::StoredSettings::Reset();
    TemplateFileManager::Instance().Reset();
  }

  static std::string FileOf(const std::string& templateId) {
    LevelSaveData file;
    file.TemplateId = templateId;
    file.LevelWidth = file.LevelHeight = 4;
    file.LevelData = {{0, 0, 0, 1001}};
    return file.Encode();
  }
  void Ship(const std::string& name, const std::string& content) const {
    Engine::Files::WriteSafely(Folder / ("package/resources/VelmoraLevelData/" + name), content);
  }

  // The levels with these ids, and the boards L1 to L6 with the templates t1 to t6.
  void MakeTables(const std::vector<std::string>& ids) {
    // The old rows are dropped, so changes to a single row, such as its coins, must come after
    // this call.
    Boards.assign(6, {});
    for (size_t i = 0; i < Boards.size(); ++i) {
      Boards[i].LevelId = "L" + std::to_string(i + 1);
      Boards[i].TemplateId = "t" + std::to_string(i + 1);
    }
    List.assign(ids.size(), {});
    for (size_t i = 0; i < ids.size(); ++i) {
      // Levels count from 1, so List[1] is the row of level 2.
      List[i].LevelIndex = static_cast<int>(i) + 1;
      List[i].LevelId = ids[i];
    }
  }
  LevelTables Tables() const {
    std::vector<const LevelTables::Level*> boards;
    // The tables receive the addresses of the fixture's own rows. Refilling the vectors afterwards
    // would leave those pointers without their rows.
    for (const auto& board : Boards) boards.push_back(&board);
    std::vector<const LevelTables::ListRow*> list;
    for (const auto& row : List) list.push_back(&row);
    return LevelTables(boards, list);
  }

  std::vector<LevelTables::Level> Boards;
  std::vector<LevelTables::ListRow> List;
  TestSupport::TestFolder Folder;
  TestSettings Config;
  LevelTestPlayer Player;
  EdgeRandom Random;
};

}  // namespace GameCore
