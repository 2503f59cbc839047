/*
 * Plays a developer's session with the config panel: the panel is opened first, two small tables
 * are loaded under it, and a script then finds a price, changes it and reads it back. The last
 * check goes past the panel to the raw row, so an edit that only changed the screen would fail.
 */
#include "app/debug/ConfigPanelView.h"
#include "app/debug/DebugComponents.h"
#include "engine/script/Script.h"
#include "engine/template/ComponentTypes.h"
#include "framework/FrameworkComponents.h"
#include "kit/KitComponents.h"
#include "remote/ConfigRows.h"
#include "remote/RemoteFixture.h"
#include "remote/ScriptedSubmodules.h"
#include "support/Folders.h"

using Remote::QVAuspex;
using Remote::RowType;

TEST_F(RemoteFixture, ADeveloperChangesACellByHand) {
  Engine::Folders::SetPackage(TestSupport::BuildFolder() + "/package");
  Engine::RegisterEngineComponents();
  Framework::RegisterFrameworkComponents();
  App::RegisterKitComponents();
  App::RegisterDebugComponents();
  std::string rows;
  // The price is ten times the key, so the value on screen tells which row was found: 290 must
  // show 2900.
  for (int id = 1; id <= 300; ++id) rows += std::to_string(id) + ",pack," + std::to_string(10 * id) + "\n";
  Write("tables/config_shop.csv", "Id,Name,Price\n,,\n,,\n" + rows);
  Write("tables/cms_game.csv", "Key,Value,U1\n,,\n,,\nlives,5,6\n");
  ScriptedEntry entry(Folder / "tables");
  entry.ReportAtOnce();

  const auto panel = Engine::RoutineRunner::Shared().Start(App::ConfigPanelView::Open());
  EXPECT_TRUE(panel.IsRunning());  // there is nothing to show yet
  QVAuspex::Instance().Initialize({{"config_shop", &RowType::Of<ShopRow>()}},
                                  {{"cms_game", &RowType::Of<SettingRow>()}}, nullptr, nullptr);
  // Backspace turns 299 into 29, which leaves 290 in the list but not 28. The 5 is typed behind
  // 2900, which makes 29005.
  EXPECT_EQ(Engine::Script(R"(
    expect Config "cms_game"
    expect Item/Caption "lives"
    tap Config
    tap "config_shop"
    tap Value
    tap "Price"
    expect Content "10"       # of the first key
    tap Item
    drag Options/Window 0 300
    wait 2                    # it springs back to the end
    tap "300"
    tap ItemSearchBtn
    expect Content "3000"

    tap ItemClearBtn
    tap ItemInput
    type 299
    key Backspace
    key Return                # opens the list of what begins with 29
    expect no "28"
    tap "290"
    tap ItemSearchBtn
    expect Content "2900"
    tap Content
    type 5
    tap EffectiveOnRunning
    tap ItemSearchBtn
    expect Content "29005"
    tap BtnClose
    expect no ConfigPanel
  )")
                .Play(),
            "");
  // The cast holds because config_shop was registered above with the row type of ShopRow.
  EXPECT_EQ(static_cast<ShopRow*>(QVAuspex::Instance().GetRawMeta("config_shop", 290))->Price, 29005);
}
