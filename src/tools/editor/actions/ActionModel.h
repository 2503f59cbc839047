#pragma once

#include <string>

namespace Tools {

enum class ActionType { Delete = 0, Move = 5, AddTile = 10, AddStackTower = 11, AddDebuff = 12 };

// The section of the palette that shows it.
enum class ActionGroupType { Basic = 0, Normal = 1, Debuff = 2, Blocker = 3, Function = 4 };

// Something that a click on the editor's board can do.
class ActionModel {
 public:
  ActionModel(Tools::ActionType type, ActionGroupType group) : ActionType(type), GroupType(group) {}
  virtual ~ActionModel() = default;
  ActionModel(const ActionModel&) = delete;
  ActionModel& operator=(const ActionModel&) = delete;

  // Name of its picture in the atlas "Common".
  virtual std::string GetImagePath() const { return ActionType == Tools::ActionType::Delete ? "Editor_Delete" : ""; }

  const Tools::ActionType ActionType;
  const ActionGroupType GroupType;
  bool Selected = false;       // in the user's palette
  std::string CustomShortcut;  // the key that chooses it; empty: none
};

}  // namespace Tools
