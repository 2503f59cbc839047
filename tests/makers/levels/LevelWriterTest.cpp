/*
 * Writes level tables twice and checks that the second writing renews what was generated and keeps
 * what people have changed. Both tests work in a folder of their own, which holds the tables
 * config_level.csv and config_level_list.csv. Since the writers get no more than the folder and
 * the new rows, they have to tell the two kinds apart by what is written there.
 */
#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "makers/levels/LayoutMaker.h"
#include "makers/levels/LevelWriter.h"
#include "support/TestFolder.h"

namespace LevelMaker {
namespace {

TEST(LevelWriterTest, BoardsThatSomebodyHasEditedStayWithTheirRows) {
  const TestSupport::TestFolder folder;
  GameCore::LevelSaveData board;
  board.LevelData = {{0, 0, 0, 1001}};
  // The version tells the two apart: 0 instead of the maker's own marks a board as edited.
  for (const auto& [templateId, version] : {std::pair("made", LayoutMaker::Version), {"drawn", 0}}) {
    board.TemplateId = templateId;
    board.Version = version;
    LevelWriter(folder / "").WriteBoard(board);
  }
  const PlayedBoard made{"L1", "made", "", {{"3|1|100|1", 90}}}, drawn{"L2", "drawn", "", {{"4|2|100|1", 90}}};
  LevelWriter(folder / "").WriteBoardTable({made, drawn});

  const LevelWriter writer(folder / "");
  EXPECT_TRUE(writer.IsEdited("drawn"));
  EXPECT_FALSE(writer.IsEdited("made"));
  const PlayedBoard madeAnew{"L1", "made", "", {{"5|3|100|1", 90}}};
  // The new list leaves out L2, whose board is edited: its row stays, while that of L1 gets the
  // new variant.
  writer.WriteBoardTable({madeAnew});
  EXPECT_THAT(Engine::Files::ReadText(folder / "tables/config_level.csv").value_or(""),
              testing::EndsWith("L1,made,made,0,5|3|100|1\nL2,made,drawn,0,4|2|100|1\n"));
}

TEST(LevelWriterTest, ThePlayingOrderKeepsWhatPeopleHaveWritten) {
  const TestSupport::TestFolder folder;
  const std::string table = folder / "tables/config_level_list.csv";
  const LevelWriter writer(folder / "");
  const auto level = [](int number, const std::string& levelId, Player::LevelType type = {}) {
    Player::ConfigLevelListRawMeta row;
    row.LevelIndex = number;
    row.LevelId = levelId;
    row.Type = type;
    row.LevelCoin = type == Player::LevelType::Normal ? 20 : 40;
    return row;
  };
  writer.WriteLevelTable({level(1, "L0001"), level(2, "L0002"), level(3, "L0003"), level(4, "L0004")});
  std::string text = Engine::Files::ReadText(table).value();
  // Somebody raises the coins of level 1, gives level 2 a board of their own and adds a fifth
  // level.
  text = Engine::Invariant::Replace(text, "1,L0001,,,,,0,0,20", "1,L0001,,,,,0,0,99");
  text = Engine::Invariant::Replace(text, "2,L0002", "2,Mine");
  ASSERT_TRUE(Engine::Files::WriteSafely(table, text + "5,L0003x,,,,,0,0,20,0"));
  // Three heading lines come first. L0003x lacks the mark "made", so it is no generated row.
  ASSERT_TRUE(Engine::Files::WriteSafely(folder / "tables/config_level.csv", "\n\n\nL0003,made,t3\nL0003x,,t3"));

  // The first is in two parts now, the third announced as hard; the fourth is as it was.
  const auto hard = Player::LevelType::Hard;
  writer.WriteLevelTable({level(1, "L0001a|L0001b"), level(2, "L0002", hard), level(3, "L0003", hard),
                          level(5, "L0005"), level(6, "L0006")});
  // Level 1 takes the new parts and keeps its 99 coins; level 2 stays whole and does not turn
  // hard; level 3 does, with 40 coins. Level 4 stays though the new list lacks it, 5 keeps L0003x,
  // and 6 is new.
  EXPECT_THAT(Engine::Files::ReadText(table).value(), testing::EndsWith("playing order,,,,,,,,,\n"
                                                                        "1,L0001a|L0001b,,,,,0,0,99,0\n"
                                                                        "2,Mine,,,,,0,0,20,0\n"
                                                                        "3,L0003,,,,,0,1,40,0\n"
                                                                        "4,L0004,,,,,0,0,20,0\n"
                                                                        "5,L0003x,,,,,0,0,20,0\n"
                                                                        "6,L0006,,,,,0,0,20,0\n"));
}

}  // namespace
}  // namespace LevelMaker
