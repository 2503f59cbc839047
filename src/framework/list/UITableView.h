#pragma once

#include "engine/base/Event.h"
#include "framework/list/BaseScrollCell.h"
#include "framework/list/UiScrollView.h"

namespace Framework {

class UiTableViewCell : public Engine::Component {
 public:
  Engine::Ref<Engine::SpriteView> bg;  // its drawn size is the cell's
  int cellType = 0;

  virtual void InitUi(const BaseScrollCellMeta::Ptr& /*meta*/) {}
  Engine::Vec2 GetSize() const { return bg ? bg->Size() : Engine::Vec2{}; }
  int GetCallType() const { return cellType; }

  static void Describe(Engine::TypeBuilder<UiTableViewCell>& type);
};

// A scroll view whose owner tells others of the cells that it shows and takes away. It places none itself.
class UITableView : public UiScrollView {
 public:
  enum class ScrollDirection { Horizontal = 0, Vertical = 1 };
  using CellAction = Engine::Delegate<void(UiTableViewCell*, int)>;  // the cell and its index

  // An equal one is held once.
  void AddWillDisplayCellAction(const CellAction& action) { AddOnce(_willDisplayCellActions, action); }
  void RemoveWillDisplayCellAction(const CellAction& action) { _willDisplayCellActions.Remove(action); }
  void AddDidEndDisplayingCellAction(const CellAction& action) { AddOnce(_didEndDisplayingCellActions, action); }
  void RemoveDidEndDisplayingCellAction(const CellAction& action) { _didEndDisplayingCellActions.Remove(action); }

  void OnWillDisplayCellAction(UiTableViewCell* cell, int index) { _willDisplayCellActions(cell, index); }
  void OnDidEndDisplayingCellAction(UiTableViewCell* cell, int index) { _didEndDisplayingCellActions(cell, index); }

  static void Describe(Engine::TypeBuilder<UITableView>& type) { type.Base<UiScrollView>(); }

 private:
  using CellActions = Engine::Event<UiTableViewCell*, int>;
  static void AddOnce(CellActions& actions, const CellAction& action) {
    if (!actions.Contains(action)) actions.Add(action);
  }

  CellActions _willDisplayCellActions;
  CellActions _didEndDisplayingCellActions;
};

}  // namespace Framework
