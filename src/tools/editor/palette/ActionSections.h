#pragma once

#include <vector>

#include "engine/draw/CanvasBox.h"
#include "tools/editor/actions/ActionModel.h"

namespace Tools {

// Lays buttons out in rows, the group of each below the last one. Its own box grows with them.
class ActionSections : public Engine::Component {
 public:
  // A copy of the button, in the section of that group.
  Engine::Node* Add(ActionGroupType group);

  void OnLateUpdate() override { Arrange(); }
  static void Describe(Engine::TypeBuilder<ActionSections>& type);

 private:
  void Arrange();

  std::vector<Engine::Ref<Engine::CanvasBox>> _sections;  // in the order of the groups
  std::string _button;                                    // address of its template
  Engine::Vec2 _cell;
  float _gap = 0;              // between two sections
  std::vector<int> _arranged;  // how many buttons each had
};

}  // namespace Tools
