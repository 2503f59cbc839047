/*
 * Keeps the option texts and shows one in the caption; Open hands the list a copy of them, and a
 * pick comes back through Choose as an index.
 */
#include "app/debug/Dropdown.h"

namespace App {

void Dropdown::SetOptions(std::vector<std::string> options) {
  _options = std::move(options);
  _caption->SetText(_options.empty() ? "" : _options.front());
}

void Dropdown::Choose(int index) {
  // An index outside the options throws here, before Chosen hears of it.
  _caption->SetText(_options.at(static_cast<size_t>(index)));
  if (Chosen) Chosen(index);
}

void Dropdown::Open() { _list->Show(_options, Bind(this, &Dropdown::Choose)); }

void Dropdown::Describe(Engine::TypeBuilder<Dropdown>& type) {
  using T = Dropdown;
  type.Members<&T::_caption, &T::_list, &T::Open>();
}

}  // namespace App
