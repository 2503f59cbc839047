/*
 * Plays the configuration panel without a screen. PanelView remembers what the panel shows and
 * returns it when asked, and the test acts as the user by choosing options, filling inputs and
 * calling the panel's handlers. It then checks the view, the loaded rows and the record of mocked
 * cells. The tables have to be loaded before the panel is built, because its list of tables is
 * expected right after construction.
 */
#include <map>

#include "ConfigRows.h"
#include "RemoteFixture.h"
#include "ScriptedSubmodules.h"
#include "remote/debug/ConfigPanel.h"
#include "remote/debug/IConfigPanelView.h"

using namespace Remote;

namespace {

// A view without pictures.
class PanelView : public IConfigPanelView {
 public:
  void SetOptions(List list, const std::vector<std::string>& options) override {
    Options[list] = options;
    // A refilled list shows its first option, or nothing when it is empty.
    Captions[list] = options.empty() ? "" : options[0];
  }
  void Choose(List list, int index) override {
    Captions[list] = Options[list].at(index);
    // Only the choice of a table is reported to the panel; other choices are merely kept for it to
    // read through Chosen. An index outside the options throws at the line above.
    if (Panel && list == List::Config) Panel->OnTableChosen(index);
  }
  std::string Chosen(List list) const override { return Captions.at(list); }
  void ClearCaption(List list) override { Captions[list].clear(); }
  void Open(List) override {}
  void SetText(Input input, const std::string& text) override { Inputs[input] = text; }
  void SetTextColor(Input, Engine::Color) override {}
  std::string Text(Input input) const override { return Inputs.at(input); }
  void Hide() override {}

  // Set after construction, since the panel needs the view first. While it is null, Choose changes
  // the caption alone.
  ConfigPanel* Panel = nullptr;
  std::map<List, std::vector<std::string>> Options;
  std::map<List, std::string> Captions;
  std::map<Input, std::string> Inputs;
};

}  // namespace

TEST_F(RemoteFixture, TheConfigurationPanelMocksCells) {
  using List = IConfigPanelView::List;
  using Input = IConfigPanelView::Input;
  Write("tables/config_shop.csv", "Id,Name,Price\n,,\n,,\n1,small,10\n20,large,20\n");
  Write("tables/cms_game.csv", "Key,Value,U1\n,,\n,,\nlives,5,6\n");
  ScriptedEntry entry(Folder / "tables");
  entry.ReportAtOnce();
  QVAuspex::Instance().Initialize({{"config_shop", &RowType::Of<ShopRow>()}},
                                  {{"cms_game", &RowType::Of<SettingRow>()}}, nullptr, nullptr);
  PanelView view;
  ConfigPanel panel(view);
  view.Panel = &panel;
  EXPECT_EQ(view.Options[List::Config], (std::vector<std::string>{"cms_game", "config_shop"}));
  // The names are in alphabetical order, so index 1 is config_shop.
  view.Choose(List::Config, 1);
  // The key column Id is not offered for change.
  EXPECT_EQ(view.Options[List::Value], (std::vector<std::string>{"Name", "Price"}));
  view.Inputs[Input::ItemInput] = "2";
  panel.OnFilterChanged("2");
  EXPECT_EQ(view.Inputs[Input::ItemInput], "2");  // more may be typed
  // Ending the input completes "2" to the existing key 20.
  panel.OnFilterEnded();
  EXPECT_EQ(view.Inputs[Input::ItemInput], "20");
  view.Choose(List::Value, 1);
  panel.OnSearch();
  EXPECT_EQ(view.Inputs[Input::Content], "20");

  // Points at the loaded row itself, so changes made by the panel show without another look-up.
  const auto* row = static_cast<ShopRow*>(QVAuspex::Instance().GetRawMeta("config_shop", 20));
  view.Choose(List::Value, 0);
  view.Inputs[Input::Content] = "huge";
  // Changes the running row only: the record below lists Price but not "huge".
  panel.OnEffectiveOnRunning();
  EXPECT_EQ(row->Name, "huge");
  view.Choose(List::Value, 1);
  view.Inputs[Input::Content] = "25";
  // Changes the row and also enters the cell in the record.
  panel.OnSerialize();
  EXPECT_EQ(row->Price, 25);
  EXPECT_EQ(DebugAuspexMock().GetAllMemoryContentInfo(),
            "configs:\ntable:config_shop\n  item:20\n  title:Price,value:25\n\n\n");
  panel.OnClearAll();
  EXPECT_FALSE(DebugAuspexMock().ContainTable("config_shop"));

  panel.OnClearItem();
  EXPECT_EQ(view.Options[List::Item], (std::vector<std::string>{"1", "20"}));
  // No option leads to "3", so the caption is set directly to ask for a row that doesn't exist.
  view.Captions[List::Item] = "3";
  panel.OnEffectiveOnRunning();
  EXPECT_EQ(Log.Faults().back(), "Auspex - 未找到||P2");
}
