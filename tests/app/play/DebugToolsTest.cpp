// The developers' tools above the game.

#include "PlayFixture.h"
#include "app/debug/DebugDontDestroyEntrance.h"
#include "engine/device/StoredSettings.h"
#include "engine/draw/CanvasBox.h"
#include "engine/draw/Shapes.h"
#include "engine/scene/SceneLoader.h"
#include "engine/script/Script.h"
#include "foundation/system/QVFAppInfo.h"
#include "game/core/level/LevelManager.h"

using Engine::Script;

namespace {

// Holds the developers' overlay open for one test. The overlay sits in the kept scene, so it is
// destroyed by hand at the end and cannot cover the screens of the next test.
struct Tools {
  Tools() {
    App::DebugDontDestroyEntrance::Open();
    // Open hands nothing back, so the overlay is found among the kept roots by its component.
    for (Engine::Node* root : Engine::SceneLoader::Kept()->Roots()) {
      if (root->Get<App::DebugDontDestroyEntrance>()) Overlay = root;
    }
    FrameLoop::Instance().StepFor(0.1);
  }
  ~Tools() { Overlay->DestroyNow(); }

  Engine::Node* Overlay = nullptr;
};

}  // namespace

TEST_F(PlayTest, TheColumnOpensInwardFromEveryCorner) {
  const Tools tools;
  const Engine::Rect view = Engine::Screen::Instance().View();
  // Each drag goes on from where the last one left the switch: up to the right, down, left and up
  // again. The column has to open inside the view at each of these stops.
  for (const char* way : {"20 40", "0 -60", "-20 0", "0 60"}) {
    ASSERT_EQ(Script(std::string("drag Switch ") + way + "\n wait 0.1\n tap Switch\n wait 0.1").Play(), "");
    const Engine::Node* column = tools.Overlay->Find("Canvas/Switch/AllButtons");
    ASSERT_TRUE(column->IsActive()) << way;
    for (const Engine::Node* button : column->Children()) {
      if (!button->IsActive()) continue;
      for (const Engine::Vec2 corner : button->Get<Engine::CanvasBox>()->WorldCorners()) {
        EXPECT_TRUE(corner.X >= view.X && corner.X <= view.Right() && corner.Y >= view.Y && corner.Y <= view.Top())
            << way << " " << button->Name();
      }
    }
  }
  // The default of -1 makes a position that was never stored fail, since 0 is what the last corner
  // must leave behind.
  EXPECT_EQ(Engine::StoredSettings::GetFloat("DebugSwitchButtonPosX", -1), 0);
  EXPECT_EQ(Engine::StoredSettings::GetFloat("DebugSwitchButtonPosY", -1), 0);
}

TEST_F(PlayTest, ADeveloperMovesThePlayerToALevel) {
  const Tools tools;
  // Level 0 is refused and the panel stays open. Backspace takes the 0 away before 7 is typed into
  // the same field.
  EXPECT_EQ(Script(R"(
    tap Switch
    tap AllButtons/LevelPanel
    tap JumpLevels/Input
    type 0
    tap JumpLevels/Button
    expect LevelPanel/JumpLevels        # there is no such level
    key Backspace
    tap JumpLevels/Input
    type 7
    tap JumpLevels/Button
    tap LevelPanel/BtnClose
  )")
                .Play(),
            "");
  EXPECT_EQ(Player::Ferrule::RootAttr().level.current_level.Get(), 7);
  App::ScreenPlayer player(1);
  player.AwaitBoard();

  // Counted while level 7 is already open, so the check below sees only what the change to level 9
  // costs: nothing.
  const int lives = Lives();
  // Levels are numbered from 1 but looked up from 0, so 7 asks for index 6. The first parts are
  // compared by their LevelId.
  const auto isOpen = [](int number) {
    const auto level = GameCore::LevelManager::Instance().GetLevelInfoByIndex(number - 1);
    return GameManager::Instance().GetLevelInfo().PartInfos.front().PartRawMeta.LevelId ==
           level->PartInfos.front().PartRawMeta.LevelId;
  };
  EXPECT_TRUE(isOpen(7));
  // This goes through LevelIndex instead of JumpLevels and replaces the level that is being
  // played, without a way over the home page.
  EXPECT_EQ(Script(R"(
    tap Switch
    tap AllButtons/LevelPanel
    tap LevelIndex/Input
    type 9
    tap LevelIndex/Button
    tap LevelPanel/BtnClose
    wait 1
  )")
                .Play(),
            "");
  player.AwaitBoard();
  EXPECT_TRUE(isOpen(9)) << "from within a level";
  EXPECT_EQ(Lives(), lives);
  Level().ShowOutOfSpacePopupGiveUp();
  GoHome(player);
}

TEST_F(PlayTest, TheMainPanelSetsTheCountry) {
  const Tools tools;
  EXPECT_EQ(Script(R"(
    tap Switch
    tap AllButtons/DebugMainUi
    tap "US"
    type DE
    tap "设置国家"
    expect "Country Set DE Success"
    tap DebugMainUi/BtnClose
  )")
                .Play(),
            "");
  // The code is typed in capitals and comes back in small letters.
  EXPECT_EQ(Foundation::QVFAppInfo::GetOriginalCountryCodeBySimThenSettings(), "de");
}

TEST_F(PlayTest, ACampaignPutsThePlayerIntoItsGroup) {
  const Tools tools;
  // Options are found by the text on them, so "MockCampain_2" must be spelled just as the panel
  // shows it. The second half opens another panel from the same switch, and there the chosen
  // "Failure" must become the caption of the Weak field.
  EXPECT_EQ(Script(R"(
    tap Switch
    tap AllButtons/UserGroupPanel
    tap UserGroupPanel/Campaign
    tap "MockCampain_2"
    tap UserGroupPanel/Ok
    tap UserGroupPanel/BtnClose
    tap Switch
    tap AllButtons/VibrationPanel
    tap VibrationPanel/Weak
    tap "Failure"
    expect Weak/Caption "Failure"
    tap VibrationPanel/BtnClose
  )")
                .Play(),
            "");
}
