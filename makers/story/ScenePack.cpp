#include "ScenePack.h"

#include <array>
#include <memory>
#include <optional>

#include "Bundle.h"
#include "Intro.h"
#include "pictures/Parallel.h"
#include "uikit/helpers/PaintUtils.h"

using Json = nlohmann::json;

namespace {

// By these names the game plays the character's animations.
constexpr std::array<std::pair<const char*, const char*>, 3> Animations{
    {{"idle", "dongzuo1"}, {"cheer", "dongzuo2"}, {"finish", "dongzuo3"}}};

constexpr std::array Pictured{"b", "a", "redlight"};

}  // namespace

ScenePack::ScenePack(const std::filesystem::path& sources)
    : _sources(sources),
      _id(sources.filename()),
      _layers(Json::parse(ReadFile(sources / "layers.json"))),
      _character(sources / "character") {}

void ScenePack::WriteTo(const std::filesystem::path& folder) const {
  const auto scrambled = [this](std::string bytes) {
    const uint8_t key = UiKit::PaintUtils::GetHashByte(_id);
    for (char& byte : bytes) byte = static_cast<char>(byte ^ key);
    return bytes;
  };
  const auto write = [&](const char* ending, const std::string& bytes) { WriteFile(folder / (_id + ending), bytes); };
  write("_a", scrambled(Pictures()));
  write("_scene_a", scrambled(View()));
  write("_entrance_a", scrambled(Icon()));
  write("_opv.mp4", scrambled(Film()));
  write("_pdata.json", Layout());
  write("_before.png", ReadFile(_sources / "before.png"));
  write("_after.png", ReadFile(_sources / "after.png"));
}

std::string ScenePack::Pictures() const {
  std::vector<std::string> names{"a0", "b0"};
  for (const Json& item : _layers.at("items")) {
    for (const char* kind : Pictured) names.push_back(kind + std::to_string(item.at("item").get<int>()));
  }
  std::vector<std::string> pictures(names.size());
  Parallel(names.size(), [&](size_t i) {
    const Canvas picture = Draw(_sources / (names[i] + ".svg"));
    pictures[i] = i < 2 ? AsJpeg(picture, Jpeg::Fine) : AsPng(picture);
  });
  Bundle bundle;
  for (size_t i = 0; i < names.size(); ++i) bundle.Add(names[i] + (i < 2 ? ".jpg" : ".png"), std::move(pictures[i]));
  return bundle.Pack();
}

Json ScenePack::Rig() const {
  Json rig = Json::parse(ReadFile(_sources / "character/rig.json"));
  rig.erase("about");
  Json renamed;
  for (const auto& [name, played] : Animations) renamed[played] = rig.at("animations").at(name);
  rig["animations"] = std::move(renamed);
  return rig;
}

std::string ScenePack::View() const {
  Bundle bundle;
  for (const Character::Part& part : _character.Parts()) bundle.Add(part.Name + ".png", AsPng(part.Picture));

  const int width = _layers.at("width"), height = _layers.at("height");
  const Json rig = Rig();
  const Json corner = {0, 0};
  Json view = {{"CanvasBox", {{"SizeDelta", {width, height}}}}, {"SpriteView", Json::object()}};
  view["children"]["Item"] = {{"CanvasBox", {{"AnchorMin", corner}, {"AnchorMax", corner}, {"Pivot", corner}}},
                              {"SpriteView", Json::object()}};
  view["children"]["p-1-spine"] = {
      {"CanvasBox",
       {{"AnchorMin", corner},
        {"AnchorMax", corner},
        {"SizeDelta", corner},
        {"AnchoredPosition", {rig.at("place").at("x"), height - rig.at("place").at("y").get<int>()}}}},
      {"scale", 100},  // its lengths are those of the world
      {"CutOut", {{"Rig", rig}, {"Pictures", _id + "_scene_a"}}}};
  view.merge_patch(Json::parse(ReadFile(_sources / "scene.json"), nullptr, true, true));
  bundle.Add(_id + ".json", view.dump());
  return bundle.Pack();
}

std::string ScenePack::Icon() const {
  Bundle bundle;
  bundle.Add("icon.png", AsPng(Draw(_sources / "entrance.svg")));
  bundle.Add(_id + ".json", Json{{"SpriteView", _id + "_entrance_a/icon"}, {"Animator", "story_icon"}}.dump());
  return bundle.Pack();
}

std::string ScenePack::Layout() const {
  Json layers = Json::array();
  for (const Json& item : _layers.at("items")) {
    for (const char* kind : {"b", "a", "redlight", "p"}) {
      Json layer = item.at(kind);
      layer["layer"] = kind + std::to_string(item.at("item").get<int>());
      layer.emplace("width", 0);
      layer.emplace("height", 0);
      layers.push_back(std::move(layer));
    }
  }
  return Json{{"RawDataArray", layers}}.dump(1);
}

Canvas ScenePack::BrokenScene() const {
  Canvas scene = Draw(_sources / "b0.svg");
  const std::unique_ptr<cairo_t, decltype(&cairo_destroy)> pen(cairo_create(scene.Surface()), &cairo_destroy);
  const Json& items = _layers.at("items");
  for (auto item = items.rbegin(); item != items.rend(); ++item) {  // the first ones lie on top
    const Canvas picture = Draw(_sources / ("b" + std::to_string(item->at("item").get<int>()) + ".svg"));
    cairo_set_source_surface(pen.get(), picture.Surface(), item->at("b").at("x"), item->at("b").at("y"));
    cairo_paint(pen.get());
  }
  return scene;
}

std::string ScenePack::Film() const {
  return MakeIntro(BrokenScene(), _character, Json::parse(ReadFile(_sources / "intro.json")));
}
