/*
 * Ties an event to component methods given by name. FromValue finds a component for each text
 * through the current ReferenceReader and stores it with the method's name. A call of the event
 * looks each method up in the target's class and runs it guarded, then turns to the listeners
 * added by code.
 */
#include "engine/scene/BoundEvent.h"

#include "engine/base/Log.h"

namespace Engine {

void BoundEvent::operator()() {
  const auto calls = _calls;  // a listener may end the object that holds this event
  // Copies just the base part, with the listeners added by code, because this object may be gone
  // when their turn comes.
  const auto added = static_cast<const Event<>&>(*this);
  for (const Call& call : calls) {
    Component* target = call.Target.Get();
    if (!target) continue;
    const ComponentClass& type = target->Class();
    const MethodInfo* method = type.Description().FindMethod(call.Method);
    if (method) Guarded(type.Name + "." + call.Method, method->BindTo(type.Self(target)));
  }
  Event<>(added).CallGuarded("event");
}

Value ValueTraits<BoundEvent>::ToValue(const BoundEvent& event) {
  Value::List names;
  for (const auto& call : event.Calls()) names.push_back(call.Method);
  return names;
}

bool ValueTraits<BoundEvent>::FromValue(const Value& value, BoundEvent& out) {
  // A single text is handled as a list of one.
  const Value::List one{value};
  std::vector<BoundEvent::Call> calls;
  for (const Value& name : value.IsList() ? value.AsList() : one) {
    // "Method", "Class.Method" or "path:Class.Method"
    const std::string& text = name.AsText();
    const size_t colon = text.rfind(':');
    // "panel/ok:Button.Press" leaves "Button.Press" here and "Press" as the method. Without a
    // colon or dot, npos + 1 wraps to 0 and the whole text stays.
    const std::string call = text.substr(colon + 1);  // all of it without a colon
    const size_t dot = call.find('.');
    const std::string method = call.substr(dot + 1);
    const auto suits = [&](Tracked* object) {
      auto* component = dynamic_cast<Component*>(object);
      if (!component || (dot != std::string::npos && component->Class().Name != call.substr(0, dot))) return false;
      return component->Class().Description().FindMethod(method) != nullptr;
    };
    ReferenceReader* reader = ReferenceReader::Current;
    if (!reader || method.empty()) return false;
    Tracked* found = colon == std::string::npos ? reader->FindAbove(suits) : reader->Find(text.substr(0, colon), suits);
    if (!found) return false;
    calls.push_back({dynamic_cast<Component*>(found), method});
  }
  // Set only when every name has been resolved; a failure above leaves the old calls in place.
  out.SetCalls(std::move(calls));
  return true;
}

void CopyTraits<BoundEvent>::Copy(const BoundEvent& from, BoundEvent& to, const CopyMap& map) {
  std::vector<BoundEvent::Call> calls;
  for (const auto& call : from.Calls()) {
    // Calls whose target is gone are left out of the copy.
    if (Component* target = call.Target.Get()) {
      calls.push_back({static_cast<Component*>(map.CopyOf(target)), call.Method});
    }
  }
  to.SetCalls(std::move(calls));
}

}  // namespace Engine
