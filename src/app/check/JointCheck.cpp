#include "app/check/JointCheck.h"

#include <algorithm>
#include <cctype>
#include <map>
#include <utility>

#include "app/check/ModelCheck.h"
#include "app/check/SourceWords.h"
#include "engine/asset/Catalogue.h"
#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "engine/base/Json.h"
#include "engine/draw/Atlas.h"
#include "engine/scene/Node.h"
#include "engine/template/ComponentTypes.h"
#include "framework/list/IAPScrollView.h"
#include "framework/popup/IPopup.h"
#include "game/core/catalogue/DebuffModel.h"
#include "game/view/tiles/TileViewParticle.h"

using namespace Engine;
namespace fs = std::filesystem;

namespace App {

namespace {

constexpr size_t HeadLines = 3;  // of a table: names, types, a remark

template <class Use>
void ForEachJson(const fs::path& folder, Use use) {
  for (const auto& entry : fs::recursive_directory_iterator(folder)) {
    if (entry.path().extension() != ".json") continue;
    use(Json::Parse(Files::ReadText(entry.path()).value_or("")), entry.path().filename().string());
  }
}

std::set<std::string> WordsOfClips(const fs::path& folder) {
  std::set<std::string> words;
  for (const auto& entry : fs::directory_iterator(folder)) {
    std::string word;
    for (const char letter : Files::ReadText(entry.path()).value_or("")) {
      if (std::isalnum(static_cast<unsigned char>(letter)) || letter == '_') {
        word += letter;
      } else {
        words.insert(std::exchange(word, ""));
      }
    }
  }
  return words;
}

// Pictures of things with states are numbered.
bool HasPicture(const std::string& name) {
  const Atlas::Ptr common = Atlas::Named("Common");
  return common && std::any_of(common->Sprites().begin(), common->Sprites().end(), [&](const auto& entry) {
           return entry.first == name || entry.first.starts_with(name + "_");
         });
}

// The popup of that name is a component of its own, or any popup where several templates share a class.
bool HasPopup(const std::string& address, const std::string& name) {
  const Node* root = Catalogue::Template(address);
  return root && std::any_of(root->Components().begin(), root->Components().end(), [&](const Component* component) {
           if (ComponentTypes::Find(name)) return component->Class().Name == name;
           return dynamic_cast<const Framework::IPopup*>(component) != nullptr;
         });
}

}  // namespace

std::vector<std::string> JointCheck::Run(const fs::path& project) {
  JointCheck check(project);
  check.CheckSources();
  check.CheckTables();
  check.CheckLinks();
  check.CheckOffers();
  check.CheckRewards();
  check.CheckPopups();
  check.CheckScenes();
  ForEachJson(project / "assets/templates",
              [&](const Value& template_, const std::string& file) { check.CheckNames(template_, file); });
  const fs::path tiles = project / "assets/resources/TileConfigSo";
  ForEachJson(tiles, [&](const Value& models, const std::string&) {
    for (const Value& model : models.AsList()) check._tiles.insert(model["TileId"].ToText());
  });
  ForEachJson(tiles, [&](const Value& models, const std::string& file) {
    check.CheckModels<GameCore::TileModel>(models, file);
  });
  const std::string debuffs = "assets/resources/DebuffConfig.json";
  check.CheckModels<GameCore::DebuffModel>(Json::Parse(Files::ReadText(project / debuffs).value_or("[]")), debuffs);
  return std::move(check._mistakes);
}

JointCheck::JointCheck(const fs::path& project) : _project(project) {
  _popups = Json::Parse(Files::ReadText(project / "assets/resources/popups.json").value_or("{}"));
  _texts = Keys("cms_language");
  _sounds = Keys("config_client_audio");
  _assets = Keys("config_server_asset");
  _steps = DistinctCells("config_client_flow_chance", "Action");
}

void JointCheck::Expect(bool isThere, const std::string& where, const std::string& what, const std::string& name) {
  if (!isThere) _mistakes.push_back(where + ": there is no " + what + " " + name);
}

std::vector<std::string> JointCheck::Cells(const std::string& table, const std::string& column) const {
  const std::string text = Files::ReadText(_project / "assets/tables" / (table + ".csv")).value_or("");
  const std::vector<std::string> lines = Invariant::Split(text, '\n');
  const std::vector<std::string> names = Invariant::Split(lines[0], ',');
  const auto at = static_cast<size_t>(std::find(names.begin(), names.end(), column) - names.begin());
  std::vector<std::string> cells;
  for (size_t i = HeadLines; i < lines.size(); ++i) {
    const std::vector<std::string> row = Invariant::Split(lines[i], ',');
    if (at < row.size() && !row[at].empty()) cells.push_back(row[at]);
  }
  return cells;
}

JointCheck::Names JointCheck::DistinctCells(const std::string& table, const std::string& column) const {
  const std::vector<std::string> cells = Cells(table, column);
  return {cells.begin(), cells.end()};
}

JointCheck::Names JointCheck::Keys(const std::string& table) {
  const std::string text = Files::ReadText(_project / "assets/tables" / (table + ".csv")).value_or("");
  Names keys;
  for (const std::string& key : Cells(table, text.substr(0, text.find(',')))) {
    if (!keys.insert(key).second) _mistakes.push_back(table + ": " + key + " is given twice");
  }
  return keys;
}

void JointCheck::CheckSources() {
  const std::vector<SourceWords::Word> words = SourceWords::Read(_project / "src");
  const Names clientSettings = Keys("config_client_game");
  const Names serverSettings = Keys("config_server_game");
  const Names clipWords = WordsOfClips(_project / "assets/clips");
  Names actions;
  for (const auto& word : words) {
    if (word.Call.ends_with("Register")) actions.insert(word.Name);
  }
  for (const auto& [call, name, file] : words) {
    const auto endsWith = [&, &call = call](auto... ends) { return (call.ends_with(ends) || ...); };
    if (call == "text" && name > "100000") Expect(_texts.contains(name), file, "text", name);
    if (endsWith("Push") && !file.starts_with("framework/"))
      Expect(_popups.Has(name), file, "template in popups.json for", name);
    if (endsWith("DoAction")) Expect(actions.contains(name), file, "action", name);
    if (endsWith("SetTrigger", "SetBool", "SetInteger")) Expect(clipWords.contains(name), file, "clip with", name);
    if (endsWith("PlayWithKey", "PlayFeedback", "LoadBGM")) Expect(_sounds.contains(name), file, "sound", name);
    if (call.find("ServerConfig::Game") != std::string::npos) {
      Expect(serverSettings.contains(name), file, "setting of the server", name);
    }
    if (call.find("ClientConfig::Game") != std::string::npos) {
      Expect(clientSettings.contains(name), file, "setting of the client", name);
    }
  }
}

void JointCheck::CheckTables() {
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
    for (const std::string& text : Cells(table, column))
      Expect(text == "0" || _texts.contains(text), table, "text", text);
  }
  for (const std::string& picture : Cells("config_client_level_tips", "ItemPic")) {
    Expect(HasPicture(picture), "config_client_level_tips", "picture", picture);
  }
  for (const std::string& file : Cells("config_client_audio", "Filename")) {
    Expect(fs::exists(_project / "assets/sounds" / (file + ".mp3")), "config_client_audio", "file", file);
  }
}

// What a table shows or pays, another one must have.
void JointCheck::CheckLinks() {
  struct Link {
    const char *Table, *Column, *Other, *OtherColumn;
  };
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
    const Names known = DistinctCells(other, otherColumn);
    for (const std::string& cell : DistinctCells(table, column)) {
      Expect(known.contains(cell), table, std::string("row in ") + other + " for", cell);
    }
  }
}

// Everything that is sold has a look: a cell in the shop's list, a page of the strips.
void JointCheck::CheckOffers() {
  Names cells;
  Node* shop = Catalogue::Template("IAP/IapShop");
  if (const auto* list = shop ? shop->GetInChildren<Framework::IAPScrollView>(true) : nullptr) {
    for (const auto& cell : list->SampleCells) cells.insert(std::to_string(cell->GetCallType()));
  }
  for (const char* table : {"config_client_shop_u0_0", "config_client_shop_u1_0", "config_client_shop_u2_0"}) {
    for (const std::string& type : DistinctCells(table, "UiType"))
      Expect(cells.contains(type), table, "cell for UiType", type);
  }
  const std::string banners = "config_client_iap_banner";
  for (const std::string& type : DistinctCells(banners, "UiType")) {
    const auto page = _project / ("assets/templates/IAP/Banner/Page" + type + ".json");
    Expect(fs::exists(page), banners, "page for UiType", type);
  }
}

void JointCheck::CheckRewards() {
  for (const auto& [table, column] : {std::pair("config_server_activity_pve_reward", "AssetListFree"),
                                      {"config_server_activity_pve_reward", "AssetListIAP"},
                                      {"config_server_activity_pvp_reward", "AssetList"},
                                      {"config_server_area", "AssetList"},
                                      {"config_server_coin", "AssetList"},
                                      {"config_server_iap", "AssetList"},
                                      {"config_server_reward_award", "AssetList"},
                                      {"config_server_survey", "SurveyAssetList"},
                                      {"config_story_scene", "complete_reward"}}) {
    for (const std::string& reward : Cells(table, column)) {
      for (const std::string& item : Invariant::Split(Invariant::Replace(reward, "|", ";"), ';')) {
        const std::string asset = item.substr(0, item.find('_'));
        Expect(_assets.contains(asset), table, "asset", asset);
      }
    }
  }
}

// Popups of features that are still to come have neither class nor template.
void JointCheck::CheckPopups() {
  for (const auto& [popup, address] : _popups.AsObject()) {
    const auto file = _project / "assets/templates" / (address.AsText() + ".json");
    const bool hasFile = fs::exists(file);
    if (ComponentTypes::Find(popup)) Expect(hasFile, popup, "template", address.AsText());
    if (hasFile) Expect(HasPopup(address.AsText(), popup), address.AsText(), "component", popup);
  }
}

// The page of a scene opens only when each item that is drawn has its row. Scenes without drawings come from servers.
void JointCheck::CheckScenes() {
  const std::string table = "config_story_action";
  std::map<std::string, int> items;
  for (const std::string& scene : Cells(table, "scene")) ++items[scene];
  for (const auto& [scene, count] : items) {
    const fs::path drawings = _project / "assets/story" / scene;
    const auto item = [](int number) { return "b" + std::to_string(number) + ".svg"; };
    if (!fs::exists(drawings)) continue;
    Expect(fs::exists(drawings / item(count)), table, "drawing", scene + "/" + item(count));
    Expect(!fs::exists(drawings / item(count + 1)), table, "row for", scene + "/" + item(count + 1));
  }
}

void JointCheck::CheckNames(const Value& description, const std::string& file) {
  for (const auto& [key, value] : description.AsObject()) {
    if (key == "LocalizationText") {
      const std::string text = (value.IsObject() ? value["localizationID"] : value).ToText();
      Expect(_texts.contains(text), file, "text", text);
    } else if (key == "popup") {
      Expect(_popups.Has(value.AsText()), file, "template in popups.json for", value.AsText());
    } else if (key == "collectStep" || key == "prizeStep") {
      Expect(_steps.contains(value.AsText()), file, "row in config_client_flow_chance for", value.AsText());
    }
    CheckNames(value, file);
  }
}

template <class Model>
void JointCheck::CheckModels(const Value& models, const std::string& file) {
  const auto& bursts = NamesOf(GameView::TileViewParticleEnum());
  const auto expectAll = [&](const Value& entries, const char* id, const Names& known, const char* what) {
    for (const Value& entry : entries.AsList())
      Expect(known.contains(entry[id].ToText()), file, what, entry[id].ToText());
  };
  for (const Value& model : models.AsList()) {
    for (const std::string& member : ModelCheck::Unread<Model>(model)) {
      const Value& id = model.Has("TileId") ? model["TileId"] : model["Id"];
      _mistakes.push_back(file + ": " + member + " of " + id.ToText() + " cannot be read");
    }
    for (const char* icon : {"Icon", "OpenIcon"}) {
      if (model.Has(icon)) Expect(HasPicture(model[icon].AsText()), file, "picture", model[icon].AsText());
    }
    expectAll(model["MatchCondition"]["ConditionTiles"], "TileId", _tiles, "tile");
    expectAll(model["MatchOutput"]["PrizeTiles"], "TileId", _tiles, "tile");
    expectAll(model["MatchOutput"]["PrizeAssets"], "AssetId", _assets, "asset");
    if (!model.Has("LeaveEffect")) continue;
    const std::string sound = model["LeaveEffect"]["Sound"].AsText(), burst = model["LeaveEffect"]["Burst"].AsText();
    Expect(sound.empty() || _sounds.contains(sound), file, "sound", sound);
    Expect(burst.empty() || bursts.Contains(burst), file, "burst", burst);
  }
}

}  // namespace App
