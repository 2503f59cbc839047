/*
 * Checks the stored form of a level in both directions, byte by byte, and what happens to input
 * that is wrong. Encode and Decode turn a LevelSaveData into bytes and back, while the
 * LevelPlayData constructor decides whether its contents can form a board. The last test sends
 * randomly damaged bytes through both steps at once. Expected bytes are written out by hand,
 * because a round trip alone would not notice a change of format.
 */
#include <random>

#include "game/core/Fixture.h"
#include "game/core/level/DataPersistHelper.h"

namespace GameCore {
namespace {

// Takes ints so that values above 0x7F can be listed without a narrowing error; the cast brings
// them down to a char.
std::string Bytes(std::initializer_list<int> bytes) {
  std::string text;
  for (int byte : bytes) text += static_cast<char>(byte);
  return text;
}

class LevelFileTest : public CoreTest {};

TEST_F(LevelFileTest, WritesTheFieldsThatOtherProgramsRead) {
  LevelSaveData file;
  // The first tile has debuff index -1, which is left out of the bytes, while index 0 of the
  // second is written. A tile's zero coordinates are written too, but a tower of zeros becomes an
  // empty entry.
  file.LevelData = {{2, 4, 0, 1001, -1}, {0, 0, 0, 10, 0}};
  file.StackData = {{0, 0, 0}};
  file.DebuffDatas = {{20000}};
  EXPECT_EQ(file.Encode(), Bytes({0x32, 0x09, 0x08, 2, 0x10, 4, 0x18, 0, 0x20, 0xE9, 0x07}) +
                               Bytes({0x32, 0x0A, 0x08, 0, 0x10, 0, 0x18, 0, 0x20, 10, 0x28, 0}) + Bytes({0x3A, 0}) +
                               Bytes({0x42, 0x04, 0x08, 0xA0, 0x9C, 0x01}));

  // A negative id is widened to 64 bits and takes ten bytes, so it must not be cut to 32 bits on
  // the way.
  file.LevelData[0].TileId = -10;
  EXPECT_NE(file.Encode().find(Bytes({0x20, 0xF6, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 1})),
            std::string::npos);
  EXPECT_EQ(LevelSaveData::Decode(file.Encode()), file);
}

TEST_F(LevelFileTest, ReadsFieldsInAnyOrderAndSkipsUnknownOnes) {
  const auto file =
      LevelSaveData::Decode(Bytes({0x7A, 1, 'x', 0x32, 0x0B, 0x30, 1, 0x20, 0xE9, 0x07, 0x18, 3, 0x10, 4, 0x08, 2}));
  ASSERT_EQ(file.LevelData.size(), 1u);
  // The fields come in reverse order, with an unknown one before the tile and another inside it.
  // The debuff index is absent and therefore reads as -1.
  EXPECT_EQ(file.LevelData[0], (LevelSaveData::Tile{2, 4, 3, 1001, -1}));
}

TEST_F(LevelFileTest, TheRecordOfABoardListsTilesFromBelow) {
  const LevelPlayData board(File({{4, 0, 1, A}, {0, 4, 0, B}, {4, 2, 0, C, Sand}}, {{1, 5}, {0, 9}}));
  const LevelSaveData file(board);
  // Sorted by Z, then Y: (4, 2, 0) comes before (0, 4, 0) despite its larger X. Only the tile with
  // sand points into the debuff list.
  EXPECT_EQ(file.LevelData, (std::vector<LevelSaveData::Tile>{{4, 2, 0, C, 0}, {0, 4, 0, B, -1}, {4, 0, 1, A, -1}}));
  EXPECT_EQ(file.StackData, (std::vector<LevelSaveData::Tower>{{0, 9, 0}, {1, 5, 0}}));
  EXPECT_EQ(file.TemplateId, "t");
}

TEST_F(LevelFileTest, RefusesWhatABoardCannotHold) {
  // Builds a sound file anew for each case and spoils one field, so a refusal can only come from
  // that field.
  const auto broken = [](auto change) {
    LevelSaveData file = File({{0, 0, 0, A}, {2, 0, 0, B, Sand}});
    change(file);
    return file;
  };
  const std::vector<LevelSaveData> files = {
      broken([](LevelSaveData& f) { f.LevelData[0].X = -1; }),
      broken([](LevelSaveData& f) { f.LevelData[0].Y = f.LevelHeight; }),
      broken([](LevelSaveData& f) { f.LevelData[0].Z = -2; }),
      broken([](LevelSaveData& f) { f.LevelData[0].Z = 2'000'000'000; }),
      broken([](LevelSaveData& f) { f.LevelData[0].TileId = 0; }),
      broken([](LevelSaveData& f) { f.LevelData[0].TileId = 9999; }),
      broken([](LevelSaveData& f) { f.LevelData[1].DebuffDataIndex = 1; }),
      broken([](LevelSaveData& f) { f.LevelData[1].DebuffDataIndex = -2; }),
      broken([](LevelSaveData& f) { f.DebuffDatas[0].DebuffId = 7; }),
      broken([](LevelSaveData& f) {
        f.StackData = {{17, 0, 0}};
      }),
      broken([](LevelSaveData& f) { f.LevelWidth = 2'000'000'000; }),
      broken([](LevelSaveData& f) { f.LevelHeight = -5; }),
  };
  for (size_t i = 0; i < files.size(); ++i) EXPECT_ANY_THROW(LevelPlayData board(files[i])) << "case " << i;
}

TEST_F(LevelFileTest, DamagedFilesEndInAnErrorOrASoundBoard) {
  const std::string sound =
      File({{0, 0, 0, A}, {2, 0, 0, B, Sand}, {1, 0, 1, C, Golden}, {8, 8, 0, Coin}, {8, 8, 1, A}}, {{8, 8}}).Encode();
  // The fixed seed repeats the same damage on every run, so a failure can be reproduced.
  std::mt19937 random(7);
  int refused = 0;
  for (int i = 0; i < 4000; ++i) {
    // About one file in four is cut short; after that, up to three bytes are overwritten.
    std::string bytes = sound.substr(0, random() % 4 ? sound.size() : random() % sound.size());
    for (int changes = random() % 4; changes > 0 && !bytes.empty(); --changes) {
      bytes[random() % bytes.size()] = static_cast<char>(random());
    }
    try {
      // An empty result is accepted and not counted as refused. A board that was built must also
      // survive being copied.
      if (const auto board = DataPersistHelper::LevelPlayDataWithBytes(bytes)) board->Clone();
    } catch (const std::exception&) {
      ++refused;
    }
  }
  // Guards the test itself: if hardly any input were refused, the damage would not be reaching the
  // checks.
  EXPECT_GT(refused, 200);
}

}  // namespace
}  // namespace GameCore
