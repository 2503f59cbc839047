#include "engine/template/ComponentTypes.h"

#include "engine/base/OrderedMap.h"
#include "engine/draw/DrawComponents.h"
#include "engine/input/BoxArea.h"
#include "engine/scene/Drawn.h"

namespace Engine {

namespace {
OrderedMap<std::string, const ComponentClass*>& Types() {
  static OrderedMap<std::string, const ComponentClass*> types;
  return types;
}
}  // namespace

void ComponentTypes::Add(std::string name, const ComponentClass& type) { Types().Set(name, &type); }

const ComponentClass* ComponentTypes::Find(std::string_view name) {
  const auto* found = Types().Find(name);
  return found ? *found : nullptr;
}

void RegisterEngineComponents() {
  RegisterDrawComponents();
  ComponentTypes::Register<BoxArea>("BoxArea", "Size");
  ComponentTypes::Register<SortingGroup>("SortingGroup");
}

}  // namespace Engine
