#pragma once

#include <mutex>
#include <stdexcept>

#include "foundation/pattern/TypeName.h"

namespace Foundation {

// Base of the plain managers: class AudioManager : public Singleton<AudioManager>. The one instance is made at
// first use, from whatever thread, and lives until the process ends.
template <class T>
class Singleton {
 public:
  static T& Instance() {
    std::lock_guard lock(_lock);
    if (!_instance) {
      _instance = new T;
      static_cast<Singleton*>(_instance)->OnCreate();
    }
    return *_instance;
  }

  // Forgets the instance, as a new run of the program would. For tests that play several runs.
  static void Reset() {
    std::lock_guard lock(_lock);
    delete _instance;
    _instance = nullptr;
  }

  Singleton(const Singleton&) = delete;
  Singleton& operator=(const Singleton&) = delete;

 protected:
  Singleton() {
    std::lock_guard lock(_lock);
    if (_instance) throw std::logic_error("This " + NameOf(typeid(T)) + " Singleton is not null !");
  }
  virtual ~Singleton() = default;

  virtual void OnCreate() {}

 private:
  // Re-entrant: a constructor or OnCreate may ask for the instance.
  static inline std::recursive_mutex _lock;
  static inline T* _instance = nullptr;
};

}  // namespace Foundation
