/*
 * Tests that edits made through the command runner can be undone and redone without leaving a
 * trace. Clicks go through the runner to the fixture's board, and snapshots taken before and after
 * are compared. Fixed cases cover deletion, covered tiles, the loss of undone commands and the
 * limit of the history. A seeded random test then mixes the actions of the palette, and also
 * checks the board against one built anew from its own level file.
 */
#include <random>

#include "game/core/board/LevelSaveData.h"
#include "tools/editor/EditorFixture.h"
#include "tools/editor/Values.h"
#include "tools/editor/command/CommandRunner.h"

namespace Tools {

using GameCore::GridPosition;
using GameCore::LevelSaveData;
using GameCore::TileData;
using GameCore::TileTowerData;

namespace {

// The runner needs views to report to; these ignore everything, so only the data is tested.
struct NoViews : IBoardViews {
  void AddTileView(TileData&) override {}
  void RemoveTileView(const TileData&) override {}
  void AddTileTowerBase(const TileTowerData&) override {}
  void RemoveTileTowerBase(const TileTowerData&) override {}
  void AddDebuffView(const GameCore::DebuffData&) override {}
  void RemoveDebuffView(const GameCore::DebuffData&) override {}
  void OnDataUpdate(const GameCore::TileList&) override {}
  void ReconstructTileViews() override {}
};

class CommandTest : public EditorTest {
 protected:
  CommandTest() : Commands(Views) { Commands.SetBoard(Data().CurrentEditorData()); }

  // All that a board is: its level file, the tiles themselves with their towers, and their cover.
  struct Snapshot {
    LevelSaveData File;
    // Tiles and towers are compared by address. An undo therefore has to bring back the same
    // objects, not equal copies of them.
    std::vector<std::tuple<const TileData*, const TileTowerData*, bool>> Tiles;
    std::map<int, int> Counts;
    bool operator==(const Snapshot&) const = default;
  };
  static Snapshot Take() {
    Snapshot now{LevelSaveData(Board()), {}, {}};
    GameCore::TileList tiles = Board().TileDatas;
    // The order in TileDatas may change when a tile leaves and returns, and is no part of what is
    // compared here.
    std::ranges::sort(tiles, [](const auto* a, const auto* b) { return TileData::ComesBefore(*a, *b); });
    for (const TileData* tile : tiles) now.Tiles.emplace_back(tile, tile->TowerData, tile->HasCover);
    for (const auto& [id, count] : Data().Counter().GetCountDictionary()) {
      // An id whose count fell back to zero must equal one that was never counted.
      if (count > 0) now.Counts[id] = count;
    }
    return now;
  }
  // The board is what its own level file would make.
  static void ExpectSound() {
    // Cover and cell heights are worked out anew for this second board. The edited board keeps
    // them up to date step by step, so a step that forgets a neighbour shows up as a difference.
    const LevelEditorData read{LevelSaveData(Board())};
    std::map<std::tuple<int, int, int>, bool> covers;
    for (const TileData* tile : read.TileDatas) covers[{tile->X, tile->Y, tile->Z}] = tile->HasCover;
    for (const TileData* tile : Board().TileDatas) {
      EXPECT_EQ(tile->HasCover, (covers[{tile->X, tile->Y, tile->Z}])) << tile->X << " " << tile->Y << " " << tile->Z;
    }
    // Both bounds are included, so the cells at the full width and height are compared as well.
    for (int x = 0; x <= read.LevelWidth; ++x) {
      for (int y = 0; y <= read.LevelHeight; ++y) {
        EXPECT_EQ(Board().GridInfo.At(x, y).MaxZ, read.GridInfo.At(x, y).MaxZ) << x << " " << y;
      }
    }
  }

  bool Tile(GridPosition place, int id = A) {
    return Commands.Click(*Keep<AddTileActionModel>(ActionGroupType::Normal, id), place);
  }
  bool Tower(GridPosition place) { return Commands.Click(*Keep<AddStackTowerActionModel>(0), place); }
  bool Debuff(GridPosition place) { return Commands.Click(*Keep<AddDebuffActionModel>(Ice), place); }
  bool Delete(GridPosition place) {
    return Commands.Click(*Keep<ActionModel>(ActionType::Delete, ActionGroupType::Basic), place);
  }
  bool Move(GridPosition place, DataMoveDirection way) { return Commands.Click(*Keep<ActionMoveModel>(way), place); }

  // Declared before Commands, so that the views exist when the runner is made and are still there
  // when it goes.
  NoViews Views;
  CommandRunner Commands;

 private:
  // Makes a model and owns it until the test ends, so that the pointer stays good for later undos
  // and redos. Each model has its own allocation, so growth of the list does not move it.
  template <class Model, class... Args>
  ActionModel* Keep(Args... args) {
    return _models.emplace_back(std::make_unique<Model>(args...)).get();
  }
  std::vector<std::unique_ptr<ActionModel>> _models;
};

}  // namespace

TEST_F(CommandTest, ADeletionTakesTheUppermostThing) {
  Tower({5, 5});
  Tile({5, 5});
  Debuff({5, 5});
  const Snapshot full = Take();
  ASSERT_TRUE(Delete({5, 5}));
  EXPECT_TRUE(Board().DebuffDatas.empty());
  ASSERT_TRUE(Delete({5, 5}));
  EXPECT_TRUE(Board().TileDatas.empty());
  ASSERT_TRUE(Delete({5, 5}));
  EXPECT_EQ(Board().TowerDatas.At(5, 5), nullptr);
  // A click that finds nothing returns false and takes no place in the history: three undos are
  // enough to restore everything.
  EXPECT_FALSE(Delete({5, 5}));
  for (int i = 0; i < 3; ++i) Commands.Undo();
  EXPECT_EQ(Take(), full);
}

// The upper tile begins at x 1, so the cell at x 0 belongs to the lower one alone and the click
// reaches it. A return on top of the other tile would change its layer and both covers, which the
// snapshot notices.
TEST_F(CommandTest, ACoveredTileComesBackToItsLayerWithItsDebuff) {
  Tile({0, 0});
  Debuff({0, 0});
  Tile({1, 0}, B);  // covers it
  const Snapshot before = Take();
  ASSERT_TRUE(Delete({0, 0}));
  EXPECT_TRUE(Board().DebuffDatas.empty());
  Commands.Undo();
  EXPECT_EQ(Take(), before);
}

TEST_F(CommandTest, ANewClickForgetsWhatWasUndone) {
  Tile({0, 0});
  Tile({4, 0});
  Commands.Undo();
  Tile({8, 0});
  // The click at x 8 dropped the undone tile at x 4, so this does nothing and two tiles remain.
  Commands.Redo();
  EXPECT_EQ(Board().TileDatas.size(), 2u);
  Commands.Undo();
  Commands.Undo();
  EXPECT_TRUE(Board().TileDatas.empty());
}

// All tiles pile up on one place. The history holds only the last SupportRevertCommandCount
// commands, so the first five tiles are out of reach, and the surplus undos do nothing.
TEST_F(CommandTest, TheOldestCommandsStay) {
  for (int i = 0; i < Values::SupportRevertCommandCount + 5; ++i) Tile({0, 0});
  for (int i = 0; i < Values::SupportRevertCommandCount + 5; ++i) Commands.Undo();
  EXPECT_EQ(Board().TileDatas.size(), 5u);
}

TEST_F(CommandTest, AnyCommandsCanBeTakenBackAndDoneAgain) {
  const auto& controller = Data().ActionModelController();
  for (unsigned seed = 0; seed < 12; ++seed) {
    std::mt19937 random(seed);
    // Takes the raw numbers of the generator, whose sequence the standard fixes. A seed in a
    // failure message thus gives the same clicks again anywhere.
    const auto below = [&](size_t count) { return static_cast<size_t>(random() % count); };
    const auto click = [&] {
      const auto& models = below(2) == 0 ? controller.AllFixedActionModels() : controller.AllCustomActionModels();
      const GridPosition place{static_cast<int>(below(5)) + 10, static_cast<int>(below(5)) + 14};  // into a corner
      return Commands.Click(*models[below(models.size())], place);
    };
    // The board is not cleared between seeds. The layer limit left by the previous seed is lifted
    // while 60 clicks fill the board, then one from 0 to 3 is set for the recorded part.
    Board().SetCurrentShowMaxZ(0);
    for (int i = 0; i < 60; ++i) click();
    Board().SetCurrentShowMaxZ(static_cast<int>(seed % 4));
    std::vector<Snapshot> states{Take()};
    // Only clicks that changed something add a state. The loop stops with exactly as many steps as
    // the history can hold, so every one can be undone.
    while (states.size() <= Values::SupportRevertCommandCount) {
      if (click()) states.push_back(Take());
    }
    ExpectSound();
    // states[i] is the board after step i, so undoing step i must give states[i - 1].
    for (size_t i = states.size() - 1; i > 0; --i) {
      Commands.Undo();
      ASSERT_EQ(Take(), states[i - 1]) << "seed " << seed << ", step " << i;
    }
    ExpectSound();
    for (size_t i = 1; i < states.size(); ++i) Commands.Redo();
    ASSERT_EQ(Take(), states.back()) << "seed " << seed;
    // The checks in ExpectSound do not stop the test; without this, one broken board would fail
    // again for each later seed.
    if (HasFailure()) return;
  }
}

}  // namespace Tools
