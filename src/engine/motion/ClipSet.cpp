/*
 * Turns parsed JSON into a checked, shared set of clips, the states that play them and the
 * passages between states. ClipSet::Named reads a package file and hands its text, parsed, to
 * FromValue, which reads the clips first, then the states, then the passages that hold from every
 * state. Reading a clip also fills the set's slots, to which the tracks point by number, so clips
 * that change the same thing share a slot. Faults are thrown as exceptions that name their place
 * in the file, and Named then keeps an empty set.
 */
#include "engine/motion/ClipSet.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/NamedAssets.h"

namespace Engine {
namespace {

[[noreturn]] void Fail(const std::string& where, const std::string& what) {
  throw std::runtime_error(where + ": " + what);
}

// The property decides what the second entry must be and where it goes: a picture into Picture,
// everything else into Numbers. For Active, [0.5, true] gives Time 0.5 and X 1.
Clip::Key ReadKey(const Value& key, ClipProperty property, const std::string& where) {
  if (key.Count() < 2 || key.Count() > 3 || !key[0].IsNumber()) {
    Fail(where, "a key is [seconds, value] or [seconds, value, ease]");
  }
  // The ease set here stays when the key has no third entry.
  Clip::Key read{key[0].AsFloat(), {}, nullptr, Ease::InOutSine};
  const Value& value = key[1];
  bool isSound = true;
  switch (property) {
    case ClipProperty::Active:
      isSound = value.IsBool();
      read.Numbers.X = value.AsBool();
      break;
    case ClipProperty::Sprite:
      isSound = value.IsText() || value.IsNull();
      read.Picture = Sprite::Find(value.AsText());
      // A name that finds no picture is only logged, unlike a value of the wrong type, which stops
      // the reading. Empty text is not worth a warning.
      if (!read.Picture && !value.AsText().empty()) Log::Warn(where + ": no picture " + value.AsText());
      break;
    case ClipProperty::Position:
    case ClipProperty::Move:
    case ClipProperty::Scale: isSound = ValueTraits<Vec2>::FromValue(value, read.Numbers); break;
    // Takes all properties that are one number. A new property of another kind needs its own case
    // above, or its values are refused here.
    default: isSound = value.IsNumber(); read.Numbers.X = value.AsFloat();
  }
  if (!isSound) Fail(where, "the value " + value.ToText() + " does not fit");
  if (key.Count() == 3 && !ValueTraits<Easing>::FromValue(key[2], read.Way)) Fail(where, "no ease " + key[2].ToText());
  return read;
}

Clip ReadClip(const Value& value, ClipSet& set, const std::string& where) {
  Clip clip;
  for (const auto& [path, properties] : value["tracks"].AsObject()) {
    for (const auto& [name, keys] : properties.AsObject()) {
      const std::string place = where + "/" + path + "/" + name;
      const ClipProperty* property = NamesOf(ClipProperty()).Find(name);
      if (!property) Fail(place, "no such property");
      // The file writes "." for the animator's own node, while a slot has an empty path for it.
      // The line stays empty because these tracks have keys.
      Clip::Track track{set.SlotFor({path == "." ? "" : path, *property}), {}, {}};
      for (const Value& key : keys.AsList()) track.Keys.push_back(ReadKey(key, *property, place));
      if (track.Keys.empty()) Fail(place, "no keys");
      // Stable, so keys with the same time keep their order in the file. Sorting must also come
      // before the next step, which takes the last key as the latest.
      std::stable_sort(track.Keys.begin(), track.Keys.end(), [](auto& a, auto& b) { return a.Time < b.Time; });
      clip.Seconds = std::max(clip.Seconds, track.Keys.back().Time);
      clip.Tracks.push_back(std::move(track));
    }
  }
  for (const Value& call : value["calls"].AsList()) {
    if (!call[0].IsNumber() || !call[1].IsText()) Fail(where + "/calls", "a call is [seconds, \"Method\"]");
    clip.Calls.push_back({call[0].AsFloat(), call[1].AsText()});
    // A call after the last key lengthens the clip: keys up to 0.8 and a call at 1.2 give 1.2
    // seconds.
    clip.Seconds = std::max(clip.Seconds, clip.Calls.back().Time);
  }
  std::stable_sort(clip.Calls.begin(), clip.Calls.end(), [](auto& a, auto& b) { return a.Time < b.Time; });
  // A length given in the file wins over the one found from keys and calls, even when it is
  // shorter.
  clip.Seconds = value["seconds"].AsFloat(clip.Seconds);
  clip.IsLooping = value["loop"].AsBool();
  return clip;
}

// "PlayShow", "!IsAppear", "AniCount > 1", "end"; several joined by &.
std::vector<ClipPassage::Term> ReadTerms(const std::string& text, const std::string& where) {
  using Kind = ClipPassage::Term::Kind;
  std::vector<ClipPassage::Term> terms;
  for (const std::string& piece : Invariant::Split(text, '&')) {
    std::string term(Invariant::Trim(piece));
    // Tested first, so "end" by itself is the end of the clip and cannot ask for a trigger of that
    // name.
    if (term == "end") {
      terms.push_back({Kind::AtEnd, {}, 0});
    } else if (const size_t sign = term.find_first_of("<>="); sign != std::string::npos) {
      // Only whole numbers can be compared. "AniCount > 1" is cut at the sign into the name
      // "AniCount", the kind Above and the number 1.
      const auto number = Invariant::ToInt(std::string_view(term).substr(sign + 1));
      if (!number) Fail(where, "no number in the condition " + text);
      const Kind kind = term[sign] == '>' ? Kind::Above : term[sign] == '<' ? Kind::Below : Kind::Equal;
      terms.push_back({kind, std::string(Invariant::Trim(std::string_view(term).substr(0, sign))), *number});
    } else if (term.starts_with('!')) {
      terms.push_back({Kind::IsNotSet, std::string(Invariant::Trim(std::string_view(term).substr(1))), 0});
    } else {
      terms.push_back({Kind::IsSet, term, 0});
    }
  }
  return terms;
}

std::vector<ClipPassage> ReadPassages(const Value& value, const std::string& where) {
  std::vector<ClipPassage> passages;
  for (const auto& [condition, target] : value.AsObject()) {
    // A target is either the name of a state, which is entered without a fade, or an object such
    // as {"to": "Show", "fade": 0.2}.
    const bool isPlain = target.IsText();
    passages.push_back({ReadTerms(condition, where), isPlain ? target.AsText() : target["to"].AsText(),
                        isPlain ? 0 : target["fade"].AsFloat()});
  }
  return passages;
}

// Needs all states to be in the set already, since a passage may lead to a state that stands later
// in the file.
void CheckTargets(const ClipSet& set, const std::vector<ClipPassage>& passages, const std::string& where) {
  for (const ClipPassage& passage : passages) {
    if (!set.States.Contains(passage.To)) Fail(where, "no state " + passage.To);
  }
}

}  // namespace

// The argument only picks the overload by its type; its value is not used. The same table serves
// every call.
const EnumNames<ClipProperty>& NamesOf(ClipProperty) {
  static const EnumNames<ClipProperty> names{{"position", ClipProperty::Position},
                                             {"move", ClipProperty::Move},
                                             {"x", ClipProperty::X},
                                             {"y", ClipProperty::Y},
                                             {"scale", ClipProperty::Scale},
                                             {"scaleX", ClipProperty::ScaleX},
                                             {"scaleY", ClipProperty::ScaleY},
                                             {"rotation", ClipProperty::Rotation},
                                             {"alpha", ClipProperty::Alpha},
                                             {"sprite", ClipProperty::Sprite},
                                             {"active", ClipProperty::Active},
                                             {"width", ClipProperty::Width},
                                             {"height", ClipProperty::Height},
                                             {"pivotX", ClipProperty::PivotX},
                                             {"pivotY", ClipProperty::PivotY},
                                             {"anchorMinX", ClipProperty::AnchorMinX},
                                             {"anchorMinY", ClipProperty::AnchorMinY},
                                             {"anchorMaxX", ClipProperty::AnchorMaxX},
                                             {"anchorMaxY", ClipProperty::AnchorMaxY}};
  return names;
}

// Gives the number of an equal slot or appends a new one. Tracks keep these numbers, so slots must
// not be reordered or removed once clips are read.
size_t ClipSet::SlotFor(const Slot& slot) {
  const auto number = static_cast<size_t>(std::find(Slots.begin(), Slots.end(), slot) - Slots.begin());
  if (number == Slots.size()) Slots.push_back(slot);
  return number;
}

ClipSet::Ptr ClipSet::FromValue(const Value& file) {
  auto set = std::make_shared<ClipSet>();
  for (const auto& [name, clip] : file["clips"].AsObject()) set->Clips.Set(name, ReadClip(clip, *set, name));
  for (const auto& [name, state] : file["states"].AsObject()) {
    const std::string clip = state["clip"].AsText(name);
    // Only a clip that is named outright must exist. A state without "clip" takes its own name as
    // the clip's name, and no check is made that there is such a clip.
    if (state.Has("clip") && !set->Clips.Contains(clip)) Fail("states/" + name, "no clip " + clip);
    set->States.Set(name, {clip, state["speed"].AsFloat(1), ReadPassages(state["on"], "states/" + name)});
  }
  // Without states each clip becomes a state of its own name, entered from everywhere when a
  // trigger of that name is set. With the clips "Idle" and "Run", the trigger "Run" leads to the
  // state "Run".
  if (set->States.IsEmpty()) {
    for (const auto& [name, clip] : set->Clips) {
      set->States.Set(name, {name, 1, {}});
      set->AnyPassages.push_back({{{ClipPassage::Term::Kind::IsSet, name, 0}}, name, 0});
    }
  }
  // Appended after the passages made above, so those stand first in the list.
  for (const ClipPassage& passage : ReadPassages(file["any"], "any")) set->AnyPassages.push_back(passage);
  CheckTargets(*set, set->AnyPassages, "any");
  for (const auto& [name, state] : set->States) CheckTargets(*set, state.Passages, "states/" + name);
  for (const auto& [name, value] : file["values"].AsObject()) {
    // Values are whole numbers throughout; true and false become 1 and 0, so conditions can treat
    // both alike.
    set->Values.Set(name, value.IsBool() ? value.AsBool() : value.AsInt());
  }
  return set;
}

ClipSet::Ptr ClipSet::Named(const std::string& name) {
  // Allocated and never deleted, so the sets can still be used while other static objects are
  // destroyed at exit.
  static auto& sets = *new NamedAssets<const ClipSet>;
  return sets.Get(name, [&] {
    Ptr set = std::make_shared<ClipSet>();
    Guarded("clips " + name, [&] {
      const auto text = Files::ReadText(Folders::Package() / "clips" / (name + ".json"));
      if (!text) throw std::runtime_error("there is no such file");
      // Assigned only once everything was read, so a fault on the way leaves the empty set from
      // above in place.
      set = FromValue(Json::Parse(*text));
    });
    return set;
  });
}

}  // namespace Engine
