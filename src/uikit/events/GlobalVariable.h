#pragma once

#include <map>
#include <memory>
#include <string>

#include "uikit/events/ShareEvent.h"

namespace UiKit {

// The events and variables that are known by a name. A name's first use makes its object and settles its type; when
// the last user leaves, the name is free again, and the object works on for whoever holds it.
class GlobalVariable {
 public:
  struct RefObject {
    int RefCount = 0;
    std::shared_ptr<ShareEvent<>> Value;
  };

  // Makes the caller a user until he releases it. Null when the name belongs to another type.
  template <class T>
  static std::shared_ptr<T> Load(const std::string& key) {
    const auto object = std::dynamic_pointer_cast<T>(Internal_Get<T>(key).Value);
    if (object) Internal_RefIncrease(*object);
    return object;
  }
  static void Release(const std::shared_ptr<ShareEvent<>>& variable) {
    if (variable) Internal_RefDecrease(*variable);
  }

  template <class T>
  static RefObject& Internal_Get(const std::string& key) {
    RefObject& entry = _buffer[key];
    if (!entry.Value) entry.Value = std::make_shared<T>(key);
    return entry;
  }
  // Both do nothing for an object whose name is free or another one's by now.
  static void Internal_RefIncrease(const ShareEvent<>& object);
  static void Internal_RefDecrease(const ShareEvent<>& object);
  static const std::map<std::string, RefObject>& Internal_GetAll() { return _buffer; }

  // Forgets everything. Called before the first scene.
  static void OnRuntimeInit() { _buffer.clear(); }

 private:
  static std::map<std::string, RefObject> _buffer;
};

}  // namespace UiKit
