#pragma once

#include <gtest/gtest.h>

#include <map>
#include <string>
#include <vector>

#include "engine/base/RandomSource.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/board/LevelSaveData.h"
#include "game/core/host/Host.h"
#include "game/core/record/ActionModels.h"
#include "game/core/service/IBagDataService.h"
#include "game/core/service/IStageDataService.h"
#include "game/core/service/ITileDataService.h"
#include "support/TestFolder.h"
#include "support/TestSettings.h"

namespace GameCore {

using Player::AssetEnum;

// Ids of the tests' own catalogue, beside the pictures 1001 to 1012 and the magic tile.
struct TestIds {
  static constexpr int A = 1001, B = 1002, C = 1003, D = 1004;
  static constexpr int Magic = 10, Magnet = 11;
  static constexpr int Bomb = 20, Propeller = 21, Spring = 22, BagBomb = 23;  // of the strength 7, 2, 2, 3
  static constexpr int Coin = 10000;                                          // goes off by itself, pays 5 coins
  static constexpr int Hammer = 10016;                                        // three in the bar
  static constexpr int Stone = 10017;                                         // waits for three hammers
  static constexpr int Waiting = 10020;                                       // waits for three A
  static constexpr int Egg = 10021;      // goes off by itself, statuses 1 to 3, pays 1 coin and a magic tile each time
  static constexpr int Frog = 10022;     // jumps after taps
  static constexpr int Endless = 10023;  // goes off by itself and leaves one like it
  static constexpr int Sand = 20000;     // leaves once uncovered
  static constexpr int Ice = 20001;      // leaves with a neighbour
  static constexpr int Ribbon = 20003;   // leaves on the way into the bar; state 3, two prizes
  static constexpr int Golden = 21000;   // counts down from 4, pays coins
};

struct TestPlayer : HostPlayer {
  std::map<AssetEnum, int> Props;  // held
  std::map<AssetEnum, int> TargetCounts;
  std::map<AssetEnum, int> UnlockLevels;
  int Level = 1;
  Engine::OrderedMap<int, int> LevelCosts;

  int GetPropLeftCount(AssetEnum prop) const override { return Read(Props, prop); }
  int GetTargetCount(AssetEnum prop) const override { return Read(TargetCounts, prop); }
  int GetUnlockLevel(AssetEnum prop) const override { return Read(UnlockLevels, prop); }
  void UseProp(AssetEnum prop) override { --Props[prop]; }
  int GetCurrentLevel() const override { return Level; }
  Engine::OrderedMap<int, int> GetLevelCosts() const override { return LevelCosts; }
  std::pair<int, int> GetAllLevelCost() const override { return {}; }

 private:
  static int Read(const std::map<AssetEnum, int>& map, AssetEnum key) { return map.contains(key) ? map.at(key) : 0; }
};

struct TestReports : HostReports {
  std::vector<std::pair<std::string, Engine::Value::Object>> Sent;
  void Log(const std::string& name, Engine::Value::Object fields) override {
    Sent.emplace_back(name, std::move(fields));
  }
  void LogAppAction(const std::string&, int) override {}
};

// Answers the given numbers in turn, then 0.
struct ScriptedRandom : Engine::RandomSource {
  std::vector<uint32_t> Numbers;
  uint32_t Below(uint32_t bound) override {
    if (Numbers.empty()) return 0;
    const uint32_t number = Numbers.front() % bound;
    Numbers.erase(Numbers.begin());
    return number;
  }
};

// A part of a level that starts from a few lines, with a catalogue, player, values and reports of its own.
class CoreTest : public testing::Test, public TestIds {
 protected:
  struct Tile {
    int X;
    int Y;
    int Z;
    int Id;
    int DebuffId = 0;
  };

  CoreTest();
  ~CoreTest() override;

  static LevelSaveData File(const std::vector<Tile>& tiles, const std::vector<GridPosition>& towers = {});
  // Starts one part for each board.
  void Start(const std::vector<Tile>& tiles, const std::vector<GridPosition>& towers = {}, int seed = 0);
  void StartParts(const std::vector<LevelSaveData>& files, int seed = 0);
  // A seed whose first draws are these: bound and number.
  static int SeedFor(const std::vector<std::pair<int, int>>& draws);

  GameManager& Game() { return GameManager::Instance(); }
  const PartServices& Services() { return Game().GetDataServices(); }
  LevelPlayData& Board() { return Services().Tile.GetLevelPlayData(); }
  TileData& At(int x, int y, int z = 0);  // on the board
  TileData& Num(int tileNum);             // the n-th tile of the board's list, wherever it is now

  // Cells and cover are those of the listed tiles.
  static void ExpectSoundBoard(const LevelPlayData& board);
  // The same for the running part, and its set of uncovered tiles.
  void ExpectSoundBoard();

  // The records as a text, tiles by number: "Move(Core>Bag #3 ^#1) BagMatch(#1 #2 #3)"; ^ marks updated tiles.
  static std::string ToText(const ActionList& actions);
  std::string Click(TileData& tile) { return ToText(Game().OnClickTile(tile).Actions); }
  std::string Click(int tileNum) { return Click(Num(tileNum)); }
  std::string Use(AssetEnum prop) { return ToText(Game().OnPropClick(prop).Actions); }
  static std::string ToText(const TileList& tiles);  // "#1 #2"
  std::string BagText() { return ToText(Services().Bag.GetBagTiles()); }
  std::string StageText();  // "#1 #2|#3||||||"

  TestSupport::TestFolder Folder;
  TestSettings Config;
  TestPlayer Player;
  TestReports Reports;
  ScriptedRandom Random;

 private:
  std::map<int, TileData*> _tiles;
};

}  // namespace GameCore
