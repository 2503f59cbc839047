#pragma once

#include <stdexcept>
#include <type_traits>
#include <typeindex>
#include <unordered_map>

#include "foundation/pattern/TypeName.h"

namespace Foundation {

// Service objects by the interface that they serve. It does not own them.
class ServiceLocator {
 public:
  // Replaces an earlier service of that interface: RegisterService<IBoardService>(&board)
  template <class T>
  void RegisterService(std::type_identity_t<T>* service) {
    _services[typeid(T)] = service;
  }

  // Throws when there is none.
  template <class T>
  T* LocateService() const {
    const auto found = _services.find(typeid(T));
    if (found == _services.end()) throw std::out_of_range(NameOf(typeid(T)) + " 未注册！");
    return static_cast<T*>(found->second);
  }

 private:
  std::unordered_map<std::type_index, void*> _services;
};

}  // namespace Foundation
