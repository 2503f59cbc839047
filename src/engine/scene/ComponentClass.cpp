/*
 * Turns type information into a class name without its namespace: "Engine::Button" becomes
 * "Button".
 */
#include "engine/scene/ComponentClass.h"

#include <cxxabi.h>

#include <cstdlib>

namespace Engine {

std::string Detail::ClassName(const std::type_info& type) {
  char* readable = abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr);
  std::string name = readable ? readable : type.name();
  // The demangler allocates with malloc; free also takes null.
  std::free(readable);
  return name.substr(name.rfind(':') + 1);
}

}  // namespace Engine
