/*
 * Shows a long list with a small fixed set of rows that are reused while the content scrolls. Show
 * takes the texts, sizes the content and places the rows; each late update places them again, and
 * a tapped row closes the list before it reports its option. A row remembers the index it shows,
 * so placing rows that have not changed costs next to nothing.
 */
#include "app/debug/OptionList.h"

#include <cmath>

#include "engine/scene/Node.h"
#include "engine/text/TextView.h"
#include "framework/component/UiButton.h"

using namespace Engine;

namespace App {

void OptionList::Show(std::vector<std::string> options, Delegate<void(int)> chosen) {
  _options = std::move(options);
  _chosen = std::move(chosen);
  Owner()->SetActive(true);
  if (_rows.empty()) MakeRows();
  // Without this, PlaceRows would take a row with the same index as up to date and leave the text
  // of the previous options in it.
  for (Row& row : _rows) row.Index = -1;
  _scroll->SetContentSize({0, static_cast<float>(_options.size()) * _sample->Size().Y});
  PlaceRows();
}

void OptionList::Close() { Owner()->SetActive(false); }

void OptionList::MakeRows() {
  // One row more than fits, for when the upper and lower rows are both cut: a view of 800 with
  // rows of 80 gives 10 + 1 = 11.
  const int count = static_cast<int>(std::ceil(_scroll->GetViewSize().Y / _sample->Size().Y)) + 1;
  _rows.resize(static_cast<size_t>(count));
  for (Row& row : _rows) {
    row.Place = _sample->Owner()->Copy(_scroll->GetContentTransform());
    // The button keeps a reference to its row, so _rows must not be resized after this. The index
    // is read at the tap, as the row may show another option by then.
    row.Place->Get<Framework::UiButton>()->OnClick = Bind(this, [this, &row] { Choose(row.Index); });
  }
}

// The content's middle is where the scroll view has moved it; rows follow each other down from its upper edge.
void OptionList::PlaceRows() {
  const float height = _sample->Size().Y;
  const float view = _scroll->GetViewSize().Y;
  const float top = std::max(static_cast<float>(_options.size()) * height, view) / 2;
  // How much content lies above the view. With 100 options of 80, top is 4000; at offset 0 a view
  // of 800 has 4000 - 400 = 3600 above it, so the first row shows option 45.
  const float above = top + _scroll->GetContentOffset().Y - view / 2;
  const int first = std::max(static_cast<int>(above / height), 0);
  const int count = static_cast<int>(_rows.size());
  for (int i = first; i < first + count; ++i) {
    // The remainder ties an option to one row as long as it stays in view: with 11 rows option 45
    // is in row 1, and scrolling on by one refills just that row, with option 56.
    Row& row = _rows[static_cast<size_t>(i % count)];
    if (row.Index == i) continue;
    row.Index = i;
    const bool isUsed = i < static_cast<int>(_options.size());
    row.Place->SetActive(isUsed);
    if (!isUsed) continue;
    row.Place->SetLocalPosition({0, top - (static_cast<float>(i) + 0.5f) * height});
    row.Place->GetInChildren<TextView>()->SetText(_options[static_cast<size_t>(i)]);
  }
}

void OptionList::Choose(int index) {
  Close();
  if (_chosen) _chosen(index);
}

void OptionList::Describe(TypeBuilder<OptionList>& type) {
  using T = OptionList;
  type.Members<&T::_scroll, &T::_sample, &T::Close>();
}

}  // namespace App
