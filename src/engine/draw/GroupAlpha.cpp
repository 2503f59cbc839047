/*
 * Lists the enabled groups and reports each coming and going to DrawOrder; the list is never
 * destroyed, so groups disabled late in the program's end still find it.
 */
#include "engine/draw/GroupAlpha.h"

#include "engine/scene/DrawOrder.h"

namespace Engine {
namespace {

std::vector<GroupAlpha*>& Fades() {
  static auto& list = *new std::vector<GroupAlpha*>;
  return list;
}

}  // namespace

const std::vector<GroupAlpha*>& GroupAlpha::Running() { return Fades(); }

void GroupAlpha::OnEnabled() {
  Fades().push_back(this);
  DrawOrder::Change();
}

void GroupAlpha::OnDisabled() {
  std::erase(Fades(), this);
  DrawOrder::Change();
}

void GroupAlpha::Describe(TypeBuilder<GroupAlpha>& type) { type.Members<&GroupAlpha::_alpha>(); }

}  // namespace Engine
