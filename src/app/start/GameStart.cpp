#include "app/start/GameStart.h"

#include "app/dialogs/GameDialogs.h"
#include "app/kit/KitComponents.h"
#include "app/kit/scenes/SceneActions.h"
#include "app/start/Managers.h"
#include "app/start/PlainHome.h"
#include "engine/template/ComponentTypes.h"
#include "foundation/log/ConsoleLogger.h"
#include "foundation/log/LogManager.h"
#include "foundation/system/QVFAppInfo.h"
#include "foundation/system/QVIDs.h"
#include "foundation/threading/Loom.h"
#include "foundation/timer/GrandTickTimer.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "game/view/GameViewComponents.h"
#include "player/Ferrule.h"
#include "player/IReporter.h"
#include "player/config/RawMetaMapperHelper.h"
#include "remote/config/QVAuspex.h"
#include "remote/launch/FerruleLaunchModule_Sync.h"
#include "remote/launch/GdprLaunchModule.h"

namespace App {

namespace {

// The player's data wants to tell somebody what is won and spent.
class NoReporter : public Player::IReporter {
 public:
  void asset_get(int, const std::string&, int, int, const std::string&) override {}
  void asset_use(int, const std::string&, int, const std::string&) override {}
};

// Nothing may be sent anywhere before.
Engine::Routine AwaitConsent() {
  Remote::GdprLaunchModule consent;
  co_await consent.DoLaunchCoroutine([](auto&, auto) {});
  co_await Engine::Until([&] { return consent.HasEnded(); });
}

}  // namespace

void GameStart::RegisterComponents() {
  RegisterKitComponents();
  GameDialogs::Register();
  GameView::RegisterGameViewComponents();
  Engine::ComponentTypes::Register<PlainHome>("PlainHome");
}

void GameStart::StartServices() {
  using Framework::InfrastructureConfigMgr;
  Foundation::QVIDs::Init();
  InfrastructureConfigMgr::Instance().Init();
  Foundation::QVFAppInfo::Init();
  Foundation::Loom::Initialize();
  Foundation::LogManager::Instance().AddLogger(
      std::make_shared<Foundation::ConsoleLogger>(InfrastructureConfigMgr::Instance().ConsoleLogType()));
  Foundation::GrandTickTimer::Instance();
  static NoReporter reporter;
  Player::Ferrule::SetReporter(&reporter);
}

Engine::Routine GameStart::Run() {
  co_await AwaitConsent();
  StartServices();
  auto& configuration = Remote::QVAuspex::Instance();
  configuration.Initialize(Player::RawMetaMapperHelper::GetConfigTables(), Player::RawMetaMapperHelper::GetCmsTables(),
                           nullptr, {});
  co_await Engine::Until([&] { return configuration.IsInitializeFinished(); });

  Remote::FerruleLaunchModule_Sync data(Player::Ferrule::GetConfig());
  co_await data.DoLaunchCoroutine([](auto&, auto) {});
  Managers::InitAll();
  SceneActions::GotoHomeScene();
}

}  // namespace App
