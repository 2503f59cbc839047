/*
 * Sets up the logger, HTTP, storage and game server services, and then logs in to the game server
 * in the background. OnStart does the set-up in one go; the login is a routine that first waits
 * for the web to be switched on. From then on events carry the id of the game server's user.
 */
#include "app/start/LogicBootstrap.h"

#include "engine/base/Files.h"
#include "engine/web/WebClient.h"
#include "foundation/log/LogManager.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "remote/analytics/EsAppCommonFields.h"
#include "services/gameserver/Gs.h"
#include "services/gameserver/GsService.h"
#include "services/http/Http.h"
#include "services/http/HttpService.h"
#include "services/logger/Logger.h"
#include "services/logger/LoggerService.h"
#include "services/storage/Storage.h"
#include "services/storage/StorageService.h"

namespace App {

namespace {
void Log(const std::string& message) { Foundation::LogManager::LogInfo("[Logic] [LogicBootstrap] " + message); }
}  // namespace

Engine::Value::Object LogicBootstrap::LogicEsCommonFieldsProvider::EsCommonFields() {
  const Services::GsUser user = Services::Gs::GetUserInfo();
  // Events sent before there is a user still have the field, with an empty text.
  return {{"bp_user_id", user ? user->Id : ""}};
}

void LogicBootstrap::OnStart() {
  Log("Start");
  auto& settings = Framework::InfrastructureConfigMgr::Instance();
  // GameServerUrl is read from these settings further down, so they have to be ready by then.
  settings.Init();  // the launch steps may not have come to it yet
  const std::string folder = Engine::Folders::Persistent().string();
  Services::Boot& boot = Services::Boot::Instance();
  boot.Use(Services::Logger::Pattern, std::make_shared<Services::LoggerService>(folder + "/logic"));
  boot.Use(std::regex(Services::Http::Pattern), std::make_shared<Services::HttpService>());
  boot.Use(Services::Storage::Pattern, std::make_shared<Services::StorageService>(folder + "/logic-storage"));
  boot.Use(Services::Gs::Pattern, std::make_shared<Services::GsService>(settings.GameServerUrl()));
  Remote::EsAppCommonFields::RegisterProvider(std::make_shared<LogicEsCommonFieldsProvider>());
  Log("Done");
  // Comes last, because the login uses the services registered above.
  StartRoutine(OnBootstrap());
}

Engine::Routine LogicBootstrap::OnBootstrap() {
  Log("OnBootstrap");
  // GameStart switches the web off at the start, so this wait holds the login back until the
  // player has consented.
  co_await Engine::Until(&Engine::WebClient::IsOnline);
  // Lives in the coroutine, so the reference given to AutoLogin stays valid while the login is
  // under way.
  Services::Atomic<Services::Result> answer;
  co_await Services::Gs::AutoLogin(answer);
  const Services::Result login = answer.Get();
  // A login that fails is logged like one that succeeds; the routine ends either way and does not
  // try again.
  Log("Gs.AutoLogin [" + std::to_string(login.Errno) + "] " + login.Errmsg + " " + login.Data.ToJson());
  Log("OnBootstrap Done");
}

}  // namespace App
