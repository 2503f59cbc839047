#pragma once

#include <mutex>
#include <string>
#include <type_traits>

#include "engine/base/Tracked.h"
#include "engine/device/AppEvents.h"
#include "foundation/pattern/TypeName.h"

namespace Foundation {

// How single managers are found in the loaded scenes and made on a scene object of their own that survives scene
// loads. Managers without a view need no scene; the drawing side specialises this for its components.
template <class Base>
struct SceneHome {
  template <class T>
  static T* Find() {
    return nullptr;
  }
  template <class T>
  static T* Create(const std::string& /*name*/) {
    return new T;
  }
};

// Base of the managers that belong to the main thread and its frames. The one instance is looked for in the scenes and
// made when there is none. Managers that are scene components derive from Framework::ComponentSingleton.
template <class T, class Base = Engine::Tracked>
class MonoSingleton : public Base {
 public:
  // Null once the application quits, unless there was an instance by then that still exists.
  static T* Instance() {
    if (Engine::AppEvents::Instance().IsQuitting()) return _instance.Get();
    std::lock_guard lock(_lock);
    if (_instance) return _instance.Get();
    _instance = SceneHome<Base>::template Find<T>();
    if (!_instance) {
      const std::string fullName = NameOf(typeid(T));
      _instance = SceneHome<Base>::template Create<T>(fullName.substr(fullName.rfind(':') + 1) + " [Singleton]");
      static_cast<MonoSingleton*>(_instance.Get())->OnCreate();
    }
    return _instance.Get();
  }

  // For callers that only want the instance to exist.
  void WakeUp() {}

  // Forgets the instance, as a new run of the program would. For tests that play several runs.
  static void Reset() {
    if constexpr (HasNoScene) {
      if (_instance) static_cast<MonoSingleton*>(_instance.Get())->OnClean();
      delete _instance.Get();
    }
    _instance = nullptr;
  }

  // Hooks. Scene components are told of the last two by their scene.
  virtual void OnCreate() {}  // only for an instance that was made, not for one that was found
  virtual void OnClean() {}
  virtual void OnDestroyed() { OnClean(); }
  virtual void OnQuit() {}

 protected:
  MonoSingleton() {
    if constexpr (HasNoScene) Engine::AppEvents::Instance().Quitting.Add(Engine::Bind(this, &MonoSingleton::OnQuit));
  }

 private:
  static constexpr bool HasNoScene = std::is_same_v<Base, Engine::Tracked>;
  static inline std::recursive_mutex _lock;
  static inline Engine::Ref<T> _instance;
};

}  // namespace Foundation
