#include "app/dialogs/GameDialogs.h"
#include "app/kit/KitComponents.h"
#include "engine/device/WebPages.h"
#include "engine/draw/Screen.h"
#include "engine/script/Script.h"
#include "engine/template/ComponentTypes.h"
#include "framework/FrameworkComponents.h"
#include "framework/data/launch/LaunchManager.h"
#include "remote/RemoteFixture.h"
#include "remote/launch/BasicLaunchModule.h"
#include "remote/launch/GdprLaunchModule.h"

using Engine::Script;

namespace {

// The beginning of the game's start.
class Launcher : public Framework::LaunchManager {
 public:
  void SetupLaunchModulesAndTheirDependency() override {
    const auto consent = std::make_shared<Remote::GdprLaunchModule>();
    const auto basic = std::make_shared<Remote::BasicLaunchModule>();
    basic->DependentModules = {consent.get()};
    Modules = {basic, consent};
  }
};

struct Browser : Engine::WebPages {
  Browser() { SetCurrent(this); }
  ~Browser() override { SetCurrent(nullptr); }
  bool Open(const std::string& url) override {
    Opened.push_back(url);
    return true;
  }
  std::vector<std::string> Opened;
};

class ConsentTest : public RemoteFixture {
 protected:
  ConsentTest() {
    for (const auto& entry : std::filesystem::directory_iterator(VELMORA_BUILD_FOLDER "/package")) {
      const auto name = entry.path().filename();
      if (name != "resources") std::filesystem::create_symlink(entry.path(), Folder / "package" / name);
    }
    Server.Answer("/", TestSupport::HttpAnswer());
    Engine::Value::Object settings = Engine::Json::Parse(*Engine::Files::ReadText(SettingsPath)).AsObject();
    settings.Set("PrivacyPolicyUrl", "https://velmora.example/policy.html");
    settings.Set("TermsOfServiceUrl", "https://velmora.example/term.html");
    Engine::Files::WriteSafely(SettingsPath, Engine::Json::Write(settings));
    Engine::RegisterEngineComponents();
    Framework::RegisterFrameworkComponents();
    App::RegisterKitComponents();
    App::GameDialogs::Register();
  }
  ~ConsentTest() override { Engine::NativeDialogs::SetCurrent(nullptr); }

  // A launch of the program by a player from there.
  void LaunchIn(const std::string& country) {
    NewRun();
    Engine::DeviceProfile profile;
    profile.SettingsCountry = country;
    Engine::DeviceProfile::SetCurrent(profile);
    _launcher = std::make_unique<Launcher>();
    _launcher->Start();
  }
  static bool IsStarted() { return Framework::LaunchManager::AllDone(); }

  const std::string SettingsPath = Folder / "package/resources/BasicModuleConfig/InfrastructureConfig.json";
  Browser Pages;

 private:
  std::unique_ptr<Launcher> _launcher;
};

}  // namespace

TEST_F(ConsentTest, APlayerInAConsentRegionIsAskedOnce) {
  LaunchIn("DE");
  EXPECT_EQ(Script(R"(
    expect Dialog "Privacy Policy Updates"
    tap Link1
    tap Link2
    wait 5
    expect Dialog
  )")
                .Play(),
            "");
  EXPECT_EQ(Pages.Opened,
            (std::vector<std::string>{"https://velmora.example/policy.html", "https://velmora.example/term.html"}));
  EXPECT_FALSE(IsStarted());
  EXPECT_TRUE(Server.Requests().empty());
  EXPECT_EQ(Script("tap \"CONTINUE\"\nexpect no Dialog").Play(), "");
  EXPECT_TRUE(StepUntil(IsStarted));
  EXPECT_TRUE(StepUntil([&] { return !Server.Requests("/es").empty(); }));

  LaunchIn("DE");
  EXPECT_TRUE(StepUntil(IsStarted));
}

TEST_F(ConsentTest, NobodyElseIsAsked) {
  LaunchIn("US");
  EXPECT_TRUE(StepUntil(IsStarted));
}

TEST_F(ConsentTest, ADialogThatNobodyCanSeeAnswersItself) {
  Engine::Screen::Instance().SetDrawing(false);
  LaunchIn("FR");
  EXPECT_EQ(Script("expect Dialog\nexpect no Dialog").Play(), "");
  EXPECT_TRUE(StepUntil(IsStarted));
  Engine::Screen::Instance().SetDrawing(true);
}
