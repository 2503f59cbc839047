/*
 * Sets up the modules of the start and does the work before and after them. Each module is added
 * with those it depends on: consent, basic services, tables, tracking, player's data and managers
 * form a chain, from which popups, activity and story branch off. The modules defined here are
 * routines that end with Finish, while the short ones wrap a plain function. For the Game type the
 * home scene is prepared alongside the modules and opened after them.
 */
#include "app/start/VelmoraLaunchManager.h"

#include "app/push/LocalPushHandler.h"
#include "app/report/CustomAudienceProvider.h"
#include "app/start/CommonLaunchModules.h"
#include "app/start/GameStart.h"
#include "app/start/LaunchList.h"
#include "app/start/Managers.h"
#include "app/story/StoryGameInit.h"
#include "engine/draw/Screen.h"
#include "foundation/log/ConsoleLogger.h"
#include "foundation/system/QVIDs.h"
#include "foundation/threading/ResourcesUtil.h"
#include "framework/data/upgrade/UpgraderMgr.h"
#include "framework/settings/ApplicationSwitchManager.h"
#include "kit/background/TilePathHelper.h"
#include "kit/scenes/SceneActions.h"
#include "player/Ferrule.h"
#include "player/FerruleUpgradeModule.h"
#include "player/config/RawMetaMapperHelper.h"
#include "player/launch/FerruleLaunchModule_Sync.h"
#include "remote/analytics/AppsFlyerInfo.h"
#include "remote/analytics/ServerLog.h"
#include "remote/launch/AuspexModule.h"
#include "remote/launch/BasicLaunchModule.h"
#include "remote/launch/GdprLaunchModule.h"
#include "uikit/image/QVIconManager.h"
#include "uikit/screen/_Global.h"

namespace App {

using Player::RawMetaMapperHelper;

namespace {

// True once the start has been drawn, or when nothing is drawn at all. Without the second case a
// start without a screen could wait here forever.
bool IsStartShown() {
  const auto& screen = Engine::Screen::Instance();
  return screen.IsDrawn() || !screen.IsDrawing();
}

// Hands the game's services to the story before the MainStory list runs, since the story's own
// start relies on them. Finish comes last, after the home background has had its head start, so
// ResourcesModule is held back until then.
class MainStoryModule : public Framework::LaunchModule {
 public:
  MainStoryModule() : LaunchModule("MainStory") {}

 protected:
  Engine::Routine Launch() override {
    co_await Engine::NextFrame();  // the modules before have filled one
    UiKit::_Global::Init();
    UiKit::QVIconManager::Instance().Init();
    StoryGameInit::Init();
    LaunchList::Run(LaunchList::MainStory);
    co_await Engine::Until(&IsStartShown);  // home's pictures must not hold up that of the start
    // No callback is passed: the call is made to get the loading going, not for its result.
    TilePathHelper::GetHomeBgSprite(nullptr);
    co_await Engine::Seconds(0.1f);  // what it has begun to fetch goes first
    Finish();
  }
};

class ResourcesModule : public Framework::LaunchModule {
 public:
  ResourcesModule() : LaunchModule("ResourcesLoad") {}

 protected:
  Engine::Routine Launch() override {
    Managers::InitPools();
    co_await Engine::NextFrame();  // what comes after the last module fills a frame of its own
    Finish();
  }
};

// Runs beside the modules rather than as one of them, so no module waits for it.
Engine::Routine PrepareHome() {
  co_await Engine::Until(&IsStartShown);
  SceneActions::PrepareHomeScene();
}

// Changes data already loaded, which is why the Upgrade step depends on the data module.
void UpgradeSavedData() {
  Framework::UpgraderMgr upgrader;
  upgrader.AddUpgradeModule(std::make_shared<Player::FerruleUpgradeModule>());
  upgrader.DoUpgrade();
}

void ReportUser() {
  using Foundation::QVIDs;
  using Framework::ApplicationSwitchConst;
  // The switches are sent as 1 or 0. They are read from the switch manager, so this needs
  // InitSwitches to have run.
  const auto isOn = [](const char* key) {
    return Framework::ApplicationSwitchManager::Instance().IsSwitchOn(key) ? 1 : 0;
  };
  Remote::ServerLog::Log(Remote::Platform::ES, "upload_user_info",
                         {{"cuid", QVIDs::GetCUID()},
                          {"cuid_type", QVIDs::GetCUIDType()},
                          {"cuid_code", QVIDs::GetCUIDCode()},
                          {"gaid", QVIDs::GetGAID()},
                          {"gaid_code", QVIDs::GetGAIDCode()},
                          {"idfa", QVIDs::GetIDFA()},
                          {"idfv", QVIDs::GetIDFV()},
                          {"appsflyer_id", Remote::AttributionInfo::DeviceId()},
                          {"settings_music_switch_status", isOn(ApplicationSwitchConst::MusicKey)},
                          {"settings_sound_switch_status", isOn(ApplicationSwitchConst::SoundKey)},
                          {"settings_vibration_switch_status", isOn(ApplicationSwitchConst::VibrationKey)},
                          {"push_permission", LocalPushHandler::GetAuthStatus()}});
}

}  // namespace

VelmoraLaunchManager::VelmoraLaunchManager(VelmoraLaunchManagerType type) : _managerType(type) {
  // Set here because the setup below already writes to it.
  Logger = std::make_shared<Foundation::ConsoleLogger>(1);
}

void VelmoraLaunchManager::BeforeLaunch() {
  // The Editor type opens a scene of its own, and without a screen there is no home to prepare.
  const bool isShown = Engine::Screen::Instance().IsDrawing();
  if (isShown && _managerType == VelmoraLaunchManagerType::Game) {
    Engine::RoutineRunner::Shared().Start(PrepareHome(), "preparing the home scene");
  }
}

void VelmoraLaunchManager::SetupLaunchModulesAndTheirDependency() {
  Logger->LogInfo("Launch Manager Setup");
  using Dependencies = std::vector<Framework::LaunchModule*>;
  // Returns a plain pointer for use in the lists of later modules. Modules keeps the shared
  // pointer, so the plain one is valid as long as the module stays there. A module can therefore
  // depend only on those added above it, which rules out circles.
  const auto add = [this](auto module, Dependencies dependencies) {
    module->DependentModules = std::move(dependencies);
    Modules.push_back(module);
    return module.get();
  };
  const auto addShort = [&](const char* uid, std::function<void()> work, Dependencies dependencies) {
    return add(std::make_shared<ShortModule>(uid, std::move(work)), std::move(dependencies));
  };

  // Static because the tables module keeps on living after this method returns and is given this
  // address.
  static CustomAudienceProvider audience;
  auto* consent = add(std::make_shared<Remote::GdprLaunchModule>(), {});
  auto* basic = add(std::make_shared<Remote::BasicLaunchModule>(), {consent});
  auto* tables = add(std::make_shared<Remote::AuspexModule>(RawMetaMapperHelper::GetConfigTables(),
                                                            RawMetaMapperHelper::GetCmsTables(), &audience),
                     {basic});
  auto* tracking = add(std::make_shared<AppTrackingRequestLaunchModule>(), {tables});
  // Tracking already waits for the tables; naming them again states that the data needs them
  // itself.
  auto* data =
      add(std::make_shared<Player::FerruleLaunchModule_Sync>(Player::Ferrule::GetConfig()), {tracking, tables});
  addShort("Upgrade", UpgradeSavedData, {data});
  auto* managers = add(std::make_shared<CommonManagerLaunchModule>(), {data});
  addShort("UI", Managers::InitPopups, {managers});
  auto* events = addShort("Activity", [] { LaunchList::Run(LaunchList::Activity); }, {managers});
  auto* story = add(std::make_shared<MainStoryModule>(), {managers});
  // The maker of the advert module may be unset; the start then goes on without adverts, and no
  // other module depends on them.
  if (LaunchList::MakeAdverts) add(LaunchList::MakeAdverts(), {basic, tables, events});
  // Waits for the story, and through it for managers and data, but not for popups or adverts.
  add(std::make_shared<ResourcesModule>(), {basic, tables, story});
}

void VelmoraLaunchManager::AfterLaunch() {
  // Comes before the check of the type, so the Editor start is refused as well. Without the
  // player's data none of the steps below may run.
  if (!Player::Ferrule::IsStarted()) {
    return GameStart::Refuse("Velmora cannot unpack its files, so there is nothing to play yet. Is the disk full?");
  }
  if (_managerType != VelmoraLaunchManagerType::Game) return;
  // Home is opened first. LocalPushHandler::Init comes before ReportUser, which sends the push
  // permission.
  LaunchList::Run({{"GotoHomeScene", SceneActions::GotoHomeScene}, {"LaunchLocalPush", LocalPushHandler::Init}});
  LaunchList::Run(LaunchList::AfterLaunch);
  LaunchList::Run({{"ReportUserInfoToEs", ReportUser}});
  Foundation::ResourcesUtil::UnloadUnusedAsset(0);  // nothing later takes as much as reading all pictures at once
}

}  // namespace App
