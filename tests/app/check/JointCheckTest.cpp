#include <gmock/gmock.h>

#include "app/check/JointCheck.h"
#include "engine/base/Log.h"
#include "support/TestFolder.h"

namespace {

TEST(JointCheckTest, ListsWhatOneSideAsksForAndTheOtherDoesNotHave) {
  const TestSupport::TestFolder folder;
  const auto write = [&](const std::string& file, const std::string& text) {
    const std::filesystem::path path = folder / file;
    std::filesystem::create_directories(path.parent_path());
    Engine::Files::WriteSafely(path, text);
  };
  const std::string head = "\n\n\n";  // the types and the remark say nothing here
  write("assets/tables/cms_language.csv", "TextId,en" + head + "100001,Go\n100002,On\n100002,Off\n");
  write("assets/tables/config_client_game.csv", "Key,Value" + head + "known,1\n");
  write("assets/tables/config_client_audio.csv", "Opportunity,Filename" + head + "win,win\n");
  write("assets/tables/config_server_asset.csv", "AssetId,Type" + head + "100,0\n900,2\n");
  write("assets/tables/config_server_iap.csv", "ProductId,GroupId,AssetList" + head + "a,a,900|100_5;999_1\nb,b,\n");
  write("assets/tables/config_server_shop.csv", "GroupId,Switch" + head + "a,T\n");
  write("assets/tables/config_client_iap_banner.csv", "Id,UiType" + head + "a,1\nb,3\n");
  write("assets/templates/IAP/Banner/Page1.json", "{}");
  write("assets/tables/config_client_shop_u0_0.csv", "GroupId,UiType,Title" + head + "a,99,100001\nc,99,100007\n");
  write("assets/tables/config_client_flow_chance.csv", "Id,Action" + head + "1,ShowPrize\n");
  write("assets/tables/config_story_action.csv", "id,scene" + head + "1,101\n2,102\n3,102\n4,103\n");
  write("assets/story/101/b1.svg", "");
  write("assets/story/101/b2.svg", "");
  write("assets/story/102/b1.svg", "");
  write("assets/resources/popups.json", R"({"GuidePopup": "Guide"})");
  write("assets/resources/DebuffConfig.json", R"([
    {"Icon": "no_such_picture"},
    {"LeaveEffect": {"Sound": "win", "Burst": "Sand"}},
    {"LeaveEffect": {"Sound": "crack", "Burst": "Mud"}}
  ])");
  write("assets/resources/TileConfigSo/Blocker.json", R"([
    {"TileId": 1, "MatchCondition": {"MatchType": "Aut", "ConditionTiles": [{"TileId": 1}, {"TileId": 2, "Count": 3}]},
      "MatchOutput": {"PrizeAssets": [{"AssetId": 100}, {"AssetId": 101}]}}
  ])");
  write("assets/templates/Home.json", R"({"children": {
    "Title": {"LocalizationText": 100009},
    "Icon": {"Icon": {"PopupName": "NoPopup", "PrizeStep": "ShowPrize", "CollectStep": "ShowTiles"}}
  }})");
  write("assets/clips/icon.json", R"({"any": {"PlayShow & !IsLocked": "show"}})");
  write("src/Game.cpp", R"(
    actions.Register("use_prop", UseProp);
    LanguageManager::Instance().GetTextWithId(100001, "Go");
    LanguageManager::Instance().GetTextWithId(100008, "Gone");
    Ferrule::DoAction("use_prop");
    if (!Ferrule::DoAction(
            "use_porp", 1)) return;
    ClientConfig::GameIntValue("known", 0);
    ClientConfig::GameBoolValue("unknown", false);
    Push<GameView::GuidePopup>();
    Push<QuitPopup>();
    PlayWithKey("win");
    PlayWithKey("lose");
    LevelPopups::Push("LeavePopup", param, {});
    animator->SetTrigger("PlayShow");
    animator->SetTrigger("PlaySow");)");
  Engine::Log::SetPrinting(false);  // the shop's components are not here
  const auto mistakes = App::JointCheck::Run(folder / "");
  Engine::Log::SetPrinting(true);
  EXPECT_THAT(
      mistakes,
      testing::UnorderedElementsAre(
          "cms_language: 100002 is given twice", "Game.cpp: there is no text 100008",
          "Game.cpp: there is no action use_porp", "Game.cpp: there is no setting of the client unknown",
          "Game.cpp: there is no template in popups.json for QuitPopup",
          "Game.cpp: there is no template in popups.json for LeavePopup", "Game.cpp: there is no clip with PlaySow",
          "Game.cpp: there is no sound lose", "config_client_audio: there is no file win",
          "config_server_iap: there is no asset 999", "config_client_iap_banner: there is no page for UiType 3",
          "config_client_shop_u0_0: there is no cell for UiType 99", "config_client_shop_u0_0: there is no text 100007",
          "config_client_shop_u0_0: there is no row in config_server_iap for c",
          "config_server_iap: there is no row in config_server_shop for b",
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

}  // namespace
