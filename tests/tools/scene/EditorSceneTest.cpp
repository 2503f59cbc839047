// The editor as its users have it: with mouse and keys, on the real templates.

#include <gmock/gmock.h>

#include <random>
#include <set>

#include "app/auto/ScreenPlayer.h"
#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "engine/base/Json.h"
#include "engine/device/AppEvents.h"
#include "engine/scene/Node.h"
#include "engine/scene/SceneLoader.h"
#include "engine/script/Script.h"
#include "engine/script/Things.h"
#include "game/core/GameManager.h"
#include "game/core/level/DataPersistHelper.h"
#include "game/core/level/LevelInfoUtils.h"
#include "game/core/variant/LevelDupParameter.h"
#include "game/view/controller/GamePlayerView.h"
#include "kit/scenes/SceneActions.h"
#include "support/WholeGame.h"
#include "tools/Project.h"
#include "tools/editor/board/LevelEditorView.h"
#include "tools/editor/board/TileView.h"
#include "tools/editor/command/CommandRunner.h"
#include "tools/editor/data/DataManager.h"
#include "tools/editor/data/LevelChecks.h"
#include "tools/editor/palette/ActionOption.h"
#include "tools/editor/shell/EditorScene.h"
#include "tools/editor/shell/LevelListFile.h"

using Engine::FrameLoop;
using Engine::SceneLoader;
using testing::HasSubstr;

namespace Tools {

namespace {

// The game is started once and shared by the tests, while the editor scene and the level list are
// made anew for each. DataManager, the package folder and AppEvents outlive a test, so a test that
// moves the folder or closes the app puts that back before it ends.
class EditorSceneTest : public testing::Test {
 protected:
  // The program starts once, as for a designer.
  static void SetUpTestSuite() {
    // Comes first because Folder() reads from _game, and List() needs the project folder that is
    // set from it.
    _game = std::make_unique<TestSupport::WholeGame>();
    Project::Folder = std::string(Folder() / "project");
    // The constructor copies the list into this folder, and copy_file makes no folders itself.
    std::filesystem::create_directories(List().parent_path());
    Engine::Screen::Instance().SetPixelSize(1600, 1000);
    const auto start =
        Engine::RoutineRunner::Shared().Start(App::GameStart::Run(App::VelmoraLaunchManagerType::Editor));
    // The start is a routine that goes on with the frames, so they have to be stepped here until
    // it ends.
    while (start.IsRunning()) {
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
      FrameLoop::Instance().Step(0.05);
    }
  }
  static void TearDownTestSuite() { _game.reset(); }
  static TestSupport::TestFolder& Folder() { return _game->Folder; }

  // Each test opens the editor anew.
  EditorSceneTest() {
    // Overwrites what an earlier test saved, and brings the list back after the test that removes
    // it.
    std::filesystem::copy_file(std::filesystem::path(TestSupport::SourceFolder()) / LevelListFile::FilePath, List(),
                               std::filesystem::copy_options::overwrite_existing);
    SceneLoader::Load(EditorScene::Name);
    FrameLoop::Instance().StepFor(0.1);
    // DataManager outlives the scene, so an action chosen by an earlier test could otherwise let
    // the first click of the next one draw.
    Data().UpdateCurrentActionModel(nullptr);
  }

  static std::filesystem::path List() { return Project::Folder / LevelListFile::FilePath; }
  static DataManager& Data() { return DataManager::Instance(); }
  // Counts the board on show, which after RandomButtonPressed is the variant and not the edited
  // board.
  static size_t TileCount() { return Data().CurrentPlayerData()->TileDatas.size(); }
  static Engine::Node& Root() { return *SceneLoader::Find(EditorScene::Name)->FindRoot("Editor"); }
  // An absent thing gives a text instead of a failure, so that a test can also ask whether an
  // alert is open.
  static std::string TextOf(const char* thing) {
    const Engine::Node* node = Engine::Things::Find(thing);
    return node ? Engine::Things::TextOf(*node) : "not there";
  }

  // An empty answer from Play means that the steps went well. ASSERT_EQ returns from this helper
  // and not from the test, so the lines after a failed script still run, among them those that
  // restore the package folder.
  static void Do(const std::string& steps) { ASSERT_EQ(Engine::Script(steps).Play(), ""); }
  // Turns the grid place into a point of the board, then into world coordinates, and taps there by
  // script, so that a click takes the same way as the other taps.
  static void Click(GameCore::GridPosition place) {
    const auto& view = *Root().GetInChildren<LevelEditorView>();
    const Engine::Vec2 point = view.TilesBackground().ToWorld(view.PointOf(place));
    Do("tap " + std::to_string(point.X) + " " + std::to_string(point.Y));
  }
  // Typing adds to what a field holds, as "x" after L0002 makes L0002x. The id field must
  // therefore be empty here, as it is in a freshly loaded editor.
  static void Load(const std::string& levelId) {
    Do("tap Level/LevelId\ntype " + levelId + "\ntap LoadLevel\ntap ConfirmAlert/Yes");
  }

 private:
  static inline std::unique_ptr<TestSupport::WholeGame> _game;
};

}  // namespace

TEST_F(EditorSceneTest, ABoardIsBuiltWithMouseAndKeys) {
  Click({8, 9});
  EXPECT_EQ(TileCount(), 0u);  // nothing was chosen yet
  Do("key Right");
  Click({8, 9});
  Do("key Q");
  for (int i = 0; i < 4; ++i) Click({8, 9});
  Click({0, 0});
  Click({16, 18});
  EXPECT_EQ(TileCount(), 6u);
  EXPECT_EQ(Root().GetAllInChildren<TileView>().size(), 6u);
  // 0.67 is 4 / 6: four tiles are piled up at {8, 9}, and two lie alone.
  EXPECT_THAT(TextOf("TileInfoText1"), HasSubstr("TileA总数: 6\nTileA占比: 1.00\n塔Tile占比: 0.67"));
  EXPECT_THAT(TextOf("Palette/Current"), HasSubstr("6 (0)"));

  Do("key D");
  Click({8, 9});
  // The tile added last was in column 16, so a 9 at the end of the list is the tile that D moved
  // from column 8.
  EXPECT_EQ(Data().CurrentPlayerData()->TileDatas.back()->X, 9);
  Do("key X");
  Click({9, 9});
  Click({0, 0});
  // 6 - 2 = 4 also proves that D moved a tile and added none, which would leave 5 here.
  EXPECT_EQ(Root().GetAllInChildren<TileView>().size(), 4u);
  Do("key Z\nkey Z");
  EXPECT_EQ(Root().GetAllInChildren<TileView>().size(), 6u);

  // Keys rest while somebody writes.
  Do("tap Level/TemplateId\ntype z\nkey Z\nkey Return");
  EXPECT_EQ(TileCount(), 6u);
  // The open question must hold back Z as a text field does; an undo would change the count.
  // Escape then declines and Return accepts.
  Do("tap ClearAll\nkey Z\nkey Escape");
  EXPECT_EQ(TileCount(), 6u);
  Do("tap ClearAll\nkey Return");
  EXPECT_EQ(TileCount(), 0u);
  EXPECT_TRUE(Root().GetAllInChildren<TileView>().empty());
}

TEST_F(EditorSceneTest, AWeightStaysWithItsTileWhenAnotherActionIsChosenMeanwhile) {
  auto& models = Data().ActionModelController();
  // Calls the option directly instead of tapping it, so that no tap outside the weight field ends
  // the writing first.
  const auto choose = [](const ActionModel& model) {
    for (auto* option : Root().GetAllInChildren<ActionOption>()) {
      if (option->ActionModel() == &model) return option->ClickedAction();  // as a second finger does
    }
    FAIL();
  };
  auto& tile = dynamic_cast<AddTileActionModel&>(*models.UserCustomActionModels().front());
  choose(tile);
  Do("wait 0.1\ntap Palette/Current/Weight\ntype 7\nwait 0.1");
  choose(*models.AllFixedActionModels().front());
  // The typed 7 went behind the 100 in the field. The entry must reach the tile it was begun for,
  // although another action is current by the time it is taken over.
  EXPECT_EQ(tile.Weight, 1007);
}

TEST_F(EditorSceneTest, ViewsFollowEveryCommand) {
  auto& view = *Root().GetInChildren<LevelEditorView>();
  // Describes each thing on the board by the sprites, places and alphas of its pictures. A
  // multiset ignores the order of the children, which may differ after a rebuild, but still counts
  // things that look alike.
  const auto looks = [&] {
    std::multiset<std::string> all;
    for (const Engine::Node* thing : view.TilesBackground().Children()) {
      std::string text;
      for (const auto* picture : thing->GetAllInChildren<Engine::SpriteView>()) {
        const Engine::Vec2 place = picture->Owner()->WorldPosition();
        text += (picture->GetSprite() ? picture->GetSprite()->Name : "") + Engine::Invariant::ToFixed(place.X, 2) +
                " " + Engine::Invariant::ToFixed(place.Y, 2) + " " + Engine::Invariant::ToFixed(picture->Alpha(), 1) +
                "\n";
      }
      all.insert(text);
    }
    return all;
  };
  CommandRunner commands(view);
  commands.SetBoard(Data().CurrentEditorData());
  // A fixed seed lets a failure be repeated.
  std::mt19937 random(5);
  const auto& controller = Data().ActionModelController();
  for (int i = 0; i < 400; ++i) {
    const auto& models = random() % 2 ? controller.AllFixedActionModels() : controller.AllCustomActionModels();
    // The places stay within columns 5 to 8 and rows 0 to 3, so that 400 clicks crowd together and
    // tiles come to cover each other.
    commands.Click(*models[random() % models.size()],
                   {static_cast<int>(random() % 4) + 5, static_cast<int>(random() % 4)});
    if (random() % 4 == 0) commands.Undo();
    if (random() % 8 == 0) commands.Redo();
  }
  const auto now = looks();
  // Two empty boards would be equal as well, so the comparison below needs a board with something
  // on it.
  EXPECT_GT(now.size(), 10u);
  // Builds the views from the data alone. A difference means that some command, undo or redo
  // changed the data without bringing its view along.
  view.ReconstructTileViews();
  EXPECT_EQ(now, looks());
}

TEST_F(EditorSceneTest, AVariantIsTheBoardThatTheGamePlays) {
  Load("L0005");
  const auto file = GameCore::DataPersistHelper::LoadTileLevelPlayData("t0005");
  ASSERT_EQ(TileCount(), file->TileDatas.size());
  // A seed out of range is answered with the allowed range, whose text begins with "[0,".
  Do("tap Level/RandomSeed\ntype 9999\nkey Return\nexpect ConfirmAlert \"[0,\"\ntap ConfirmAlert/Yes");
  const GameCore::LevelDupParameter variant(0, "", "6|77|100|4");
  Data().RandomButtonPressed(variant);
  Do("tap ConfirmAlert/Yes");
  // The game's own generator makes the same variant from the template file, and the tile ids must
  // agree one by one, order included.
  const auto played = GameCore::LevelDupGenerator().GetRandomLevelPlayData(*file, variant);
  for (size_t i = 0; i < played->TileDatas.size(); ++i) {
    EXPECT_EQ(Data().CurrentPlayerData()->TileDatas[i]->GetTileId(), played->TileDatas[i]->GetTileId()) << i;
  }
  Do("tap Recover\ntap ConfirmAlert/Yes");
  // Compares the pointers: after Recover the board on show is the edited one itself and not a
  // copy.
  EXPECT_EQ(Data().CurrentPlayerData(), Data().CurrentEditorData());
}

TEST_F(EditorSceneTest, ASavedTemplateCanBeLoadedAndPlayed) {
  Do("key Q");
  for (int i = 0; i < 3; ++i) Click({8, 9});
  // The package folder is global. It is kept here and set back at the end, or later tests would
  // look for the templates in the test folder.
  const auto package = Engine::Folders::Package();
  Engine::Folders::SetPackage(Folder() / "package");
  Do("tap ToTemplate\ntap Template/TemplateId\ntype drawn\ntap Template/Save\ntap ConfirmAlert/Yes");
  EXPECT_EQ(TextOf("Result"), "保存母版成功");
  GameCore::LevelInfo level;
  level.PartInfos = {GameCore::LevelInfoUtils::CreateLevelManually("drawn", 3, 1, 100, 1)};
  // Asks the game and not the editor whether a level made of the saved template can be entered.
  EXPECT_TRUE(App::SceneActions::CanGotoGameScene(level));

  // An empty board is refused, and the three tiles read back below show that the refused save left
  // the earlier file as it was.
  Data().CurrentEditorData()->ClearAll();
  Do("tap Template/Save\ntap ConfirmAlert/Yes");
  EXPECT_EQ(TextOf("Result"), "保存母版失败");
  Data().LoadLocal("drawn");
  EXPECT_EQ(TileCount(), 3u);
  Engine::Folders::SetPackage(package);
}

TEST_F(EditorSceneTest, EveryShippedBoardCouldBeSavedAgain) {
  const auto list = Engine::Json::Parse(Engine::Resources::Text("VelmoraLevelData/AllTemplates").value_or(""));
  // With an empty list the loop would check nothing and the test would still pass.
  EXPECT_GT(list["Templates"].Count(), 0u);
  for (const auto& id : list["Templates"].AsList()) {
    const LevelEditorData board(*GameCore::DataPersistHelper::LoadLevelSaveDataFromResources(id.AsText()));
    EXPECT_EQ(LevelChecks::FindFaults(board), "") << id.AsText();
  }
}

TEST_F(EditorSceneTest, NewTilesOfAVariantAreSeenBelowTheLayerLimit) {
  Load("L0005");
  Data().ResetShowMaxZ(2);
  Data().RandomButtonPressed({0, "", "6|77|100|4"});
  Do("tap ConfirmAlert/Yes\nkey Q");
  const auto seen = [] { return Root().GetAllInChildren<TileView>(false).size(); };
  for (const int limit : {2, 1}) {
    Data().ResetShowMaxZ(limit);
    // Counted after the limit is set, since the limit itself changes how many tiles are seen. The
    // second click lands on the place of the first, now with a limit of one layer, and its tile
    // must show too.
    const size_t before = seen();
    Click({0, 0});
    EXPECT_EQ(seen(), before + 1) << "of " << limit << " layers";
  }
}

TEST_F(EditorSceneTest, WhatCannotBeLoadedIsToldAndChangesNothing) {
  Load("L0001");
  // Kept as a pointer, so the last line proves that none of the failed loads put another board in
  // its place.
  const auto before = Data().CurrentEditorData();
  Do("tap Level/TemplateId\ntype x\ntap Level/Play\nexpect ConfirmAlert \"当前模版Id不存在\"\ntap ConfirmAlert/Yes");
  Do("tap ToTemplate");
  Data().LoadLocal("unknown");
  EXPECT_THAT(TextOf("ConfirmAlert"), HasSubstr("当前模版Id不存在"));
  Do("tap ConfirmAlert/Yes");
  Data().LoadServerLevelData("t0001");
  Do("tap ConfirmAlert/Yes\nexpect Result \"下载失败\"");
  const auto package = Engine::Folders::Package();
  Engine::Folders::SetPackage(Folder() / "package");
  Player::ConfigLevelRawMeta level;
  level.TemplateId = "bad";
  // Content that cannot be read is told with its error, while an empty file is told like a
  // template that does not exist. Loading and playing must give the same answer to both.
  for (const auto& [content, fault] : {std::pair("no level", "加载失败  e: "), {"", "当前模版Id不存在"}}) {
    Engine::Files::WriteSafely(Folder() / "package/resources/VelmoraLevelData/bad_m.bytes", content);
    const std::string answer = std::string("expect ConfirmAlert \"") + fault + "\"\ntap ConfirmAlert/Yes";
    Data().LoadLocal(level.TemplateId);
    Do("expect Result \"加载失败\"\n" + answer);
    Data().PlayButtonPressed(level, 0);
    Do(answer);
  }
  Engine::Folders::SetPackage(package);
  EXPECT_EQ(Data().CurrentEditorData(), before);
}

TEST_F(EditorSceneTest, ALevelIsSavedInTheLineOfItsId) {
  std::string table = Engine::Files::ReadText(List()).value();
  // A row with too few columns, which saving must carry along untouched.
  table.insert(table.find("L0002"), "torn,row\n");
  ASSERT_TRUE(Engine::Files::WriteSafely(List(), table));
  const auto linesOf = [] { return Engine::Invariant::Split(*Engine::Files::ReadText(List()), '\n'); };
  const auto old = linesOf();

  Load("L0002");
  Do("tap Level/Save\nexpect ConfirmAlert \"已存在\"\ntap ConfirmAlert/Yes");
  auto now = linesOf();
  EXPECT_THAT(now[5], testing::StartsWith("L0002,,t0002,0,3|"));
  // As many commas as in the heading means that each value still stands in its own column.
  EXPECT_EQ(std::ranges::count(now[5], ','), std::ranges::count(now[0], ','));
  // With the saved line put back, the rest of the table must equal the old one, torn row included.
  now[5] = old[5];
  EXPECT_EQ(now, old);

  Do("tap Level/LevelId\ntype x\ntap Level/Save\ntap ConfirmAlert/Yes");
  now = linesOf();
  EXPECT_EQ(now.size(), old.size() + 1);
  // The file ends with a line break, so the last piece of the split is empty and the new row is
  // the one before it.
  EXPECT_THAT(now[now.size() - 2], testing::StartsWith("L0002x,,t0002,0,3|"));

  // A comma in the id would shift the columns of the row, so such an id is refused before anything
  // is written.
  Do("tap Level/LevelId\ntype ,\ntap Level/Save\nexpect ConfirmAlert \"逗号\"\ntap ConfirmAlert/Yes");
  Do("tap Level/LevelId\nkey Backspace\nkey Return");
  Do("tap Level/TileCountA\nkey Backspace\ntap Level/Save\nexpect ConfirmAlert \"数量\"\ntap ConfirmAlert/Yes");
  Do("tap Level/TileCountA\ntype 3");
  // With no list to write into, the first alert is the question and the second tells of the
  // failure.
  std::filesystem::remove(List());
  Do("tap Level/Save\ntap ConfirmAlert/Yes\nexpect ConfirmAlert \"无法写入\"");
}

TEST_F(EditorSceneTest, ClosingAsksWhenSomethingIsNotSaved) {
  auto& app = Engine::AppEvents::Instance();
  const char* const question = "尚未保存";
  // Tries to close and tells whether the editor asked. It declines the question and restarts the
  // app, so it can be called again and again within a test.
  const auto asks = [&] {
    app.Close();
    const bool hasAsked = TextOf("ConfirmAlert").find(question) != std::string::npos;
    // Exactly one of the two must happen: the app closes at once, or it asks and stays open.
    EXPECT_NE(app.IsClosed(), hasAsked);
    if (hasAsked) Do("tap ConfirmAlert/No");
    app.Restart();
    return hasAsked;
  };
  EXPECT_FALSE(asks());
  Load("L0002");
  EXPECT_FALSE(asks());
  Do("tap Level/TileCountA\ntype 1\nkey Return");
  EXPECT_TRUE(asks());
  Do("tap Level/Save\ntap ConfirmAlert/Yes");
  EXPECT_FALSE(asks());
  Do("key Q");
  Click({0, 0});
  EXPECT_TRUE(asks());
  Do("key Z");
  // Undoing the one new tile leads back to the saved board, which then counts as saved although
  // commands have run.
  EXPECT_FALSE(asks());
  Do("key Q");
  Click({0, 0});
  // Not done through asks(), which would answer No; here Yes has to close the app for good.
  app.Close();
  Do("tap ConfirmAlert/Yes");
  EXPECT_TRUE(app.IsClosed());
  app.Restart();
}

TEST_F(EditorSceneTest, ATestPlayComesBackToTheBoard) {
  Load("L0001");
  const size_t count = TileCount();
  Do("key Q");
  for (int i = 0; i < 3; ++i) Click({8, 9});
  // The editor scene is gone during the play, so Root() must not be used before the board is back.
  Do("tap Level/Play\nexpect coreplayView\nexpect no Editor");
  App::ScreenPlayer player(1);
  player.AwaitBoard();
  while (!player.IsLevelOver()) ASSERT_TRUE(player.TapNext());
  // Gives the end of the level up to 20 seconds to pass, closing popups on the way, so that a play
  // that stays open fails below instead of running forever.
  for (int seconds = 0; seconds < 20 && App::ScreenPlayer::Level(); ++seconds) {
    FrameLoop::Instance().StepFor(1);
    player.AnswerPopup(false);
  }
  Do("expect Editor\nexpect no coreplayView");
  EXPECT_EQ(TileCount(), count + 3);
  // Not just the tiles but also the undo history has to survive the change of scenes: one step
  // back takes one of the three.
  Do("key Z");
  EXPECT_EQ(TileCount(), count + 2);
}

TEST_F(EditorSceneTest, ClosingADecidedTestPlayAsksForTheUnsavedBoard) {
  Load("L0001");
  Do("key Q");
  for (int i = 0; i < 3; ++i) Click({8, 9});
  const size_t count = TileCount();
  // Closes at a given moment after the decision. Declining must lead back to the editor with the
  // board unchanged, which also lets the next round tap Play again.
  const auto closeAfter = [&](double seconds) {
    FrameLoop::Instance().StepFor(seconds);
    Engine::AppEvents::Instance().Close();
    EXPECT_FALSE(Engine::AppEvents::Instance().IsClosed()) << seconds;
    Do("expect ConfirmAlert \"尚未保存\"\ntap ConfirmAlert/No\nwait 1\nexpect no coreplayView");
    EXPECT_EQ(TileCount(), count);
  };
  for (const double seconds : {0, 2, 6}) {  // the last match flies; the win is celebrated; its result is shown
    Do("tap Level/Play");
    App::ScreenPlayer player(1);
    player.AwaitBoard();
    while (!player.IsLevelOver()) ASSERT_TRUE(player.TapNext());
    closeAfter(seconds);
  }
  Do("tap Level/Play");
  App::ScreenPlayer(1).AwaitBoard();
  // The same for a lost level: giving up decides it without a single tap on the board.
  App::ScreenPlayer::Level()->ShowOutOfSpacePopupGiveUp();
  closeAfter(2);
}

TEST_F(EditorSceneTest, AnotherTryIsOfTheSameBoard) {
  Load("L0050");
  Do("tap Level/Play");
  App::ScreenPlayer player(1);
  player.AwaitBoard();
  Do("tap TopBar/Settings\ntap CoreplaySettingsPopup/Content/Quit\nwait 1");
  const char* const quit = "QuitLevelRetainPopup/Content/Card/Quit";  // once for each thing that is lost
  while (Engine::Things::Find(quit)) Do(std::string("tap ") + quit + "\nwait 1");
  Do("tap TryAgain\nwait 1");
  player.AwaitBoard();
  // The new try has to keep the template of the test play instead of falling back to another
  // level.
  EXPECT_EQ(GameCore::GameManager::Instance().GetLevelInfo().PartInfos.front().PartRawMeta.TemplateId, "t0050");
  // Leaves the game scene, with some frames for the change, before the next test loads the editor.
  App::SceneActions::BackToHomeScene();
  FrameLoop::Instance().StepFor(0.1);
}

}  // namespace Tools
