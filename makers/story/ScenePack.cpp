/*
 * Turns the folder of a scene into seven files: the drawings, the view with its figures, the icon,
 * the film, the layout, and the whole scene before and after its repair. The constructor loads the
 * drawings, and one method makes the bytes of each kind of file from them. WriteTo gathers the
 * results, scrambles the first four and writes them. The view and the icon refer to pictures by
 * the names of the bundles, so the endings in the header and the names here must agree.
 */
#include "ScenePack.h"

#include "Bundle.h"
#include "Intro.h"
#include "pictures/Parallel.h"
#include "uikit/helpers/PaintUtils.h"

namespace {

// By these names the game plays the character's animations.
Json Renamed(const Json& animations) {
  // An animation with another name keeps it.
  const std::map<std::string, std::string> played{{"idle", "dongzuo1"}, {"cheer", "dongzuo2"}, {"finish", "dongzuo3"}};
  Json renamed;
  for (const auto& [name, animation] : animations.items()) {
    const auto known = played.find(name);
    renamed[known == played.end() ? name : known->second] = animation;
  }
  return renamed;
}

}  // namespace

// The id and the drawings are made from _sources, so it must stay declared before them. The path
// must not end with a slash, or the id would be empty.
ScenePack::ScenePack(std::filesystem::path sources)
    : _sources(std::move(sources)), _id(_sources.filename()), _drawings(_sources) {}

void ScenePack::WriteTo(const std::filesystem::path& folder) const {
  const auto scrambled = [this](std::string bytes) {
    // One byte, made from the id, for all files of the scene. Applying it a second time restores
    // the bytes.
    const uint8_t key = UiKit::PaintUtils::GetHashByte(_id);
    for (char& byte : bytes) byte = static_cast<char>(byte ^ key);
    return bytes;
  };
  // In the order of Endings, which gives each its name. All are made before the first is written,
  // so a failure in making them leaves the folder's files as they were.
  const std::array files{scrambled(Pictures()),
                         scrambled(View()),
                         scrambled(Icon()),
                         scrambled(Reading(_sources / "intro.json", [this] { return MakeIntro(_sources); })),
                         Layout(),
                         Whole('b'),
                         Whole('a')};
  for (size_t i = 0; i < files.size(); ++i) WriteFile(folder / (_id + Endings[i]), files[i]);
}

std::string ScenePack::Pictures() const {
  const std::vector<std::string> names = _drawings.Names();
  std::vector<std::string> pictures(names.size());
  const auto isGround = [&](size_t i) { return names[i].ends_with('0'); };
  // Only the compression runs in parallel; the bundle is filled afterwards, in the order of the
  // names.
  Parallel(names.size(), [&](size_t i) {
    const Canvas& picture = _drawings[names[i]].Picture;
    pictures[i] = isGround(i) ? AsJpeg(picture, Jpeg::Fine) : AsPng(picture);
  });
  Bundle bundle;
  for (size_t i = 0; i < names.size(); ++i) {
    bundle.Add(names[i] + (isGround(i) ? ".jpg" : ".png"), std::move(pictures[i]));
  }
  return bundle.Pack();
}

std::string ScenePack::View() const {
  Bundle bundle;
  const Drawing& ground = _drawings["b0"];
  const Json corner = {0, 0};
  Json view = {{"CanvasBox", {{"SizeDelta", {ground.Width, ground.Height}}}}, {"SpriteView", Json::object()}};
  Json& objects = view["children"];
  objects["Item"] = {{"CanvasBox", {{"AnchorMin", corner}, {"AnchorMax", corner}, {"Pivot", corner}}},
                     {"SpriteView", Json::object()}};
  for (const auto& [name, figure] : _drawings.Figures()) {
    for (const auto& [picture, drawing] : figure.Pictures()) bundle.Add(picture + ".png", AsPng(drawing.Picture));
    Json rig = figure.Rig();
    rig["animations"] = Renamed(rig["animations"]);
    objects[name == "character" ? "p-1-spine" : name] = {
        {"at", {rig["place"]["x"].get<int>() - ground.Width / 2, ground.Height / 2 - rig["place"]["y"].get<int>()}},
        {"scale", 100},  // its lengths are those of the world
        {"CutOut", {{"Rig", rig}, {"Pictures", _id + "_scene_a"}}}};
  }
  // Comes last, so scene.json has the final word: its values replace those made here, objects are
  // merged key by key, and a null removes a key.
  view.merge_patch(ReadJson(_sources / "scene.json"));
  bundle.Add(_id + ".json", view.dump());
  return bundle.Pack();
}

std::string ScenePack::Icon() const {
  Bundle bundle;
  bundle.Add("icon.png", AsPng(Draw(_sources / "entrance.svg").Picture));
  // The sprite is named by its bundle and then the picture, without ".png".
  bundle.Add(_id + ".json", Json{{"SpriteView", _id + "_entrance_a/icon"}, {"Animator", "story_icon"}}.dump());
  return bundle.Pack();
}

std::string ScenePack::Layout() const {
  Json layers = Json::array();
  const auto add = [&](const std::string& layer, int x, int y, int width, int height) {
    layers.push_back({{"layer", layer}, {"width", width}, {"height", height}, {"x", x}, {"y", y}});
  };
  for (const std::string& name : _drawings.Names()) {
    if (name.ends_with('0')) continue;
    const Drawing& item = _drawings[name];
    add(name, item.X, item.Y, item.Width, item.Height);
    // A broken item also gives a point without size at its middle, in whole pixels: b3 at 100,200
    // with 51 by 40 gives p3 at 125,220.
    if (name.starts_with('b')) add('p' + name.substr(1), item.X + item.Width / 2, item.Y + item.Height / 2, 0, 0);
  }
  return Json{{"RawDataArray", layers}}.dump(1);
}

// The list shows it, half as large.
std::string ScenePack::Whole(char kind) const {
  const Canvas scene = _drawings.Together(kind);
  // Together leaves the character out, so it goes on top of everything here. The pen lives only
  // for this call.
  _drawings.Character().Paint(Pen(scene));
  const Canvas half(scene.Width() / 2, scene.Height() / 2);
  const Pen pen(half);
  // The scene has one pixel for each of its lengths here, so this scale alone fits it to the half
  // canvas.
  cairo_scale(pen, 0.5, 0.5);
  cairo_set_source_surface(pen, scene.Surface(), 0, 0);
  cairo_paint(pen);
  return AsPng(half);
}
