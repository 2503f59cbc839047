/*
 * Puts buttons into the section of their group and lays them out in a grid. Every late update
 * compares the number of buttons per section with that of the last layout and stops there if
 * nothing changed.
 */
#include "tools/editor/palette/ActionSections.h"

#include <algorithm>

#include "engine/asset/Catalogue.h"
#include "engine/scene/Node.h"

using Engine::Node;

namespace Tools {

Node* ActionSections::Add(ActionGroupType group) {
  _arranged.clear();  // it may take the place of one that is gone
  return Engine::Catalogue::Create(_button, _sections.at(static_cast<size_t>(group))->Owner());
}

void ActionSections::Arrange() {
  std::vector<int> counts;
  for (const auto& section : _sections) counts.push_back(section->Owner()->ChildCount());
  if (counts == _arranged) return;
  _arranged = counts;

  auto* box = Owner()->Get<Engine::CanvasBox>();
  // At least one column, even in a box narrower than a cell, as the column count is a divisor
  // below.
  const int columns = std::max(static_cast<int>(box->Size().X / _cell.X), 1);
  float height = 0;
  for (const auto& section : _sections) {
    const auto& buttons = section->Owner()->Children();
    section->Owner()->SetActive(!buttons.empty());
    if (buttons.empty()) continue;
    // Rounds up: 7 buttons in 3 columns take (7 + 2) / 3 = 3 rows.
    const int rows = (static_cast<int>(buttons.size()) + columns - 1) / columns;
    const float sectionHeight = static_cast<float>(rows) * _cell.Y;
    section->SetSize({box->Size().X, sectionHeight});
    section->SetAnchoredPosition({0, -height - sectionHeight / 2});
    for (int i = 0; i < static_cast<int>(buttons.size()); ++i) {
      // The centre of the cell, counted from the upper left corner: index 4 in 3 columns is at
      // {1.5, -1.5}.
      const Engine::Vec2 cell{static_cast<float>(i % columns) + 0.5f, -static_cast<float>(i / columns) - 0.5f};
      const Engine::Vec2 corner{static_cast<float>(columns) * _cell.X / -2, sectionHeight / 2};
      buttons[static_cast<size_t>(i)]->SetLocalPosition(corner + cell * _cell);
    }
    height += sectionHeight + _gap;
  }
  box->SetHeight(height - _gap);
}

void ActionSections::Describe(Engine::TypeBuilder<ActionSections>& type) {
  using T = ActionSections;
  type.Members<&T::_sections, &T::_button, &T::_cell, &T::_gap>();
}

}  // namespace Tools
