/*
 * Connects the dropdowns, fields and buttons of a node tree to a ConfigPanel. What the developer
 * does goes to that object through the handlers set in OnCreated, and it acts back on the controls
 * through the IConfigPanelView methods. The controls are looked up by name at each use, so
 * renaming a node breaks the link.
 */
#include "app/debug/ConfigPanelView.h"

#include "app/debug/Dropdown.h"
#include "engine/asset/Catalogue.h"
#include "engine/input/TextField.h"
#include "engine/scene/Node.h"
#include "engine/text/TextView.h"
#include "framework/component/UiButton.h"
#include "remote/config/QVAuspex.h"

using namespace Engine;
using Remote::ConfigPanel;

namespace App {

// Waits until the configuration is initialized before it creates the panel. If the catalogue
// yields none, nothing happens.
Routine ConfigPanelView::Open() {
  co_await Until([] { return Remote::QVAuspex::Instance().IsInitializeFinished(); });
  if (Node* panel = Catalogue::Create("Debug/ConfigPanel")) panel->Keep();
}

void ConfigPanelView::OnCreated() {
  // Set before the panel exists, because the ConfigPanel constructor is given this view and may
  // already choose a table. During that call _panel is still null, hence the check.
  At(List::Config).Chosen = [this](int index) {
    if (_panel) _panel->OnTableChosen(index);
  };
  _panel = std::make_unique<ConfigPanel>(*this);
  for (const List list : {List::Item, List::Value}) At(list).Chosen = [this](int) { _panel->OnCellChosen(); };
  At(Input::ItemInput).Changed.Add(Bind(this, [this] { _panel->OnFilterChanged(At(Input::ItemInput).Text()); }));
  // Typing can also end while the panel is hidden, and such an end is ignored.
  At(Input::ItemInput).Ended.Add(Bind(this, [this] {
    if (Owner()->ActiveInTree()) _panel->OnFilterEnded();
  }));
  // Binds a button to a ConfigPanel method without arguments. The node and its UiButton must exist
  // under that name.
  const auto bind = [this](const char* button, void (ConfigPanel::*action)()) {
    Owner()->Find(button)->Get<Framework::UiButton>()->OnClick = Bind(this, [this, action] { (*_panel.*action)(); });
  };
  bind("Item/ItemSearchBtn", &ConfigPanel::OnSearch);
  bind("Item/ItemClearBtn", &ConfigPanel::OnClearItem);
  bind("EffectiveOnRunning", &ConfigPanel::OnEffectiveOnRunning);
  bind("Serialize", &ConfigPanel::OnSerialize);
  bind("Check", &ConfigPanel::OnCheck);
  bind("ClearAll", &ConfigPanel::OnClearAll);
  bind("BtnClose", &ConfigPanel::OnClose);
}

Dropdown& ConfigPanelView::At(List list) const {
  const char* name = list == List::Config ? "Config" : list == List::Item ? "Item" : "Value";
  return *Owner()->Find(name)->Get<Dropdown>();
}

TextField& ConfigPanelView::At(Input input) const {
  return *Owner()->Find(input == Input::Content ? "Content" : "Item/ItemInput")->Get<TextField>();
}

void ConfigPanelView::SetOptions(List list, const std::vector<std::string>& options) { At(list).SetOptions(options); }
void ConfigPanelView::Choose(List list, int index) { At(list).Choose(index); }
std::string ConfigPanelView::Chosen(List list) const { return At(list).Caption(); }
void ConfigPanelView::ClearCaption(List list) { At(list).ClearCaption(); }
void ConfigPanelView::Open(List list) { At(list).Open(); }
void ConfigPanelView::SetText(Input input, const std::string& text) { At(input).SetText(text); }
void ConfigPanelView::SetTextColor(Input input, Color color) { At(input).View()->SetColor(color); }
std::string ConfigPanelView::Text(Input input) const { return At(input).Text(); }
void ConfigPanelView::Hide() { Owner()->SetActive(false); }

}  // namespace App
