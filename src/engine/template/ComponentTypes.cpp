/*
 * Keeps one table from the names that templates use to component classes, filled by Add and read
 * by Find, and enters the engine's own classes in it.
 */
#include "engine/template/ComponentTypes.h"

#include "engine/base/OrderedMap.h"
#include "engine/draw/DrawComponents.h"
#include "engine/input/BoxArea.h"
#include "engine/input/SecondClickGuard.h"
#include "engine/input/TapByKey.h"
#include "engine/input/TextField.h"
#include "engine/motion/Animator.h"
#include "engine/motion/CutOut.h"
#include "engine/motion/Particles.h"
#include "engine/motion/TweenComponent.h"
#include "engine/scene/Drawn.h"
#include "engine/sound/SoundSource.h"
#include "engine/video/VideoPlayer.h"

namespace Engine {

namespace {
// Built on the first call, so registering works even while other statics are still being set up.
OrderedMap<std::string, const ComponentClass*>& Types() {
  static OrderedMap<std::string, const ComponentClass*> types;
  return types;
}
}  // namespace

// Only the address is kept, so `type` must outlive the table.
void ComponentTypes::Add(std::string name, const ComponentClass& type) { Types().Set(name, &type); }

const ComponentClass* ComponentTypes::Find(std::string_view name) {
  // The table holds pointers, so this is a pointer to one, and null for an unknown name.
  const auto* found = Types().Find(name);
  return found ? *found : nullptr;
}

void RegisterEngineComponents() {
  RegisterDrawComponents();
  // With this main member, a plain value under "BoxArea" sets its Size.
  ComponentTypes::Register<BoxArea>("BoxArea", "Size");
  ComponentTypes::Register<SecondClickGuard, SortingGroup, TweenComponent>();
  ComponentTypes::Register<Animator>("Animator", "Clips");
  ComponentTypes::Register<CutOut>("CutOut", "Rig");
  ComponentTypes::Register<Particles>("Particles", "Effect");
  ComponentTypes::Register<SoundSource>("SoundSource", "Clip");
  ComponentTypes::Register<TapByKey>("TapByKey", "Key");
  ComponentTypes::Register<TextField>("TextField", "Text");
  ComponentTypes::Register<VideoPlayer>();
}

}  // namespace Engine
