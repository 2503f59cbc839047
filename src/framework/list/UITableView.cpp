/*
 * Registers a table cell's two template fields under names that differ from the members' own.
 */
#include "framework/list/UITableView.h"

namespace Framework {

void UiTableViewCell::Describe(Engine::TypeBuilder<UiTableViewCell>& type) {
  type.Member("Bg", &UiTableViewCell::bg);
  type.Member("CellType", &UiTableViewCell::cellType);
}

}  // namespace Framework
