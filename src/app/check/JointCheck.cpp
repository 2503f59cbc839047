/*
 * Collects the known names of popups, texts, sounds, assets and steps when a check is built, then
 * walks the sources, templates and models and reports names it cannot find among them. Run is the
 * one way in: it builds a JointCheck, calls the steps in turn and passes the same findings on to
 * TableCheck before it takes them out. A JSON file that cannot be parsed does not stop the run; it
 * is reported and goes on as an empty value. Pictures and popup components are looked up in the
 * Atlas and the Catalogue, so these must be able to serve them when Run is called.
 */
#include "app/check/JointCheck.h"

#include <algorithm>
#include <cctype>
#include <ranges>
#include <utility>

#include "app/check/ModelCheck.h"
#include "app/check/TableCheck.h"
#include "engine/asset/Catalogue.h"
#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/draw/Atlas.h"
#include "engine/scene/Node.h"
#include "engine/template/ComponentTypes.h"
#include "framework/popup/IPopup.h"
#include "game/core/catalogue/DebuffModel.h"
#include "game/view/tiles/TileViewParticle.h"
#include "remote/config/ValueParse.h"

using namespace Engine;
namespace fs = std::filesystem;

namespace App {

namespace {

// A word enters the set when the first character that cannot belong to it is reached: the text
// "name": "open_box", gives name and open_box. Only files directly in the folder are read, and one
// that cannot be read adds no words.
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
  // Without the atlas no picture counts as present. The underscore keeps similar names apart: for
  // gem, both gem and gem_2 pass, but gems does not.
  const Atlas::Ptr common = Atlas::Named("Common");
  return common && std::any_of(common->Sprites().begin(), common->Sprites().end(), [&](const auto& entry) {
           return entry.first == name || entry.first.starts_with(name + "_");
         });
}

// The popup of that name is a component of its own, or any popup where several templates share a class.
bool HasPopup(const std::string& address, const std::string& name) {
  // The component has to sit on the root of the template; one on a node further down does not
  // count.
  const Node* root = Catalogue::Template(address);
  return root && std::any_of(root->Components().begin(), root->Components().end(), [&](const Component* component) {
           if (ComponentTypes::Find(name)) return component->Class().Name == name;
           return dynamic_cast<const Framework::IPopup*>(component) != nullptr;
         });
}

// In place of what it cannot read the game takes a default, without a word.
bool CanRead(std::string_view cell, std::string_view call) {
  // Reads the cell twice with different defaults. A value that was really read comes out the same
  // both times, as "12" gives 12 and 12, while a cell that falls back to the default gives 0 and
  // then 1.
  const auto isRead = [cell](const auto& one, const auto& other) {
    return Remote::ValueParse::GetValueWithStr(cell, one) == Remote::ValueParse::GetValueWithStr(cell, other);
  };
  // CheckSetting also passes the columns for groups of players, and an empty one there is no
  // mistake.
  if (cell.empty()) return true;
  if (call.ends_with("BoolValue")) return isRead(false, true);
  if (call.ends_with("IntValue")) return isRead(0, 1);
  if (call.ends_with("FloatValue")) return isRead(0.f, 1.f);
  if (call.ends_with("IntArrayValue")) return isRead(std::vector<int>{}, std::vector<int>{1});
  // A call with none of these endings passes, because the type it wants cannot be told from its
  // name.
  return !call.ends_with("FloatArrayValue") || isRead(std::vector<float>{}, std::vector<float>{1});
}

}  // namespace

std::vector<std::string> JointCheck::Run(const fs::path& project) {
  JointCheck check(project);
  check.CheckSources();
  check.CheckPopups();
  check.CheckTips();
  for (const auto& [file, view] : check.ReadAll(project / "assets/templates")) check.CheckNames(view, file);
  // The ids of all tiles are gathered before the first model is checked, because a tile may ask
  // for one from another file. In a single loop, a tile from a file not yet reached would be
  // reported as missing.
  const auto tiles = check.ReadAll(project / "assets/resources/TileConfigSo");
  for (const auto& [file, models] : tiles) {
    for (const Value& model : models.AsList()) check._tiles.insert(model["TileId"].ToText());
  }
  for (const auto& [file, models] : tiles) check.CheckModels<GameCore::TileModel>(models, file);
  const std::string debuffs = "assets/resources/DebuffConfig.json";
  check.CheckModels<GameCore::DebuffModel>(check.Read(project, debuffs), debuffs);
  TableCheck::Run(project, check._findings);
  return check._findings.Take();
}

// Members are set in the order of their declaration, not of this list. _findings must stay
// declared before _popups, because Read may already add a mistake here, and _tables before the
// sets that are taken from it.
JointCheck::JointCheck(const fs::path& project)
    : _project(project),
      _tables(project / "assets/tables"),
      _popups(Read(project, "assets/resources/popups.json")),
      _texts(_tables.DistinctCells("cms_language")),
      _sounds(_tables.DistinctCells("config_client_audio")),
      _assets(_tables.DistinctCells("config_server_asset")),
      _steps(_tables.DistinctCells("config_client_flow_chance", "Action")) {}

// A missing file becomes empty text and goes to the parser like a damaged one. The error is added
// as a cause because the empty value sets off others: with popups.json damaged, the pushes in the
// sources are reported as well.
Value JointCheck::Read(const fs::path& folder, const std::string& file) {
  try {
    return Json::Parse(Files::ReadText(folder / file).value_or(""));
  } catch (const Json::Error& error) {
    _findings.AddCause(file + ": " + error.what());
    return {};
  }
}

std::vector<std::pair<std::string, Value>> JointCheck::ReadAll(const fs::path& folder) {
  std::vector<std::pair<std::string, Value>> read;
  for (const auto& entry : fs::recursive_directory_iterator(folder)) {
    const fs::path& file = entry.path();
    if (file.extension() != ".json") continue;
    // The pair carries the bare file name for later messages. Read gets the path below the folder
    // instead, so that a file in a subfolder is found and a parse error names it with its path.
    read.emplace_back(file.filename().string(), Read(folder, file.lexically_relative(folder).generic_string()));
  }
  return read;
}

void JointCheck::CheckSources() {
  const std::vector<SourceWords::Word> words = SourceWords::Read(_project / "src");
  const Names clipWords = WordsOfClips(_project / "assets/clips");
  Names actions;
  for (const auto& word : words) {
    // Actions need a pass of their own, because a DoAction may stand in the list before the
    // Register it depends on.
    if (word.Call.ends_with("Register")) actions.insert(word.Name);
  }
  for (const auto& [call, name, file] : words) {
    const auto endsWith = [&, &call = call](auto... ends) { return (call.ends_with(ends) || ...); };
    // Six-digit words sort as text in the order of their numbers, so this leaves out 100000 itself
    // and what lies below it, such as 004096.
    if (call == "text" && name > "100000") _findings.Expect(_texts.contains(name), file, "text", name);
    // File paths start below src and use forward slashes, so this leaves out pushes in the
    // framework folder.
    if (endsWith("Push") && !file.starts_with("framework/")) {
      _findings.Expect(_popups.Has(name), file, "template in popups.json for", name);
    }
    if (endsWith("DoAction")) _findings.Expect(actions.contains(name), file, "action", name);
    // The name only has to occur as a whole word somewhere in a clip file, whatever it means
    // there.
    if (endsWith("SetTrigger", "SetBool", "SetInteger")) {
      _findings.Expect(clipWords.contains(name), file, "clip with", name);
    }
    if (endsWith("PlayWithKey", "PlayFeedback", "LoadBGM")) {
      _findings.Expect(_sounds.contains(name), file, "sound", name);
    }
    const auto has = [&, &call = call](const char* part) { return call.find(part) != std::string::npos; };
    // The part may stand anywhere in the call, because its end has another use: CanRead takes the
    // type from it, as in IntValue.
    if (has("ServerConfig::Game")) CheckSetting("server", {call, name, file});
    if (has("ClientConfig::Game") || has(".ClientGameConfig")) CheckSetting("client", {call, name, file});
  }
}

// A setting that several sources ask for is checked once for each of them, since every call may
// want another type. All filled columns must suit the type, not only the common value.
void JointCheck::CheckSetting(const std::string& side, const SourceWords::Word& asked) {
  const std::string table = "config_" + side + "_game";
  // The same for everybody, or one for each group of players.
  const auto rows = _tables.Rows(table, {"Key", "Value", "U0_0", "U1_0", "U2_0", "U0_2"});
  const auto row = std::ranges::find_if(rows, [&](const auto& cells) { return cells[0] == asked.Name; });
  _findings.Expect(row != rows.end(), asked.File, "setting of the " + side, asked.Name);
  // Without a row there are no cells to check, and the loop below would dereference the end.
  if (row == rows.end()) return;
  for (const std::string& cell : *row | std::views::drop(1)) {
    if (!CanRead(cell, asked.Call)) _findings.Add(table + ": " + asked.Name + " cannot be read: " + cell);
  }
}

// popups.json leads from the name of a popup to its address, which is the path below
// assets/templates without the ending. The component is looked for only when the file exists, so a
// missing template gives one mistake and not two.
void JointCheck::CheckPopups() {
  for (const auto& [popup, address] : _popups.AsObject()) {
    const auto file = _project / "assets/templates" / (address.AsText() + ".json");
    const bool hasFile = fs::exists(file);
    _findings.Expect(hasFile, popup, "template", address.AsText());
    if (hasFile) _findings.Expect(HasPopup(address.AsText(), popup), address.AsText(), "component", popup);
  }
}

void JointCheck::CheckTips() {
  const std::string tips = "config_client_level_tips";
  for (const std::string& picture : _tables.Cells(tips, "ItemPic")) {
    _findings.Expect(HasPicture(picture), tips, "picture", picture);
  }
}

void JointCheck::CheckNames(const Value& description, const std::string& file) {
  for (const auto& [key, value] : description.AsObject()) {
    if (key == "LocalizationText") {
      // The whole description is passed on, not just the value, because CheckText also needs the
      // TextView beside it.
      CheckText(description, file);
    } else if (key == "PopupName") {
      _findings.Expect(_popups.Has(value.AsText()), file, "template in popups.json for", value.AsText());
    } else if (key == "CollectStep" || key == "PrizeStep") {
      _findings.Expect(_steps.contains(value.AsText()), file, "row in config_client_flow_chance for", value.AsText());
    }
    // The search goes on below known keys too, and ends at values that have no members.
    CheckNames(value, file);
  }
}

// A text table from a server may lack the row: then the template's own words are shown.
void JointCheck::CheckText(const Value& description, const std::string& file) {
  // Both parts may be an object with the value inside or the value itself. A LocalizationText of
  // 204001 beside a TextView with the Text "Play" gives the id 204001 and the words Play.
  const Value &text = description["LocalizationText"], &view = description["TextView"];
  const std::string id = (text.IsObject() ? text["localizationID"] : text).ToText();
  _findings.Expect(_texts.contains(id), file, "text", id);
  const std::string& words = (view.IsObject() ? view["Text"] : view).AsText();
  if (words.empty()) _findings.Add(file + ": the text " + id + " has no words of its own");
}

// ModelCheck finds members that the class did not take over; the other steps look up names that
// read well but may lead nowhere. _tiles must be filled before the first call.
template <class Model>
void JointCheck::CheckModels(const Value& models, const std::string& file) {
  const auto& bursts = NamesOf(GameView::TileViewParticleEnum());
  const auto expectAll = [&](const Value& entries, const char* id, const Names& known, const char* what) {
    for (const Value& entry : entries.AsList()) {
      _findings.Expect(known.contains(entry[id].ToText()), file, what, entry[id].ToText());
    }
  };
  for (const Value& model : models.AsList()) {
    for (const std::string& member : ModelCheck::Unread<Model>(model)) {
      const Value& id = model.Has("TileId") ? model["TileId"] : model["Id"];
      _findings.Add(file + ": " + member + " of " + id.ToText() + " cannot be read");
    }
    for (const char* icon : {"Icon", "OpenIcon"}) {
      if (model.Has(icon)) _findings.Expect(HasPicture(model[icon].AsText()), file, "picture", model[icon].AsText());
    }
    expectAll(model["MatchCondition"]["ConditionTiles"], "TileId", _tiles, "tile");
    expectAll(model["MatchOutput"]["PrizeTiles"], "TileId", _tiles, "tile");
    expectAll(model["MatchOutput"]["PrizeAssets"], "AssetId", _assets, "asset");
    if (!model.Has("LeaveEffect")) continue;
    const std::string sound = model["LeaveEffect"]["Sound"].AsText(), burst = model["LeaveEffect"]["Burst"].AsText();
    // An empty name asks for no sound or burst. Without this test it would be looked up like a
    // real one.
    _findings.Expect(sound.empty() || _sounds.contains(sound), file, "sound", sound);
    _findings.Expect(burst.empty() || bursts.Contains(burst), file, "burst", burst);
  }
}

}  // namespace App
