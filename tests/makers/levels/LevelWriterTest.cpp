#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "makers/levels/LayoutMaker.h"
#include "makers/levels/LevelWriter.h"
#include "support/TestFolder.h"

namespace LevelMaker {
namespace {

TEST(LevelWriterTest, BoardsThatSomebodyHasEditedStayWithTheirRows) {
  const TestSupport::TestFolder folder;
  GameCore::LevelSaveData board;
  board.LevelData = {{0, 0, 0, 1001}};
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
  writer.WriteBoardTable({madeAnew});
  EXPECT_THAT(Engine::Files::ReadText(folder / "tables/config_level.csv").value_or(""),
              testing::EndsWith("L1,made,made,0,5|3|100|1\nL2,made,drawn,0,4|2|100|1\n"));
}

}  // namespace
}  // namespace LevelMaker
