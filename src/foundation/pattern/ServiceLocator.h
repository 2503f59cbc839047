#pragma once

#include <any>
#include <stdexcept>
#include <typeindex>
#include <unordered_map>

#include "foundation/pattern/TypeName.h"

namespace Foundation {

// Service objects by the interface that they serve. It does not own them.
class ServiceLocator {
 public:
  // Replaces an earlier service of that interface: RegisterService<IBoardService>(&board)
  template <class T>
  void RegisterService(T* service) {
    _services[typeid(T)] = service;
  }
  // Under a key chosen at run time. An object that is no such service shows when it is asked for.
  template <class T>
  void RegisterService(std::type_index key, T* service) {
    _services[key] = service;
  }

  template <class T>
  T* LocateService() const {
    const auto found = _services.find(typeid(T));
    if (found == _services.end()) throw std::out_of_range(NameOf(typeid(T)) + " 未注册！");
    return std::any_cast<T*>(found->second);
  }

 private:
  std::unordered_map<std::type_index, std::any> _services;
};

}  // namespace Foundation
