#pragma once

#include <vector>

#include "engine/scene/Component.h"

namespace Engine {

// Fades everything drawn at and below its node together. Groups within groups multiply.
class GroupAlpha : public Component {
 public:
  float Alpha() const { return _alpha; }
  void SetAlpha(float alpha) { _alpha = alpha; }

  // All that are at work now.
  static const std::vector<GroupAlpha*>& Running();

  void OnEnabled() override;
  void OnDisabled() override;
  static void Describe(TypeBuilder<GroupAlpha>& type);

 private:
  float _alpha = 1;
};

}  // namespace Engine
