/*
 * Builds its rows once at the start, then works out in each late update which of them lie in the
 * view. A row that comes in or goes out is reported through the table's two display actions. The
 * handlers added in OnStart answer these by keeping the set of shown indices, from which the text
 * is written.
 */
#include "uikit/gallery/GalleryTable.h"

#include <cmath>

namespace UiKit {

using Framework::UITableView;
using Framework::UiTableViewCell;

void GalleryTable::OnStart() {
  _table = Owner()->Get<UITableView>();
  _template = std::make_unique<ViewTemplateResource>("uikit/gallery/Row");
  // Without a table or template no row is made, so the loop in OnLateUpdate never touches a null
  // _table.
  if (!_table || !_template->Ready()) return;
  for (int i = 0; i < _count; ++i) AddRow(i);
  _table->AddWillDisplayCellAction(Engine::Bind(this, [this](UiTableViewCell*, int index) {
    _shown.insert(index);
    ShowRows();
  }));
  _table->AddDidEndDisplayingCellAction(Engine::Bind(this, [this](UiTableViewCell*, int index) {
    _shown.erase(index);
    ShowRows();
  }));
}

void GalleryTable::OnDestroyed() {
  if (_template) _template->Release();
}

void GalleryTable::AddRow(int index) {
  Engine::Node* node = _template->ExtraResource->Copy(_table->GetContentTransform());
  auto* cell = node->Get<UiTableViewCell>();
  const float height = cell->GetSize().Y;
  const float length = height * static_cast<float>(_count);
  // The content's length is known from the first row, as the rows share one height.
  if (index == 0) _table->SetContentSize({cell->GetSize().X, length});
  // Places count from the middle of the content, with the first row on top: 10 rows of height 40
  // make 400, so row 0 lies at 180 and row 9 at -180.
  node->SetLocalPosition({0, length / 2 - height * (static_cast<float>(index) + 0.5f)});
  node->GetInChildren<Engine::TextView>()->SetText("Row " + std::to_string(index + 1));
  _table->ScrollsMask->SetMaskAll(*node);
  _rows.push_back({cell});
}

void GalleryTable::OnLateUpdate() {
  for (size_t i = 0; i < _rows.size(); ++i) {
    auto& [cell, isShown] = _rows[i];
    const float place = cell->Owner()->LocalPosition().Y + _table->GetContentOffset().Y;
    // A row counts while a part of it is in view: with a view of 300 and a row of 40, its middle
    // must be less than 170 away.
    const bool isInside = std::abs(place) < (_table->GetViewSize().Y + cell->GetSize().Y) / 2;
    // Stores the new state and compares the old one, so only a change is reported.
    if (std::exchange(isShown, isInside) == isInside) continue;
    const int index = static_cast<int>(i);
    isInside ? _table->OnWillDisplayCellAction(cell, index) : _table->OnDidEndDisplayingCellAction(cell, index);
  }
}

void GalleryTable::ShowRows() {
  // With nothing shown the last words stay, and begin() is not read from an empty set.
  if (_shown.empty()) return;
  _text->SetText("Rows " + std::to_string(*_shown.begin() + 1) + " to " + std::to_string(*_shown.rbegin() + 1));
}

void GalleryTable::Describe(Engine::TypeBuilder<GalleryTable>& type) {
  type.Members<&GalleryTable::_text, &GalleryTable::_count>();
}

}  // namespace UiKit
