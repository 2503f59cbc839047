#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/OrderedMap.h"
#include "engine/draw/Sprite.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Easing.h"

namespace Engine {

// What clips change of an object. X and Y: one part of its place, in its CanvasBox's anchored position where it has
// one. Width to AnchorMaxY: single numbers of its CanvasBox.
enum class ClipProperty {
  Position,
  Move,
  X,
  Y,
  Scale,
  ScaleX,
  ScaleY,
  Rotation,
  Alpha,
  Sprite,
  Active,
  Width,
  Height,
  PivotX,
  PivotY,
  AnchorMinX,
  AnchorMinY,
  AnchorMaxX,
  AnchorMaxY
};
const EnumNames<ClipProperty>& NamesOf(ClipProperty);

// Keyed changes of objects over time, and methods that are called at moments of it.
struct Clip {
  struct Key {
    float Time = 0;
    Vec2 Numbers;  // single numbers in X, activity as 0 or 1
    Engine::Sprite::Ptr Picture;
    Easing Way;  // from the key before
  };
  struct Track {
    size_t Slot = 0;  // of the set
    std::vector<Key> Keys;
    Curve Line = {};  // in place of the keys, for tracks that code makes
  };
  struct Call {
    float Time = 0;
    std::string Method;
  };

  float Seconds = 0;
  bool IsLooping = false;
  std::vector<Track> Tracks;
  std::vector<Call> Calls;  // by time
};

// When a state is left, and for which one.
struct ClipPassage {
  struct Term {
    enum class Kind { IsSet, IsNotSet, Above, Below, Equal, AtEnd };
    Kind Asks = Kind::IsSet;
    std::string Name;  // of a trigger or value
    int Number = 0;
  };
  std::vector<Term> Terms;  // all must hold
  std::string To;
  float Fade = 0;  // seconds
};

struct ClipState {
  std::string ClipName;
  float Speed = 1;
  std::vector<ClipPassage> Passages;
};

// One file of clips with the states that play them. README.md beside this file describes the format.
class ClipSet {
 public:
  using Ptr = std::shared_ptr<const ClipSet>;

  // One object and property that some clip changes.
  struct Slot {
    std::string Path;  // below the animator's node; empty: that node
    ClipProperty Property = ClipProperty::Position;
    bool operator==(const Slot&) const = default;
  };

  // clips/<name>.json of the package, read once. A missing or damaged one is logged and gives an empty set.
  static Ptr Named(const std::string& name);
  // Throws with the place of the fault.
  static Ptr FromValue(const Value& file);

  std::vector<Slot> Slots;
  OrderedMap<std::string, Clip> Clips;
  OrderedMap<std::string, ClipState> States;  // the first one is where it begins
  std::vector<ClipPassage> AnyPassages;       // from every state
  OrderedMap<std::string, int> Values;        // what they are at first

  size_t SlotFor(const Slot& slot);
};

}  // namespace Engine
