#include "engine/scene/BoundEvent.h"

#include "engine/base/Log.h"

namespace Engine {

void BoundEvent::operator()() {
  const auto calls = _calls;  // a listener may end the object that holds this event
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
  const Value::List one{value};
  std::vector<BoundEvent::Call> calls;
  for (const Value& name : value.IsList() ? value.AsList() : one) {
    const std::string& text = name.AsText();
    // "path:Class.Method"; the reader gets "path:Class" or the method alone and answers the component.
    const std::string method = text.substr(text.find_last_of(".:") + 1);
    const auto hasMethod = [&](Tracked* object) {
      auto* component = dynamic_cast<Component*>(object);
      return component && component->Class().Description().FindMethod(method);
    };
    Tracked* found = ReferenceReader::Current ? ReferenceReader::Current->Find(text, hasMethod) : nullptr;
    if (!found) return false;
    calls.push_back({dynamic_cast<Component*>(found), method});
  }
  out.SetCalls(std::move(calls));
  return true;
}

void CopyTraits<BoundEvent>::Copy(const BoundEvent& from, BoundEvent& to, const CopyMap& map) {
  std::vector<BoundEvent::Call> calls;
  for (const auto& call : from.Calls()) {
    if (Component* target = call.Target.Get()) {
      calls.push_back({static_cast<Component*>(map.CopyOf(target)), call.Method});
    }
  }
  to.SetCalls(std::move(calls));
}

}  // namespace Engine
