#pragma once

#include <functional>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/base/OrderedMap.h"
#include "engine/base/Tracked.h"
#include "engine/base/ValueTraits.h"

namespace Engine {

// Finds what a described reference names while a group of objects is read from text.
class ReferenceReader {
 public:
  using Suits = std::function<bool(Tracked*)>;
  virtual ~ReferenceReader() = default;
  // Null when nothing of that name suits.
  virtual Tracked* Find(std::string_view name, const Suits& suits) = 0;
  // The nearest one that suits, from the object that is being read upwards.
  virtual Tracked* FindAbove(const Suits& suits) = 0;

  static inline ReferenceReader* Current = nullptr;
};

// Leads from the objects of a group that is being copied to their copies, and from all others to themselves.
class CopyMap {
 public:
  virtual ~CopyMap() = default;
  virtual Tracked* CopyOf(Tracked* original) const = 0;
};

template <class T>
T* CastTracked(Tracked* object) {
  if constexpr (requires { static_cast<T*>(object); }) {
    return static_cast<T*>(object);
  } else {
    return dynamic_cast<T*>(object);
  }
}

template <class T>
struct ValueTraits<Ref<T>> {
  static Value ToValue(const Ref<T>&) { return nullptr; }
  static bool FromValue(const Value& value, Ref<T>& out) {
    if (value.IsNull()) {
      out = nullptr;
      return true;
    }
    if (!value.IsText() || !ReferenceReader::Current) return false;
    Tracked* found = ReferenceReader::Current->Find(
        value.AsText(), [](Tracked* object) { return dynamic_cast<T*>(object) != nullptr; });
    out = found ? dynamic_cast<T*>(found) : nullptr;
    return found != nullptr;
  }
};

class TypeInfo;
template <class T>
const TypeInfo& TypeOf();

// How a member goes from an object to its copy. Specialise it for further types that hold references.
template <class T>
struct CopyTraits {
  static constexpr bool HoldsReferences = Described<T>;
  static void Copy(const T& from, T& to, const CopyMap& map) {
    to = from;
    if constexpr (Described<T>) {
      for (const auto& member : TypeOf<T>().Members) {
        if (member.Kind->HoldsReferences) member.Copy(&from, &to, map);
      }
    }
  }
};

template <class T>
struct CopyTraits<Ref<T>> {
  static constexpr bool HoldsReferences = true;
  static void Copy(const Ref<T>& from, Ref<T>& to, const CopyMap& map) {
    T* object = from.Get();
    to = object ? CastTracked<T>(map.CopyOf(object)) : nullptr;
  }
};

template <class T>
struct CopyTraits<std::vector<T>> {
  static constexpr bool HoldsReferences = CopyTraits<T>::HoldsReferences;
  static void Copy(const std::vector<T>& from, std::vector<T>& to, const CopyMap& map) {
    to = from;
    if constexpr (HoldsReferences) {
      for (size_t i = 0; i < from.size(); ++i) CopyTraits<T>::Copy(from[i], to[i], map);
    }
  }
};

}  // namespace Engine
