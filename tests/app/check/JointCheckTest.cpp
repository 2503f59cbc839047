/*
 * Checks the tool that holds the data files of a project and its C++ sources against each other. A
 * test writes a tiny project into a folder of its own, with right and wrong entries side by side,
 * runs the check and compares the whole list of mistakes in any order. A right entry that is
 * reported therefore fails a test just as a missed mistake does. The first test is about names
 * that lead nowhere, the second about entries that exist but are broken, doubled or without use.
 */
#include <gmock/gmock.h>

#include "app/check/JointCheck.h"
#include "engine/base/Log.h"
#include "game/core/board/LevelSaveData.h"
#include "game/core/catalogue/TileTypeValues.h"
#include "support/TestFolder.h"

namespace {

// A project without anything.
class JointCheckTest : public testing::Test {
 protected:
  JointCheckTest() {
    // Each project has these files and folders, so a test reports only its own mistakes. It can
    // write a file again to replace its content.
    Write("assets/resources/popups.json", "{}");
    Write("assets/resources/DebuffConfig.json", "[]");
    for (const char* folder : {"assets/resources/TileConfigSo", "assets/templates", "assets/clips", "src"}) {
      std::filesystem::create_directories(_folder / folder);
    }
  }

  void Write(const std::string& file, const std::string& text) {
    const std::filesystem::path path = _folder / file;
    // Makes the folders on the way, so a test can name any path.
    std::filesystem::create_directories(path.parent_path());
    Engine::Files::WriteSafely(path, text);
  }
  // The types and the remark say nothing here.
  void WriteTable(const std::string& name, const std::string& columns, const std::string& rows) {
    // The rows begin on the fourth line, below the columns and two empty lines. With fewer line
    // breaks the first rows would be taken for the types and the remark.
    Write("assets/tables/" + name + ".csv", columns + "\n\n\n" + rows);
  }
  std::vector<std::string> Check() {
    Engine::Log::SetPrinting(false);  // the shop's components are not here
    auto mistakes = App::JointCheck::Run(_folder / "");
    // The switch holds for the whole program, so it goes back on for the tests that follow.
    Engine::Log::SetPrinting(true);
    return mistakes;
  }

 private:
  TestSupport::TestFolder _folder;
};

TEST_F(JointCheckTest, ListsWhatOneSideAsksForAndTheOtherDoesNotHave) {
  // The column tr has no member to be read into, and 100002 stands in two rows. 100001 is the
  // right text that other files refer to.
  WriteTable("cms_language", "TextId,en,tr", "100001,Go,\n100002,On,\n100002,Off,\n");
  // "fast" and "on" become mistakes only through the source below, which reads speed as a float
  // and hints as a bool. The other two fit the calls that read them.
  WriteTable("config_client_game", "Key,Value", "known,1\nspeed,fast\nhints,on\nlist,1|2\n");
  // The key win is known, so the source may play it, but its file is not there. The key lose has
  // no row at all.
  WriteTable("config_client_audio", "Opportunity,Filename", "win,win\n");
  WriteTable("config_server_asset", "AssetId,Type", "100,0\n900,2\n");
  // Bars and semicolons part the assets, and a number after the underscore is the amount: 100_5 is
  // five of 100. Only 999 has no row in the table of assets.
  WriteTable("config_server_iap", "ProductId,GroupId,AssetList", "a,a,900|100_5;999_1\nb,b,\n");
  // Group a is the only one here, so the product of group b cannot be found in the shop.
  WriteTable("config_server_shop", "GroupId,StartTime", "a,0\n");
  WriteTable("config_client_iap_banner", "Id,UiType", "a,1\nb,3\n");
  Write("assets/templates/IAP/Banner/Page1.json", "{}");
  // Group a has a product and its title a text; the cell 99, the text 100007 and the group c are
  // missing.
  WriteTable("config_client_shop_u0_0", "GroupId,UiType,Title", "a,99,100001\nc,99,100007\n");
  WriteTable("config_client_flow_chance", "Id,Action", "1,ShowPrize\n");
  // Rows and drawings of a scene are counted against each other. Scene 101 has one row and two
  // drawings, so b2.svg is left without a row; scene 102 has two rows and one drawing, so its
  // b2.svg is missing.
  WriteTable("config_story_action", "id,scene", "1,101\n2,102\n3,102\n4,103\n");
  // The carriage returns must be cut off, or neither the column home_bg nor a picture would be
  // found by name. The picture of 103 is not reported: that scene has no drawings in this project.
  WriteTable("config_story_scene", "id,home_bg\r", "101,no_such_village\r\n103,from_a_server\r\n");
  Write("assets/story/101/b1.svg", "");
  Write("assets/story/101/b2.svg", "");
  Write("assets/story/102/b1.svg", "");
  // GuidePopup has its entry, but the template that it names does not exist. QuitPopup and
  // LeavePopup fail one step earlier, for want of an entry.
  Write("assets/resources/popups.json", R"({"GuidePopup": "Guide"})");
  // The sound win and the burst Sand are known and pass, which shows that only the unknown ones
  // are listed.
  Write("assets/resources/DebuffConfig.json", R"([
    {"Icon": "no_such_picture"},
    {"LeaveEffect": {"Sound": "win", "Burst": "Sand"}},
    {"LeaveEffect": {"Sound": "crack", "Burst": "Mud"}}
  ])");
  // The 1 in the expected messages is the TileId of the outer entry: the Count stands beside tile
  // 2, yet it is reported for 1.
  Write("assets/resources/TileConfigSo/Blocker.json", R"([
    {"TileId": 1, "MatchCondition": {"MatchType": "Aut", "ConditionTiles": [{"TileId": 1}, {"TileId": 2, "Count": 3}]},
      "MatchOutput": {"PrizeAssets": [{"AssetId": 100}, {"AssetId": 101}]}}
  ])");
  // ShowPrize has its row in the table of chances and passes, ShowTiles has none.
  Write("assets/templates/Home.json", R"({"children": {
    "Title": {"TextView": "Home", "LocalizationText": 100009},
    "Icon": {"Icon": {"PopupName": "NoPopup", "PrizeStep": "ShowPrize", "CollectStep": "ShowTiles"}}
  }})");
  // The check has to find a trigger inside a longer condition: PlayShow is part of this one, so
  // only PlaySow is reported.
  Write("assets/clips/icon.json", R"({"any": {"PlayShow & !IsLocked": "show"}})");
  // Plain text that is searched for calls and not compiled. One call breaks the line after its
  // bracket, so names must be found across lines; use_prop passes because the first line registers
  // it.
  Write("src/Game.cpp", R"(
    actions.Register("use_prop", UseProp);
    LanguageManager::Instance().GetTextWithId(100001, "Go");
    LanguageManager::Instance().GetTextWithId(100008, "Gone");
    Ferrule::DoAction("use_prop");
    if (!Ferrule::DoAction(
            "use_porp", 1)) return;
    ClientConfig::GameIntValue("known", 0);
    ClientConfig::GameBoolValue("unknown", false);
    ClientConfig::GameFloatValue("speed", 1);
    ClientConfig::GameIntArrayValue("list");
    ConfigProvider().ClientGameConfigBoolValue("hints", true);
    Push<GameView::GuidePopup>();
    Push<QuitPopup>();
    PlayWithKey("win");
    PlayWithKey("lose");
    LevelPopups::Push("LeavePopup", param, {});
    animator->SetTrigger("PlayShow");
    animator->SetTrigger("PlaySow");)");
  EXPECT_THAT(
      Check(),
      testing::UnorderedElementsAre(
          "cms_language: there is no member of CmsLanguageRawMeta for tr", "cms_language: 100002 is given twice",
          "Game.cpp: there is no text 100008", "Game.cpp: there is no action use_porp",
          "Game.cpp: there is no setting of the client unknown", "config_client_game: speed cannot be read: fast",
          "config_client_game: hints cannot be read: on", "Game.cpp: there is no template in popups.json for QuitPopup",
          "Game.cpp: there is no template in popups.json for LeavePopup", "GuidePopup: there is no template Guide",
          "Game.cpp: there is no clip with PlaySow", "Game.cpp: there is no sound lose",
          "config_client_audio: there is no file win", "config_server_iap: there is no asset 999",
          "config_client_iap_banner: there is no page for UiType 3",
          "config_client_shop_u0_0: there is no cell for UiType 99", "config_client_shop_u0_0: there is no text 100007",
          "config_client_shop_u0_0: there is no row in config_server_iap for c",
          "config_server_iap: there is no row in config_server_shop for b",
          "config_story_scene: there is no picture no_such_village",
          "config_story_action: there is no row for 101/b2.svg", "config_story_action: there is no drawing 102/b2.svg",
          "Home.json: there is no text 100009", "Home.json: there is no template in popups.json for NoPopup",
          "Home.json: there is no row in config_client_flow_chance for ShowTiles", "Blocker.json: there is no tile 2",
          "Blocker.json: MatchCondition.MatchType of 1 cannot be read",
          "Blocker.json: MatchCondition.ConditionTiles.Count of 1 cannot be read",
          "Blocker.json: there is no asset 101",
          "assets/resources/DebuffConfig.json: there is no picture no_such_picture",
          "assets/resources/DebuffConfig.json: there is no sound crack",
          "assets/resources/DebuffConfig.json: there is no burst Mud"));
}

TEST_F(JointCheckTest, ListsWhatTheGameWouldPassOver) {
  // Writes a level whose tiles are all of one random kind and cuts lostBytes off the end of its
  // encoded form.
  const auto writeBoard = [&](const std::string& name, int tiles, int lostBytes) {
    GameCore::LevelSaveData board;
    board.LevelData.resize(tiles, {.TileId = GameCore::TileTypeValues::RandomIdA});
    const std::string bytes = board.Encode();
    Write("assets/resources/VelmoraLevelData/" + name + "_m.bytes", bytes.substr(0, bytes.size() - lostBytes));
  };
  // Six tiles pass. The same level without its last byte is reported as torn, and five tiles as a
  // board that cannot be cleared.
  writeBoard("whole", 6, 0);
  writeBoard("torn", 6, 1);
  writeBoard("odd", 5, 0);
  // The file names come from TemplateId with _m.bytes behind it; L4 names one that was not
  // written.
  WriteTable("config_level", "LevelId,TemplateId", "L1,whole\nL2,torn\nL3,odd\nL4,gone\n");
  WriteTable("cms_language", "TextId,en", "100001,Go\n100002,On\n100003,Off\n");
  WriteTable("config_server_asset", "AssetId,Type", "100,0\n503,0\n601,0\n900,2\n");
  // The asset 503 has a use because the order of the props names it; 601 has none. The prop 502
  // has no row among the assets and is not reported here.
  WriteTable("config_client_game", "Key,Value", "prop_coreplay_order,502|503\nwin_on_first_try_reward,503_1|601_1\n");
  // The same asset 601 is reported for the products and for the reward above, but not for this
  // table.
  WriteTable("config_server_coin", "CoinProductId,AssetList", "a,601_3\n");
  // The second 100 lacks its underscore and amount, and the product a comes twice. The 900 before
  // the bar needs no amount.
  WriteTable("config_server_iap", "ProductId,AssetList", "a,900|100_5\nb,100_5;100\na,\nc,503_1;601_1\n");
  // A day may be 0 or eight digits in a row; with dashes it cannot be read.
  WriteTable("config_server_shop", "GroupId,StartTime", "a,0\nb,20260101\nc,2026-01-01\n");
  WriteTable("config_client_activity_entrance", "ActivityType", "2\n5\n");
  WriteTable("config_server_activity", "ActivityType", "2\n5\n");
  // A TaskIndex has to be unique only within its ActivityType: 1 may stand under 2 and under 5,
  // but not twice under 5.
  WriteTable("config_server_activity_pve_reward", "Id,ActivityType,TaskIndex", "1,2,1\n2,5,1\n3,5,1\n");
  // A comma is missing between the two members, so the file cannot be parsed. The rest of that
  // message is left open in the expected list, as it holds the words of the parser.
  Write("assets/templates/Popup/Broken.json", R"({"children": {} "active": false})");
  // The words may be given as plain text or in the field Text. The third node has only an Order
  // and so nothing of its own to show.
  Write("assets/templates/Popup/Texts.json", R"({"children": {
    "Go": {"TextView": "Go", "LocalizationText": 100001},
    "On": {"TextView": {"Text": "On", "Order": 1}, "LocalizationText": 100002},
    "Off": {"TextView": {"Order": 1}, "LocalizationText": 100003}
  }})");
  EXPECT_THAT(Check(),
              testing::UnorderedElementsAre(
                  testing::StartsWith("Popup/Broken.json: "), "Texts.json: the text 100003 has no words of its own",
                  "config_server_iap: a is given twice", "config_server_iap: there is no number in the reward 100",
                  "config_server_iap: there is no use for the asset 601",
                  "config_client_game: there is no use for the asset 601",
                  "config_server_activity_pve_reward: TaskIndex 1 of 5 is given twice",
                  "config_server_shop: c has no day that can be read, but \"2026-01-01\"",
                  "config_level: there is no file gone_m.bytes", "torn_m.bytes: a part of the level is missing",
                  "odd_m.bytes: nobody can clear 母版随机 -10"));
}

}  // namespace
