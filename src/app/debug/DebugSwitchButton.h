#pragma once

#include <vector>

#include "app/debug/DraggedButton.h"

namespace App {

// Opens the column of buttons beside it, towards the middle of the screen. It stays where it was left.
class DebugSwitchButton : public DraggedButton {
 public:
  void OnCreated() override;
  void ShowButtons(bool isShown);

  static void Describe(Engine::TypeBuilder<DebugSwitchButton>& type);

 protected:
  void OnTapped() override;
  void OnDropped() override;

 private:
  void SetSwitchButtonPos();      // into the screen, and remembered
  void SetAllButtonsPosOffset();  // the column
  void PlaceButtons(bool fromLeft, bool fromTop);

  Engine::Ref<Engine::Node> _allButtons;
  Engine::Vec2 _cellSize;
  Engine::Vec2 _spacing;
};

}  // namespace App
