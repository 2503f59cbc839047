#pragma once

#include <string>
#include <vector>

#include "engine/base/Event.h"
#include "engine/base/References.h"
#include "engine/scene/Component.h"

namespace Engine {

// An event whose listeners a template may name: a button's click, the end of a tween, a moment of a clip.
// As a described field it reads "Method" (the nearest component upwards that describes such a method),
// "Class.Method", "path/to/object:Method" or a list of them. Code may add further listeners.
class BoundEvent : public Event<> {
 public:
  struct Call {
    Ref<Component> Target;
    std::string Method;
  };

  void operator()();  // the named ones first; a failing one ends only itself
  const std::vector<Call>& Calls() const { return _calls; }
  void SetCalls(std::vector<Call> calls) { _calls = std::move(calls); }

 private:
  std::vector<Call> _calls;
};

template <>
struct ValueTraits<BoundEvent> {
  static Value ToValue(const BoundEvent& event);
  static bool FromValue(const Value& value, BoundEvent& out);
};

// A copy keeps the named listeners, led to the copied objects, and none of those that code has added.
template <>
struct CopyTraits<BoundEvent> {
  static constexpr bool HoldsReferences = true;
  static void Copy(const BoundEvent& from, BoundEvent& to, const CopyMap& map);
};

}  // namespace Engine
