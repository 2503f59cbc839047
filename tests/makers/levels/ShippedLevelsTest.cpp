#include <gtest/gtest.h>

#include <map>
#include <ranges>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "engine/base/Json.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/level/AutoPlayer.h"
#include "game/core/level/DataPersistHelper.h"
#include "makers/levels/LevelRules.h"
#include "makers/levels/LevelWriter.h"
#include "support/TestFolder.h"

namespace LevelMaker {
namespace {

using GameCore::DataPersistHelper;
using GameCore::LevelSaveData;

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
    for (size_t i = 3; i + 1 < lines.size(); ++i) {
      const auto cells = Engine::Invariant::Split(lines[i], ',');
      EXPECT_EQ(cells.size(), names.size()) << lines[i];
      for (Row& row = rows.emplace_back(); size_t k : std::views::iota(size_t{0}, names.size()))
        row[names[k]] = cells.at(k);
    }
    return rows;
  }
};

TEST_F(ShippedLevelsTest, EveryBoardAndVariantKeepsTheRules) {
  std::map<std::string, LevelSaveData> boards;
  const auto list = Engine::Json::Parse(Engine::Resources::Text("VelmoraLevelData/AllTemplates").value_or(""));
  for (const auto& id : list["Templates"].AsList()) {
    const auto board = DataPersistHelper::LoadLevelSaveDataFromResources(id.AsText());
    ASSERT_TRUE(board) << id.AsText();
    EXPECT_EQ(FindFault(*board), "") << id.AsText();
    EXPECT_EQ(board->TemplateId, id.AsText());
    boards[id.AsText()] = *board;
  }
  EXPECT_GE(boards.size(), 120u);
  for (Row& row : Table("config_level.csv")) {
    ASSERT_TRUE(boards.contains(row["TemplateId"])) << row["LevelId"];
    for (int i = 1; i <= 10; ++i) {
      EXPECT_EQ(FindFault(boards[row["TemplateId"]], row["DupPara" + std::to_string(i)]), "") << row["LevelId"];
    }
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
    if (level["DDAType"] == "1")
      ids.insert(ids.end(), {level["DDALevelId1"], level["DDALevelId2"], level["DDALevelId3"]});
    for (const std::string& id : ids) {
      for (const std::string& part : Engine::Invariant::Split(id, '|')) EXPECT_TRUE(boards.contains(part)) << number;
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
    part.DupIndex = 9;
    part.PartRawMeta.LevelId = row["LevelId"];
    part.PartRawMeta.TemplateId = row["TemplateId"];
    part.PartRawMeta.DupPara10 = row["DupPara10"];
    int wins = 0;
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
  writer.WriteBoardTable({{"L1", "t1", {}}, {"L2", "t2", {}}});
  std::string text = Engine::Files::ReadText(table).value();
  text = Engine::Invariant::Replace(text, "L1,made,t1", "L1,,t9") + "Mine,,t8,1\r\n";
  ASSERT_TRUE(Engine::Files::WriteSafely(table, text));
  writer.WriteBoardTable({{"L1", "t1", {}}, {"L2", "t5", {}}});
  const auto lines = Engine::Invariant::Split(Engine::Files::ReadText(table).value(), '\n');
  EXPECT_EQ(std::vector(lines.begin() + 3, lines.end()),
            (std::vector<std::string>{"L1,,t9,0", "L2,made,t5,0", "Mine,,t8,1", ""}));
}

}  // namespace
}  // namespace LevelMaker
