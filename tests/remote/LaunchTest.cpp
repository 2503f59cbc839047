#include "ConfigRows.h"
#include "TableHost.h"
#include "engine/device/NativeDialogs.h"
#include "framework/data/launch/LaunchManager.h"
#include "player/launch/FerruleLaunchModule_Sync.h"
#include "remote/analytics/ServerLog.h"
#include "remote/debug/DebugAuspexMock.h"
#include "remote/launch/AuspexModule.h"
#include "remote/launch/BasicLaunchModule.h"
#include "remote/launch/GdprLaunchModule.h"
#include "standin/StandInServer.h"

using namespace Remote;
using Engine::Value;

namespace {

// The shared modules as the game starts them.
class Launcher : public Framework::LaunchManager {
 public:
  // DependentModules holds plain pointers, so the shared pointers in Modules have to keep the
  // modules alive. The chain runs consent, basic, tables, data, while the list is given in the
  // opposite order: the order of starting has to come from the links, not from the position.
  void SetupLaunchModulesAndTheirDependency() override {
    const auto consent = std::make_shared<GdprLaunchModule>();
    const auto basic = std::make_shared<BasicLaunchModule>();
    const auto tables = std::make_shared<AuspexModule>(TableMap{{"config_shop", &RowType::Of<ShopRow>()}},
                                                       TableMap{{"cms_game", &RowType::Of<SettingRow>()}}, nullptr);
    const auto data = std::make_shared<Player::FerruleLaunchModule_Sync>(
        Framework::Ferrule::Config{.PersistentFilePath = {},
                                   .MakeRoot = [] { return std::make_unique<Framework::RootAttr>(10000); },
                                   .MakeActions = [] { return std::make_unique<Framework::ActionCollection>(); }});
    basic->DependentModules = {consent.get()};
    tables->DependentModules = {basic.get()};
    data->DependentModules = {tables.get()};
    Modules = {data, tables, basic, consent};
  }
};

class LaunchTest : public RemoteFixture {
 protected:
  // The game ships version 10, the host has version 11.
  LaunchTest()
      : _servers({Folder / "host", AbSecret, EsSecret, "", 0}, [this](const Value& request) {
          // The lock is shared with HasEvent, which looks through the same list while requests may
          // still come in.
          std::lock_guard guard(_lock);
          for (const Value& event : request["content"]["events"].AsList()) _events.push_back(event);
        }) {
    const std::string head = "Id,Name,Price\n,,\n,,\n";
    const std::string settings = "Key,Value,U1\n,,\n,,\nlives,5,6\n";
    const Texts shipped{{"config_shop", head + "1,old,10\n"}};
    // Same row and price, another name. The index carries a digest of each text, so config_shop
    // counts as changed in version 11 and gets fetched.
    const Texts hosted{{"config_shop", head + "1,new,10\n"}};
    Zip(Folder / "package/config/RemoteCSV.zip", {{"Config/config_index.json", Index(10, shipped)},
                                                  {"Config/config_shop.csv", shipped.at("config_shop")},
                                                  {"CMS/cms_index.json", Index(10, {{"cms_game", settings}})},
                                                  {"CMS/cms_game.csv", settings}});
    Write("host/config/config_index.json", Index(11, hosted));
    Zip(Folder / "host/config/config_shop.zip", {{"config_shop.csv", hosted.at("config_shop")}});
    Write("host/cms/cms_index.json", Index(10, {}));
    Write("package/resources/ABTest/ABTestConfig.json",
          R"({"AbtestCode":1,"AbconfigId":"local","Features":[{"FeatureId":"f1","CombId":"base_f1"}]})");
    const Value::Object settingsFile{{"ConfigUrl", _servers.Address("/config/{version_name}")},
                                     {"CmsUrl", _servers.Address("/cms")},
                                     {"ABRequestUrl", _servers.Address("/ab/config")},
                                     {"ABSendActionUrl", _servers.Address("/ab/action")},
                                     {"ABSecret", AbSecret},
                                     {"EsUrl", _servers.Address("/es")},
                                     {"EsSecret", EsSecret},
                                     {"ConsoleLogType", 2},
                                     {"PrivacyPolicyUrl", "policy"},
                                     {"TermsOfServiceUrl", "terms"}};
    Write("package/resources/BasicModuleConfig/InfrastructureConfig.json", Engine::Json::Write(settingsFile));
    // The base fixture has already loaded its own settings; only a new run reads the file just
    // written.
    NewRun();
  }

  // Empty when no row 1 is found, so a failed load shows up as a plain mismatch.
  std::string ShopName() const {
    const auto* row = static_cast<const ShopRow*>(QVAuspex::Instance().GetRawMeta("config_shop", 1));
    return row ? row->Name : "";
  }
  bool HasEvent(const std::string& name) {
    std::lock_guard guard(_lock);
    return std::any_of(_events.begin(), _events.end(), [&](const Value& e) { return e["action"].AsText() == name; });
  }

  // Declared before the servers, whose handler uses both: they exist before the first request and
  // are destroyed after the last.
  std::mutex _lock;
  std::vector<Value> _events;
  TestSupport::StandInServer _servers;
};

// Holds the consent back until the test gives it.
struct PatientDialogs : Engine::NativeDialogs {
  PatientDialogs() { SetCurrent(this); }
  // Keeps the answer instead of calling it. Until then Pressed is null, which is how the test sees
  // that a dialog has been shown.
  void Show(const Engine::NativeDialog&, Engine::Action pressed) override { Pressed = std::move(pressed); }
  Engine::Action Pressed;
};

}  // namespace

TEST_F(LaunchTest, TheGameStartsWithTheNewestTablesAfterConsent) {
  Engine::DeviceProfile profile;
  profile.SettingsCountry = "DE";
  Engine::DeviceProfile::SetCurrent(profile);
  PatientDialogs dialogs;
  Launcher launcher;
  launcher.Start();
  ASSERT_TRUE(StepUntil([&] { return dialogs.Pressed != nullptr; }));
  // Gives the modules some frames in which they could send too early.
  Engine::FrameLoop::Instance().StepFor(1);
  EXPECT_EQ(_events.size(), 0u);  // nothing is sent before
  dialogs.Pressed();
  ASSERT_TRUE(StepUntil([] { return Framework::LaunchManager::AllDone(); }));
  EXPECT_EQ(ShopName(), "new");
  EXPECT_TRUE(std::filesystem::exists(Folder / "data/LinkRootAttr.buf"));
  for (const char* event : {"auspex_init", "auspex_finish", "launch_module_time", "launch_total_time"}) {
    EXPECT_TRUE(StepUntil([&] { return HasEvent(event); })) << event;
  }

  // Without any server it starts all the same, and with what a developer keeps.
  DebugAuspexMock().AddToLocalCache("config_shop", "1", "ColumnOfThePast", "5");
  // The edit before this one names a column that the table's head lacks; it must not spoil this
  // one.
  DebugAuspexMock().AddToLocalCache("config_shop", "1", "Name", "kept");
  Write("package/resources/BasicModuleConfig/InfrastructureConfig.json", "{}");
  NewRun();
  Launcher offline;
  // Nobody presses the dialog this time, so the launch has to finish without an answer.
  offline.Start();
  ASSERT_TRUE(StepUntil([] { return Framework::LaunchManager::AllDone(); }));
  EXPECT_EQ(ShopName(), "kept");
}
