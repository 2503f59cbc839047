#include "engine/draw/GroupAlpha.h"

#include "engine/scene/DrawOrder.h"

namespace Engine {
namespace {

std::vector<GroupAlpha*>& List() {
  static auto& list = *new std::vector<GroupAlpha*>;
  return list;
}

}  // namespace

const std::vector<GroupAlpha*>& GroupAlpha::Running() { return List(); }

void GroupAlpha::OnEnabled() {
  List().push_back(this);
  DrawOrder::Change();
}

void GroupAlpha::OnDisabled() {
  std::erase(List(), this);
  DrawOrder::Change();
}

void GroupAlpha::Describe(TypeBuilder<GroupAlpha>& type) { type.Member("Alpha", &GroupAlpha::_alpha); }

}  // namespace Engine
