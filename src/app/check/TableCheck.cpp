/*
 * Checks the tables against one another and against what they point to: texts, sounds, level
 * files, shop templates and story drawings. Run builds one TableCheck, which reads tables and
 * files and adds each mistake to the findings that the caller passed in. The checks hand no
 * results to one another, so their order decides only the order of the list. A mistake does not
 * end a check, so one run can show many.
 */
#include "app/check/TableCheck.h"

#include <algorithm>
#include <map>
#include <ranges>

#include "engine/asset/Catalogue.h"
#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "engine/draw/Sprite.h"
#include "engine/scene/Node.h"
#include "framework/list/IAPScrollView.h"
#include "game/core/board/LevelSaveData.h"
#include "game/core/board/TileBalance.h"
#include "game/core/catalogue/TileModel.h"
#include "game/core/catalogue/TileTypeValues.h"
#include "game/core/level/DataPersistHelper.h"
#include "player/AssetEnum.h"
#include "player/product/TimeSwitch.h"
#include "remote/config/CmsLanguageRawMeta.h"

using namespace Engine;
namespace fs = std::filesystem;

namespace App {

namespace {

// A file that ends too early may still read well: then nothing is left to match, or tiles have lost what lies on them.
bool IsWhole(const GameCore::LevelSaveData& level) {
  // Looks for two signs of a cut file: no normal tile at all, which is also the case for an empty
  // level, and a tile whose debuff lies beyond the list. With 3 debuffs, index 2 passes and 3 does
  // not. std::ssize keeps the comparison signed, so that a negative index passes too instead of
  // turning into a huge number.
  const auto& tiles = level.LevelData;
  return std::ranges::any_of(tiles, GameCore::TileTypeValues::IsNormalType, &GameCore::LevelSaveData::Tile::TileId) &&
         std::ranges::all_of(tiles,
                             [&](const auto& tile) { return tile.DebuffDataIndex < std::ssize(level.DebuffDatas); });
}

// Empty when the level can be played and won.
std::string FaultOf(const std::string& levelFile) {
  const char* const torn = "a part of the level is missing";
  std::vector<std::string> stuck;
  // std::out_of_range is a logic_error and not a runtime_error, so it reaches its own handler and
  // its message is passed on, while a runtime_error counts as a torn file. Exceptions of other
  // kinds go on to the caller.
  try {
    const auto level = GameCore::LevelSaveData::Decode(levelFile);
    // Comes before the balance, because a level that has lost tiles may also look as if it could
    // not be cleared, and the torn file is the real reason.
    if (!IsWhole(level)) return torn;
    for (const GameCore::TileModel* kind : GameCore::TileBalance(level).FindStuck()) {
      stuck.push_back(kind->Des + " " + std::to_string(kind->TileId));
    }
  } catch (const std::runtime_error&) {
    return torn;
  } catch (const std::out_of_range& unknownTile) {
    return unknownTile.what();
  }
  return stuck.empty() ? "" : "nobody can clear " + Invariant::Join(stuck, ", ");
}

}  // namespace

void TableCheck::Run(const fs::path& project, Findings& findings) {
  TableCheck check(project, findings);
  check.CheckKeys();
  check.CheckLanguages();
  check.CheckTexts();
  check.CheckFiles();
  check.CheckLinks();
  check.CheckLists();
  check.CheckOffers();
  check.CheckDates();
  check.CheckRewards();
  check.CheckLevels();
  check.CheckScenes();
}

// The folder of the tables is made from _assets, so the class has to declare _assets before
// _tables; members are set in that order.
TableCheck::TableCheck(const fs::path& project, Findings& findings)
    : _assets(project / "assets"), _tables(_assets / "tables"), _findings(findings) {}

void TableCheck::CheckKeys() {
  for (const std::string table : {"cms_language", "config_client_audio", "config_client_game", "config_server_asset",
                                  "config_server_game", "config_server_iap"}) {
    std::set<std::string> keys;
    for (const std::string& key : _tables.Cells(table)) {
      // insert tells whether the key was new. A key that stands in three rows is reported twice,
      // once for each repeat.
      if (!keys.insert(key).second) _findings.Add(table + ": " + key + " is given twice");
    }
  }
  // The second prize for a stage would be shown and never paid.
  const std::string stages = "config_server_activity_pve_reward";
  // Type and index count together: two activities may both have a TaskIndex 3, but one activity
  // may not have it twice.
  std::set<std::vector<std::string>> known;
  for (const auto& stage : _tables.Rows(stages, {"ActivityType", "TaskIndex"})) {
    if (known.insert(stage).second) continue;
    _findings.Add(stages + ": TaskIndex " + stage[1] + " of " + stage[0] + " is given twice");
  }
}

void TableCheck::CheckLanguages() {
  const std::vector<std::string> columns = _tables.Columns("cms_language");
  for (const std::string& language : columns | std::views::drop(1)) {
    // Apart from the first column, each heading must be the name of a member of the class, which
    // is looked up by reflection. A language without one could not be taken over from its row.
    const bool isRead = TypeOf<Remote::CmsLanguageRawMeta>().FindMember(language);
    _findings.Expect(isRead, "cms_language", "member of CmsLanguageRawMeta for", language);
  }
}

void TableCheck::CheckTexts() {
  const std::set<std::string> texts = _tables.DistinctCells("cms_language");
  // Only the first entry is spelled out as a pair. It gives the list its type, and the other
  // entries convert to it, so it must stay if the list is reordered.
  for (const auto& [table, column] : {std::pair("config_client_asset_show", "ShowNameId"),
                                      {"config_client_asset_show", "ShowSummaryId"},
                                      {"config_client_level_tips", "TextId"},
                                      {"config_client_push", "PushTitle"},
                                      {"config_client_push", "PushDescription"},
                                      {"config_client_shop_u0_0", "Title"},
                                      {"config_client_shop_u1_0", "Title"},
                                      {"config_client_shop_u2_0", "Title"},
                                      {"config_client_iap_banner", "TitleId"},
                                      {"config_client_iap_banner", "ButtonId"},
                                      {"config_client_iap_banner", "DescriptionId"},
                                      {"config_server_iap", "TagID"},
                                      {"config_story_scene", "title"},
                                      {"config_story_scene", "scene_complete_des"},
                                      {"config_story_action", "text_id"}}) {
    for (const std::string& text : _tables.Cells(table, column)) {
      // A cell with 0 needs no row among the texts. Cells keeps repeats, so a missing text that
      // two rows use is reported twice.
      _findings.Expect(text == "0" || texts.contains(text), table, "text", text);
    }
  }
}

void TableCheck::CheckFiles() {
  for (const std::string& file : _tables.Cells("config_client_audio", "Filename")) {
    // The table gives the name without its ending: click stands for assets/sounds/click.mp3.
    _findings.Expect(fs::exists(_assets / "sounds" / (file + ".mp3")), "config_client_audio", "file", file);
  }
}

// What a table shows or pays, another one must have.
void TableCheck::CheckLinks() {
  struct Link {
    const char *Table, *Column, *Other, *OtherColumn;
  };
  // Each link is checked in one direction only: a value in the first table must occur in the
  // second, while extra rows in the second are no mistake. Links can form a chain, as from the
  // shop lists to config_server_iap and from there to config_server_shop.
  constexpr Link links[] = {
      {"config_client_shop_u0_0", "GroupId", "config_server_iap", "GroupId"},
      {"config_client_shop_u1_0", "GroupId", "config_server_iap", "GroupId"},
      {"config_client_shop_u2_0", "GroupId", "config_server_iap", "GroupId"},
      {"config_client_iap_banner", "GroupId", "config_server_iap", "GroupId"},
      {"config_server_iap", "GroupId", "config_server_shop", "GroupId"},
      {"config_server_activity", "ActivityType", "config_client_activity_entrance", "ActivityType"},
      {"config_server_activity_loop", "ActivityType", "config_server_activity", "ActivityType"},
      {"config_server_activity_pve_reward", "ActivityType", "config_server_activity", "ActivityType"},
      {"config_server_activity_pvp_reward", "ActivityType", "config_server_activity", "ActivityType"}};
  for (const auto& [table, column, other, otherColumn] : links) {
    const std::set<std::string> known = _tables.DistinctCells(other, otherColumn);
    for (const std::string& cell : _tables.DistinctCells(table, column)) {
      _findings.Expect(known.contains(cell), table, std::string("row in ") + other + " for", cell);
    }
  }
}

// Without its board a level cannot be opened, and nobody gets past it. A product of a live event that is not sold can
// only fail.
void TableCheck::CheckLists() {
  const auto check = [&](const std::string& table, const std::string& list, const char* what, const auto& known) {
    for (const std::string& name : Invariant::Split(list, '|')) {
      // A list may be empty or have empty parts, and these are passed over here. Whether a cell
      // may be empty at all is for the caller to decide.
      _findings.Expect(name.empty() || known.contains(name), table, what, name);
    }
  };
  const std::string levels = "config_level_list";
  const std::set<std::string> boards = _tables.DistinctCells("config_level");
  for (const auto& level :
       _tables.Rows(levels, {"LevelIndex", "DDAType", "LevelId", "DDALevelId1", "DDALevelId2", "DDALevelId3"})) {
    const bool isAdapted = level[1] == "1";  // one of the last three is played
    for (size_t i = 2; i < level.size(); ++i) {
      check(levels, level[i], "row in config_level for", boards);
      // Index 2 is LevelId and 3 to 5 are the adapted boards. With DDAType 1 the three adapted
      // ones must be filled and LevelId may be empty; with another type it is the other way round.
      // A cell that is filled has to name a known board in both cases, even if it is not played.
      if (level[i].empty() && isAdapted == (i > 2)) _findings.Add(levels + ": a board of " + level[0] + " is missing");
    }
  }
  const std::set<std::string> products = _tables.DistinctCells("config_server_iap");
  for (const auto& setting : _tables.Rows("config_server_game", {"Key", "Value"})) {
    // Settings are picked by the end of their key, so a new one with that ending is checked
    // without a change here. Its value may list several products, parted by a bar.
    if (setting[0].ends_with("product_id")) check(setting[0], setting[1], "row in config_server_iap for", products);
  }
  // The chest of an area that ends too early is never won.
  int next = 1;
  // Areas must follow one another without gap or overlap, in the order of the rows. After 1 to 20
  // and 21 to 45 the next must begin at 46; one that begins at 47 is reported.
  for (const auto& area : _tables.Rows("config_server_area", {"AreaId", "StartLevel", "EndLevel"})) {
    const bool follows = Invariant::ToInt(area[1]) == next;
    if (!follows) _findings.Add("config_server_area: " + area[0] + " does not begin at level " + std::to_string(next));
    // Goes on from the end that this area really has, so one gap is reported once and not again
    // for all areas after it. An end that is not a number counts as 0, and the next area is then
    // expected to begin at 1.
    next = Invariant::ToInt(area[2]).value_or(0) + 1;
  }
}

// Everything that is sold has a look: a cell in the shop's list, a page of the strips.
void TableCheck::CheckOffers() {
  std::set<std::string> cells;
  Node* shop = Catalogue::Template("IAP/IapShop");
  // The cell types come from the sample cells in the shop's template, as text, to be compared with
  // the table. If the template or its list is missing, the set stays empty and each UiType below
  // is reported.
  if (const auto* list = shop ? shop->GetInChildren<Framework::IAPScrollView>(true) : nullptr) {
    for (const auto& cell : list->SampleCells) cells.insert(std::to_string(cell->GetCallType()));
  }
  for (const char* table : {"config_client_shop_u0_0", "config_client_shop_u1_0", "config_client_shop_u2_0"}) {
    for (const std::string& type : _tables.DistinctCells(table, "UiType")) {
      _findings.Expect(cells.contains(type), table, "cell for UiType", type);
    }
  }
  const std::string banners = "config_client_iap_banner";
  for (const std::string& type : _tables.DistinctCells(banners, "UiType")) {
    // The type is part of the file name: UiType 3 needs Page3.json. Only the presence of the file
    // is tested, not what it holds.
    const auto page = _assets / ("templates/IAP/Banner/Page" + type + ".json");
    _findings.Expect(fs::exists(page), banners, "page for UiType", type);
  }
}

// A group whose day cannot be read would never be sold.
void TableCheck::CheckDates() {
  const std::string groups = "config_server_shop";
  const auto never = Player::TimeSwitch::GetDateTime("");
  for (const auto& group : _tables.Rows(groups, {"GroupId", "StartTime"})) {
    // A day that was not read is known only by its result, which equals never. The message puts
    // the cell in quotes, so that stray spaces can be seen.
    if (Player::TimeSwitch::GetDateTime(group[1]) != never) continue;
    _findings.Add(groups + ": " + group[0] + " has no day that can be read, but \"" + group[1] + "\"");
  }
}

// What players can use of what they win or buy. Other assets are props without a button, or only counted in reports.
std::set<std::string> TableCheck::UsableAssets() const {
  using enum Player::AssetEnum;
  std::set<std::string> usable;
  // The numbers of the assets are kept as text, because the rewards in the tables are compared as
  // text too.
  for (const auto asset : {coin, unlimited_life, treasure_box, story_box, extra_space, unlimited_extra_space, magic_hat,
                           unlimited_magic_hat, super_magneto, unlimited_super_magneto}) {
    usable.insert(std::to_string(static_cast<int>(asset)));
  }
  for (const auto& setting : _tables.Rows("config_client_game", {"Key", "Value"})) {
    if (setting[0] != "prop_coreplay_order") continue;
    // Props with a button come from the setting itself, so a prop added there counts as usable at
    // once. Only the Value column is read, not the columns for groups of players.
    for (const std::string& prop : Invariant::Split(setting[1], '|')) usable.insert(prop);
  }
  return usable;
}

void TableCheck::CheckRewards() {
  const std::set<std::string> assets = _tables.DistinctCells("config_server_asset");
  const std::set<std::string> usable = UsableAssets();
  const auto check = [&](const std::string& table, const std::string& reward) {
    // A reward lists items as asset and number, parted by semicolons, and may begin with a box and
    // a bar. From 7|1_100;5_2 come the items 7, 1_100 and 5_2, and the second splits into asset 1
    // and number 100.
    for (const std::string& item : Invariant::Split(Invariant::Replace(reward, "|", ";"), ';')) {
      const std::vector<std::string> parts = Invariant::Split(item, '_');
      _findings.Expect(assets.contains(parts[0]), table, "asset", parts[0]);
      // Every prop has a price in coins, also one without a button.
      const bool isPrize = assets.contains(parts[0]) && table != "config_server_coin";
      // An unknown asset was reported just above. isPrize is false for it, so it is not reported
      // again as one without a use.
      _findings.Expect(!isPrize || usable.contains(parts[0]), table, "use for the asset", parts[0]);
      const bool hasNumber = parts.size() > 1 && Invariant::ToInt(parts[1]);
      // Only the item right before the first bar may go without a number. In 7|1_100 that is the
      // 7, because the reward begins with 7 and a bar.
      const bool isBox = reward.starts_with(item + "|");
      // The test asks whether the second part can be read as a number, not how large it is, so 1_0
      // passes as well.
      _findings.Expect(hasNumber || isBox, table, "number in the reward", item);
    }
  };
  for (const auto& [table, column] : {std::pair("config_server_activity_pve_reward", "AssetListFree"),
                                      {"config_server_activity_pve_reward", "AssetListIAP"},
                                      {"config_server_activity_pvp_reward", "AssetList"},
                                      {"config_server_area", "AssetList"},
                                      {"config_server_coin", "AssetList"},
                                      {"config_server_iap", "AssetList"},
                                      {"config_server_reward_award", "AssetList"},
                                      {"config_server_survey", "SurveyAssetList"},
                                      {"config_story_scene", "complete_reward"}}) {
    for (const std::string& reward : _tables.Cells(table, column)) check(table, reward);
  }
  const std::string settings = "config_client_game";
  // This reward is a setting and not a column of its own, so its row is picked by key and the
  // value of each group of players is checked too.
  for (const auto& setting : _tables.Rows(settings, {"Key", "Value", "U0_0", "U1_0", "U2_0", "U0_2"})) {
    if (setting[0] != "win_on_first_try_reward") continue;
    for (const std::string& reward : setting | std::views::drop(1)) {
      // A group without a value of its own has an empty cell, which would otherwise be reported as
      // an unknown asset.
      if (!reward.empty()) check(settings, reward);
    }
  }
}

void TableCheck::CheckLevels() {
  const std::string levels = "config_level";
  // Several rows may share a board. Taking each one once saves decoding its file again and keeps a
  // mistake from being listed twice.
  for (const std::string& board : _tables.DistinctCells(levels, "TemplateId")) {
    const std::string file = GameCore::DataPersistHelper::GetFileName(board);
    const auto bytes =
        Files::ReadText(_assets / "resources" / GameCore::DataPersistHelper::GetLevelDataFolderName() / file);
    _findings.Expect(bytes.has_value(), levels, "file", file);
    // A missing file has been reported already and is not decoded, so it does not count as torn as
    // well.
    const std::string fault = bytes ? FaultOf(*bytes) : "";
    if (!fault.empty()) _findings.Add(file + ": " + fault);
  }
}

// The page of a scene opens only when each item that is drawn has its row. Scenes without drawings come from servers.
void TableCheck::CheckScenes() {
  const std::string table = "config_story_action";
  std::map<std::string, int> items;
  // The number of rows for a scene is the number of drawings it should have, since they are
  // numbered without a gap from b1.svg on.
  for (const std::string& scene : _tables.Cells(table, "scene")) ++items[scene];
  for (const auto& [scene, count] : items) {
    const fs::path drawings = _assets / "story" / scene;
    const auto item = [](int number) { return "b" + std::to_string(number) + ".svg"; };
    if (!fs::exists(drawings)) continue;
    // Both sides of the end are tested. With 8 rows b8.svg must exist, or a row has no drawing,
    // and b9.svg must not, or a drawing has no row. Drawings before the last one are not looked
    // at.
    _findings.Expect(fs::exists(drawings / item(count)), table, "drawing", scene + "/" + item(count));
    _findings.Expect(!fs::exists(drawings / item(count + 1)), table, "row for", scene + "/" + item(count + 1));
  }
  const std::string scenes = "config_story_scene";
  for (const auto& scene : _tables.Rows(scenes, {"id", "home_bg", "game_bg"})) {
    // Scenes without a folder of drawings are left out here as above, so their backgrounds are not
    // asked for.
    if (!fs::exists(_assets / "story" / scene[0])) continue;
    for (const std::string& picture : scene | std::views::drop(1)) {
      // An empty cell asks for no background. Other names are looked up as sprites below
      // Background, not as files in the folder of the scene.
      _findings.Expect(picture.empty() || Sprite::Find("Background/" + picture), scenes, "picture", picture);
    }
  }
}

}  // namespace App
