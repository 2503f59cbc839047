/*
 * Builds a character out of a rig: a joint node for each part, a picture below each joint, and
 * clips for the Animator. OnCreated gets the rig from the member or from a file and calls Build,
 * which makes all joints, then hangs them below each other, and only then works out their paths.
 * The animations are rewritten into the clip format with those paths and go through
 * ClipSet::FromValue.
 */
#include "engine/motion/CutOut.h"

#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/draw/SpriteView.h"
#include "engine/scene/Node.h"

namespace Engine {
namespace {

constexpr float PixelsPerUnit = 100;

// Pixels become units and y is turned to point up: (50, 20) gives (0.5, -0.2).
Vec2 PlaceOf(float x, float y) { return {x / PixelsPerUnit, -y / PixelsPerUnit}; }
Vec2 PlaceOf(const Value& pixels) { return PlaceOf(pixels[0].AsFloat(), pixels[1].AsFloat()); }

struct Part {
  Node* Joint;
  Vec2 Pivot;  // in the character's space
  std::string Path;
};

// The same keys in the terms of clips.
Value KeysOf(const std::string& property, const Value& keys) {
  // Rotations change their sign because the rig turns clockwise, positions go through PlaceOf, and
  // other values, times and eases pass unchanged.
  Value::List converted;
  for (const Value& key : keys.AsList()) {
    Value value = key[1];
    if (property == "rotation") value = -value.AsFloat();
    if (property == "position") value = ValueTraits<Vec2>::ToValue(PlaceOf(value));
    Value::List same{key[0], value};
    if (key.Count() > 2) same.push_back(key[2]);
    converted.push_back(std::move(same));
  }
  return converted;
}

// Needs the finished paths of the parts, as tracks are addressed by path and not by part name.
Value ClipsOf(const Value& rig, const OrderedMap<std::string, Part>& parts) {
  Value clips;
  for (const auto& [name, animation] : rig["animations"].AsObject()) {
    Value tracks;
    for (const auto& [part, properties] : animation["tracks"].AsObject()) {
      const Part* moved = parts.Find(part);
      if (!moved) throw std::runtime_error("the animation " + name + " moves an unknown part " + part);
      Value track;
      for (const auto& [property, keys] : properties.AsObject()) {
        track.Set(property == "position" ? "move" : property, KeysOf(property, keys));
      }
      tracks.Set(moved->Path, std::move(track));
    }
    Value clip;
    clip.Set("seconds", animation["seconds"]);
    clip.Set("loop", animation["loop"]);
    clip.Set("tracks", std::move(tracks));
    clip.Set("calls", animation["events"]);
    clips.Set(name, std::move(clip));
  }
  Value file;
  file.Set("clips", std::move(clips));
  // Left out when the rig has none; ClipSet then makes a state for each animation, which is how
  // they can be played by name.
  if (rig.Has("states")) file.Set("states", rig["states"]);
  return file;
}

}  // namespace

void CutOut::Build(const Value& rig) {
  OrderedMap<std::string, Part> parts;
  for (const Value& description : rig["parts"].AsList()) {
    const std::string& name = description["name"].AsText();
    parts.Set(name, {nullptr, PlaceOf(description["pivot"]), name});
  }
  // A part may stand before the one that it follows.
  for (const Value& description : rig["parts"].AsList()) {
    parts[description["name"].AsText()].Joint = Owner()->AddChild(description["name"].AsText());
  }
  for (const Value& description : rig["parts"].AsList()) {
    const Part& part = parts[description["name"].AsText()];
    const Part* above = parts.Find(description["parent"].AsText());
    // Checked before the move, since a ring of parents would never lead the path loop below up to
    // the owner.
    if (above && above->Joint->IsBelow(part.Joint)) throw std::runtime_error(part.Path + " follows itself");
    if (above) part.Joint->SetParent(above->Joint, false);
    // Pivots are measured from the character, but a child's place counts from its parent. Pivots
    // at x 2 and 1.5 leave 0.5.
    part.Joint->SetLocalPosition(above ? part.Pivot - above->Pivot : part.Pivot);

    const Vec2 size{description["width"].AsFloat(), description["height"].AsFloat()};
    // x and y are the top left corner of the picture. With x 100, y 40 and a size of 60 by 20 the
    // middle is (1.3, -0.5) in units.
    const Vec2 middle = PlaceOf(description["x"].AsFloat() + size.X / 2, description["y"].AsFloat() + size.Y / 2);
    Node* picture = part.Joint->AddChild("picture");
    picture->SetLocalPosition(middle - part.Pivot);
    auto* view = picture->AddComponent<SpriteView>();
    // Path is still the bare part name here, which serves as the default picture; the parents are
    // put before it only in the loop below.
    view->SetSprite(_pictures + "/" + description["picture"].AsText(part.Path));
    view->SetSize(size / PixelsPerUnit);
    view->SetOrder(description["order"].AsInt());
    if (description["hidden"].AsBool()) part.Joint->SetLocalScale(0);
  }
  for (auto& [name, part] : parts) {
    // Climbs from the joint to the owner and puts each name in front, so a hand on an arm on a
    // body ends as "body/arm/hand".
    for (const Node* node = part.Joint->Parent(); node != Owner(); node = node->Parent()) {
      part.Path = node->Name() + "/" + part.Path;
    }
  }
  Owner()->GetOrAdd<SortingGroup>();
  Owner()->GetOrAdd<Animator>()->SetClips(ClipSet::FromValue(ClipsOf(rig, parts)));
}

void CutOut::OnCreated() {
  if (_rig.IsNull()) return;
  try {
    if (_rig.IsObject()) return Build(_rig);
    const auto text = Files::ReadText(Folders::Package() / (_rig.AsText() + ".json"));
    if (!text) throw std::runtime_error("there is no such file");
    Build(Json::Parse(*text));
  } catch (const std::exception& fault) {
    Log::Error("Character " + (_rig.IsText() ? _rig.AsText() : Owner()->Path()) + ": " + fault.what());
  }
}

void CutOut::Describe(TypeBuilder<CutOut>& type) { type.Members<&CutOut::_rig, &CutOut::_pictures>(); }

}  // namespace Engine
