/*
 * Lets a developer pick a table, a row key and a column, shows that cell and mocks it. The table
 * contents are read once into state shared by all panels, while the cell's value comes from the
 * live row through the mock. The view holds the current key and column, so the lists are filled
 * first and the choice is read back afterwards. Mocking takes two steps: a value is recorded, then
 * ShowCell has it written into the row and displayed.
 */
#include "remote/debug/ConfigPanel.h"

#include <algorithm>

#include "foundation/log/LogManager.h"
#include "remote/debug/IConfigPanelView.h"

namespace Remote {

using List = IConfigPanelView::List;
using Input = IConfigPanelView::Input;

namespace {

// Kept for the whole run, also when the panel is made anew.
struct Shared {
  // Declared before Contents, whose initializer calls it; members are made in the order of
  // declaration.
  DebugAuspexMock Mock;
  std::vector<ConfigContent> Contents;  // by table name
  int CurrentIndex = 0;

  Shared() : Contents(Mock.GetAllConfigValues()) {
    std::sort(Contents.begin(), Contents.end(),
              [](const ConfigContent& a, const ConfigContent& b) { return a.Name < b.Name; });
    // Runs after the sort, since CurrentIndex must be the place in the sorted list; without
    // config_game the first table stays chosen.
    for (size_t i = 0; i < Contents.size(); ++i) {
      if (Contents[i].Name != "config_game") continue;
      std::reverse(Contents[i].Titles.begin(), Contents[i].Titles.end());
      CurrentIndex = static_cast<int>(i);
    }
  }
};

Shared& Common() {
  // Made at the first call, so the tables must be loaded before the first panel; rows loaded later
  // do not appear in the lists.
  static Shared shared;
  return shared;
}

constexpr Engine::Color Black{0, 0, 0, 1};
constexpr Engine::Color Red{1, 0, 0, 1};

}  // namespace

ConfigPanel::ConfigPanel(IConfigPanelView& view) : _view(view) {
  std::vector<std::string> tables;
  for (const ConfigContent& content : Common().Contents) tables.push_back(content.Name);
  _view.SetOptions(List::Config, tables);
  if (tables.empty()) return;
  _view.Choose(List::Config, Common().CurrentIndex);
  OnTableChosen(Common().CurrentIndex);  // the view does not have this panel yet
}

const ConfigContent& ConfigPanel::Table() const {
  static const ConfigContent none;
  const std::vector<ConfigContent>& contents = Common().Contents;
  return contents.empty() ? none : contents[Common().CurrentIndex];
}

void ConfigPanel::OnTableChosen(int index) {
  // With 3 tables an index of 7 becomes 2; with none the upper bound would be -1, so it is raised
  // to 0, as clamp needs bounds in order.
  Common().CurrentIndex = std::clamp<int>(index, 0, std::max<int>(0, static_cast<int>(Common().Contents.size()) - 1));
  _view.SetOptions(List::Item, Table().Items);
  TakeOnlyKey(Table().Items);
  _view.SetOptions(List::Value, Table().Titles);
  Table().Items.empty() ? _view.SetText(Input::Content, "") : ShowCell();
}

void ConfigPanel::OnFilterChanged(const std::string& text) {
  _view.SetTextColor(Input::ItemInput, Black);
  _view.SetOptions(List::Item, KeysBeginningWith(text));
}

void ConfigPanel::OnFilterEnded() {
  TakeOnlyKey(KeysBeginningWith(_view.Text(Input::ItemInput)));
  _view.Open(List::Item);
}

std::vector<std::string> ConfigPanel::KeysBeginningWith(const std::string& text) const {
  std::vector<std::string> keys;
  std::copy_if(Table().Items.begin(), Table().Items.end(), std::back_inserter(keys),
               [&](const std::string& key) { return key.starts_with(text); });
  return keys;
}

void ConfigPanel::TakeOnlyKey(const std::vector<std::string>& keys) {
  if (keys.size() == 1) _view.SetText(Input::ItemInput, keys.front());
}

void ConfigPanel::OnSearch() {
  _view.SetText(Input::ItemInput, _view.Chosen(List::Item));
  _view.SetTextColor(Input::ItemInput, Red);
  ShowCell();
}

void ConfigPanel::ShowCell() {
  if (!IsKeyKnown()) return;
  _view.SetText(Input::Content,
                Common().Mock.GetConfigItemValue(Table().Name, _view.Chosen(List::Item), _view.Chosen(List::Value)));
}

void ConfigPanel::OnClearItem() {
  _view.SetOptions(List::Item, Table().Items);
  _view.SetText(Input::ItemInput, "");
  _view.ClearCaption(List::Item);
  _view.SetText(Input::Content, "");
}

void ConfigPanel::OnEffectiveOnRunning() {
  if (!IsKeyKnown()) return;
  // This records the value alone; the ShowCell below has it written into the live row.
  Common().Mock.AddToMemoryCache(Table().Name, _view.Chosen(List::Item), _view.Chosen(List::Value),
                                 _view.Text(Input::Content));
  ShowCell();
}

void ConfigPanel::OnSerialize() {
  if (!IsKeyKnown()) return;
  Common().Mock.AddToLocalCache(Table().Name, _view.Chosen(List::Item), _view.Chosen(List::Value),
                                _view.Text(Input::Content));
  ShowCell();
}

void ConfigPanel::OnClearAll() { Common().Mock.ClearAllCache(); }
void ConfigPanel::OnClose() { _view.Hide(); }

// Looks in the whole table, not the filtered list, and so also catches a caption that OnClearItem
// has cleared.
bool ConfigPanel::IsKeyKnown() const {
  const std::vector<std::string>& keys = Table().Items;
  if (std::find(keys.begin(), keys.end(), _view.Chosen(List::Item)) != keys.end()) return true;
  Foundation::LogManager::LogFatal("未找到", nullptr, Foundation::LogModules::Auspex, Foundation::FatalLevel::P2);
  return false;
}

}  // namespace Remote
