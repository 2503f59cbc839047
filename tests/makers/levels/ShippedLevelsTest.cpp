/*
 * Reads the shipped tables and boards and checks what a player would meet: that boards keep the
 * rules, show the festival's flowers, look different enough, match the difficulty of their type
 * and can be cleared. Table turns a file into rows by column name, and LevelId and TemplateId lead
 * from the playing order through config_level.csv to a board. Face reduces a board to its outline
 * and special things. Two tests play through the single GameManager, setting it up anew with
 * InitGame before each game; the last checks the table writer in a folder of its own.
 */
#include <gtest/gtest.h>

#include <map>
#include <numeric>
#include <random>
#include <ranges>
#include <set>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/level/AutoPlayer.h"
#include "game/core/level/DataPersistHelper.h"
#include "game/core/rule/BlockerHelper.h"
#include "game/core/service/IStageViewService.h"
#include "game/core/service/ITileViewService.h"
#include "game/core/variant/LevelDupGenerator.h"
#include "game/core/variant/LevelDupParameter.h"
#include "makers/levels/Cover.h"
#include "makers/levels/LayoutMaker.h"
#include "makers/levels/LevelRules.h"
#include "makers/levels/LevelWriter.h"
#include "makers/levels/Lock.h"
#include "support/TestFolder.h"

namespace LevelMaker {
namespace {

using GameCore::DataPersistHelper;
using GameCore::LevelSaveData;

// What a board looks like from afar.
struct Face {
  std::set<std::pair<int, int>> Outline;  // places of the lowest layer, without towers
  int Width = 0;                          // in tiles
  int Height = 0;
  std::map<int, bool> Specials;  // by id, with whether one can be reached at once or after the next tiles

  explicit Face(const LevelSaveData& board) {
    // Towers are no tile id, so they enter the map under 1 and always count as within reach.
    constexpr int Towers = 1;
    const Cover cover(board.LevelData);
    if (!board.StackData.empty()) Specials[Towers] = true;
    const auto isInTower = [&](const Tile& tile) {
      return std::ranges::any_of(board.StackData, [&](auto& tower) { return tower.X == tile.X && tower.Y == tile.Y; });
    };
    // Starting from the far ends lets the first tile of the lowest layer set both corners.
    std::pair first(Cover::Width, Cover::Height), last(0, 0);
    for (int i = 0; i < std::ssize(board.LevelData); ++i) {
      const Tile& tile = board.LevelData[i];
      if (tile.DebuffDataIndex >= 0) Add(board.DebuffDatas[tile.DebuffDataIndex].DebuffId, i, cover);
      if (!GameCore::TileTypeValues::IsNormalType(tile.TileId) && !IsOpener(tile.TileId)) Add(tile.TileId, i, cover);
      // Specials are noted above this line for all layers; from here on only the ground outside
      // the towers counts.
      if (tile.Z > 0 || isInTower(tile)) continue;
      first = {std::min(first.first, tile.X), std::min(first.second, tile.Y)};
      last = {std::max(last.first, tile.X), std::max(last.second, tile.Y)};
    }
    // The places need the finished corner, hence a second pass. Counted from that corner, the same
    // shape elsewhere on the board gives an equal outline.
    for (const Tile& tile : board.LevelData) {
      if (tile.Z == 0 && !isInTower(tile)) Outline.emplace(tile.X - first.first, tile.Y - first.second);
    }
    // Tiles are two units wide: from 4 to 10 gives 6 / 2 + 1 = 4.
    Width = (last.first - first.first) / 2 + 1;
    Height = (last.second - first.second) / 2 + 1;
  }

  bool IsRectangle() const { return std::ssize(Outline) == Width * Height; }

 private:
  void Add(int id, int tile, const Cover& cover) {
    // A new id starts as false, and one tile in reach is enough to make it true. In reach means
    // that whatever lies on the tile is itself uncovered, or that nothing lies on it.
    Specials[id] |= std::ranges::none_of(cover.Above(tile), [&](int above) { return cover.IsCovered(above); });
  }
};

// The level files and tables that the game ships with.
class ShippedLevelsTest : public testing::Test {
 protected:
  using Row = std::map<std::string, std::string>;

  ShippedLevelsTest() { Engine::Folders::SetPackage(VELMORA_PROJECT "/assets"); }

  static std::vector<Row> Table(const std::string& name) {
    const auto text = Engine::Files::ReadText(std::string(VELMORA_PROJECT "/assets/tables/") + name);
    const auto lines = Engine::Invariant::Split(text.value_or(""), '\n');
    const auto names = Engine::Invariant::Split(lines.at(0), ',');
    std::vector<Row> rows;
    // The data begins after three heading lines. The last piece is the empty rest after the final
    // line break, so a table has to end with one or its last row is not read.
    for (size_t i = 3; i + 1 < lines.size(); ++i) {
      const auto cells = Engine::Invariant::Split(lines[i], ',');
      EXPECT_EQ(cells.size(), names.size()) << lines[i];
      for (Row& row = rows.emplace_back(); size_t k : std::views::iota(size_t{0}, names.size())) {
        row[names[k]] = cells.at(k);
      }
    }
    return rows;
  }
};

// Boards and rows from the level editor have only those that it checks itself.
TEST_F(ShippedLevelsTest, EveryBoardAndVariantKeepsTheRules) {
  std::set<std::string> boards;
  for (Row& row : Table("config_level.csv")) {
    const std::string& id = row["TemplateId"];
    const auto board = DataPersistHelper::LoadLevelSaveDataFromResources(id);
    ASSERT_TRUE(board) << row["LevelId"];
    EXPECT_EQ(board->TemplateId, id);
    const bool isMade = board->Version == LayoutMaker::Version;
    // Inserting comes first, so boards from the editor are counted too, though they are not
    // judged. A board used by several rows is judged once.
    EXPECT_EQ(boards.insert(id).second && isMade ? FindFault(*board) : "", "") << id;
    for (int i = 1; isMade && row["Des"] == "made" && i <= 10; ++i) {
      EXPECT_EQ(FindFault(*board, row["DupPara" + std::to_string(i)]), "") << row["LevelId"];
    }
  }
  EXPECT_GE(boards.size(), 120u);
}

// The festival lasts one hour: a board without its flowers would cost a good part of it.
TEST_F(ShippedLevelsTest, EveryBoardShowsAFlowerOfTheFestivalAlsoAfterALoss) {
  std::set<std::string> flowers;
  for (Row& setting : Table("config_server_game.csv")) {
    if (setting["Key"] != "flower_festival_collect_tile_id") continue;
    for (const std::string& id : Engine::Invariant::Split(setting["Value"], '|')) flowers.insert(id);
  }
  int firstLevel = 0;
  for (Row& event : Table("config_server_activity.csv")) {
    if (event["Name"] == "flower_festival") firstLevel = std::stoi(event["StartLevel"]);
  }
  for (Row& row : Table("config_level.csv")) {
    // The mark is looked at before the number, since an id from the editor need not have one and
    // stoi would throw. "L0012" gives 12.
    if (row["Des"] != "made" || std::stoi(row["LevelId"].substr(1)) < firstLevel) continue;
    const GameCore::LevelPlayData board(*DataPersistHelper::LoadLevelSaveDataFromResources(row["TemplateId"]));
    for (int i = 1; i <= 2; ++i) {
      const GameCore::LevelDupParameter variant(i, row["LevelId"], row["DupPara" + std::to_string(i)]);
      const auto dealt = GameCore::LevelDupGenerator().GetRandomLevelPlayData(board, variant);
      EXPECT_TRUE(std::ranges::any_of(
          dealt->TileDatas,
          [&](const GameCore::TileData* tile) { return flowers.contains(std::to_string(tile->GetTileId())); }))
          << row["LevelId"] << " " << i;
    }
  }
}

// What a player sees: outlines, special things, and how often a good player wins.
TEST_F(ShippedLevelsTest, BoardsHaveAFaceAndAnOrderlyDifficulty) {
  std::map<std::string, std::string> templates;
  for (Row& row : Table("config_level.csv")) {
    templates[row["LevelId"]] = row["TemplateId"];
    for (int i = 1; i <= 10; ++i) {
      const auto variant = Engine::Invariant::Split(row["DupPara" + std::to_string(i)], '|');
      EXPECT_LE(Engine::Invariant::ToInt(variant.at(1)).value(), 1000) << row["LevelId"];
      // Three pictures never fill the bar: only the first two levels are there to be won by anybody.
      EXPECT_GE(Engine::Invariant::ToInt(variant.at(0)).value(), row["LevelId"] > "L0002" ? 4 : 3) << row["LevelId"];
    }
  }
  std::map<std::string, double> rates;
  for (const PlayedBoard& board : LevelWriter::ReadWinRates(VELMORA_PROJECT "/makers/levels/winrates.csv")) {
    for (const Variant& variant : board.Variants) {
      EXPECT_GT(variant.WinRate, 0) << board.LevelId;
      // The mean over a board's variants as a share of 1: 80 and 60 give 0.4 + 0.3 = 0.7.
      rates[board.LevelId] += variant.WinRate / 100.0 / static_cast<double>(board.Variants.size());
    }
  }

  struct Share {
    int Count = 0, Of = 0;
    void Add(bool isOne) { Count += isOne, ++Of; }
    // With nothing counted this is 0 / 0, and a comparison with it fails.
    double Percent() const { return 100.0 * Count / Of; }
  };
  Share rectangles, wide, special, mixed;
  std::map<std::set<std::pair<int, int>>, std::vector<int>> outlines;  // with the levels that have them
  std::set<int> known;
  std::map<std::string, std::vector<double>> wins;  // by type of level
  for (Row& level : Table("config_level_list.csv")) {
    const int number = Engine::Invariant::ToInt(level["LevelIndex"]).value();
    // A level in parts is won if each part is: 0.9 and 0.8 give 0.72.
    double won = 1;
    for (const std::string& levelId : Engine::Invariant::Split(level["LevelId"], '|')) {
      const Face face(*DataPersistHelper::LoadLevelSaveDataFromResources(templates[levelId]));
      won *= rates[levelId];
      rectangles.Add(face.IsRectangle());
      wide.Add(face.Width >= 7);
      auto& users = outlines[face.Outline];
      // This relies on rows in playing order, as back() is then the latest level with this
      // outline. An outline may return ten levels later at the earliest, so the parts of one level
      // cannot share one either.
      EXPECT_TRUE(users.empty() || number - users.back() >= 10) << levelId;
      users.push_back(number);
      if (number >= 30) special.Add(!face.Specials.empty());
      if (number >= 100) mixed.Add(face.Specials.size() > 1);
      for (const auto& [id, isInReach] : face.Specials) {
        // The insertion succeeds at the first sight of a special, and only then must one be in
        // reach, so that a player meets it early in the board that introduces it.
        EXPECT_TRUE(!known.insert(id).second || isInReach) << levelId << " introduces " << id;
      }
    }
    wins[level["LevelType"]].push_back(100 * won);
  }
  EXPECT_LE(rectangles.Percent(), 25);
  EXPECT_GT(wide.Percent(), 50);
  EXPECT_GE(special.Percent(), 50);
  EXPECT_GT(mixed.Percent(), 50);
  // Of counts each board played, parts included. With 600 of them an outline may occur 18 times;
  // the division drops fractions.
  for (const auto& [outline, users] : outlines) EXPECT_LE(users.size(), rectangles.Of * 3 / 100) << users.front();

  const std::map<std::string, std::pair<double, double>> wanted{{"0", {75, 100}}, {"1", {50, 85}}, {"2", {40, 75}}};
  for (const auto& [type, range] : wanted) {
    const double average = std::accumulate(wins[type].begin(), wins[type].end(), 0.0) / std::ssize(wins[type]);
    RecordProperty("WinsOfType" + type, std::to_string(average));
    EXPECT_GT(average, range.first) << type;
    EXPECT_LT(average, range.second) << type;
  }
}

TEST_F(ShippedLevelsTest, EveryLevelNamesBoards) {
  std::map<std::string, Row> boards;
  for (Row& row : Table("config_level.csv")) boards[row["LevelId"]] = row;
  const auto levels = Table("config_level_list.csv");
  EXPECT_GE(levels.size(), 400u);
  int number = 0;
  for (Row level : levels) {
    EXPECT_EQ(level["LevelIndex"], std::to_string(++number));
    std::vector<std::string> ids{level["LevelId"]};
    if (level["DDAType"] == "1") {
      ids.insert(ids.end(), {level["DDALevelId1"], level["DDALevelId2"], level["DDALevelId3"]});
    }
    for (const std::string& id : ids) {
      for (const std::string& part : Engine::Invariant::Split(id, '|')) EXPECT_TRUE(boards.contains(part)) << number;
    }
  }
}

// However little a player thinks: with a bar without end, every board can be cleared.
TEST_F(ShippedLevelsTest, NoOrderOfTapsEndsInADeadEnd) {
  GameCore::GameManager& game = GameCore::GameManager::Instance();
  // The fixed seed makes the draws from this generator the same in each run.
  std::mt19937 random(1);
  std::set<std::string> seen;
  for (Row& row : Table("config_level.csv")) {
    if (!seen.insert(row["TemplateId"]).second) continue;
    GameCore::LevelInfo level;
    auto& part = level.PartInfos.emplace_back();
    part.PartRawMeta.TemplateId = row["TemplateId"];
    part.PartRawMeta.DupPara1 = row["DupPara1"];
    ASSERT_TRUE(game.InitGame(level)) << row["LevelId"];
    while (game.GetPartStatus() != GameCore::PartStatus::Success) {
      // Puts a lost game back into play before each tap: this is what makes the bar endless.
      game.ForceSetGameStatusOngoing();
      // Staged tiles count as moves besides those lying open on the board, so a dead end means
      // that neither offers a tile that can be tapped.
      GameCore::TileList tiles = game.ViewService<GameCore::ITileViewService>().GetHighlightTiles();
      for (const auto& column : game.ViewService<GameCore::IStageViewService>().GetStagingTiles()) {
        tiles.insert(tiles.end(), column.begin(), column.end());
      }
      std::erase_if(tiles, [](const GameCore::TileData* tile) {
        return !tile->CanResponseToPointerClick() || !GameCore::BlockerHelper::CanBeTapped(*tile);
      });
      ASSERT_FALSE(tiles.empty()) << row["LevelId"];
      game.OnClickTile(*tiles[random() % tiles.size()]);
    }
  }
}

TEST_F(ShippedLevelsTest, TheAutomaticPlayerWinsWithTheRealRules) {
  GameCore::GameManager& game = GameCore::GameManager::Instance();
  const auto rows = Table("config_level.csv");
  for (size_t i = 0; i < rows.size(); i += 25) {
    Row row = rows[i];
    GameCore::LevelInfo level;
    auto& part = level.PartInfos.emplace_back();
    // The index counts from 0, so 9 is the variant in DupPara10, the only one filled in.
    part.DupIndex = 9;
    part.PartRawMeta.LevelId = row["LevelId"];
    part.PartRawMeta.TemplateId = row["TemplateId"];
    part.PartRawMeta.DupPara10 = row["DupPara10"];
    int wins = 0;
    // Up to ten players with different seeds try, and the first win ends the row.
    for (int seed = 0; seed < 10 && wins == 0; ++seed) {
      ASSERT_TRUE(game.InitGame(level)) << row["LevelId"];
      wins += GameCore::AutoPlayer(seed).Play(game);
    }
    EXPECT_GT(wins, 0) << row["LevelId"];
  }
}

TEST(LevelWriterTest, RowsFromTheLevelEditorStay) {
  const TestSupport::TestFolder folder;
  const std::string table = folder / "tables/config_level.csv";
  const LevelWriter writer(folder / "");
  writer.WriteBoardTable({{"L1", "t1", "", {}}, {"L2", "t2", "", {}}});
  std::string text = Engine::Files::ReadText(table).value();
  // L1 loses the mark "made" and gets another board, as an edit would leave it; the added row ends
  // with a carriage return, which is gone after the next writing.
  text = Engine::Invariant::Replace(text, "L1,made,t1", "L1,,t9") + "Mine,,t8,1\r\n";
  ASSERT_TRUE(Engine::Files::WriteSafely(table, text));
  writer.WriteBoardTable({{"L1", "t1", "", {}}, {"L2", "t5", "", {}}});
  const auto lines = Engine::Invariant::Split(Engine::Files::ReadText(table).value(), '\n');
  // L1 stays as edited, and the generated L2 moves to t5. The last piece is empty because the
  // table ends with a line break.
  EXPECT_EQ(std::vector(lines.begin() + 3, lines.end()),
            (std::vector<std::string>{"L1,,t9,0", "L2,made,t5,0", "Mine,,t8,1", ""}));
}

}  // namespace
}  // namespace LevelMaker
