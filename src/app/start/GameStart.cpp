#include "app/start/GameStart.h"

#include "app/dialogs/GameDialogs.h"
#include "app/kit/KitComponents.h"
#include "app/start/PlainHome.h"
#include "app/start/VelmoraLaunchManager.h"
#include "engine/base/ThreadPool.h"
#include "engine/template/ComponentTypes.h"
#include "engine/web/WebClient.h"
#include "game/view/GameViewComponents.h"
#include "player/Ferrule.h"
#include "player/IReporter.h"
#include "remote/records/DMLoopThread.h"

namespace App {

namespace {

// The player's data wants to tell somebody what is won and spent.
class NoReporter : public Player::IReporter {
 public:
  void asset_get(int, const std::string&, int, int, const std::string&) override {}
  void asset_use(int, const std::string&, int, const std::string&) override {}
};

}  // namespace

void GameStart::RegisterComponents() {
  RegisterKitComponents();
  GameDialogs::Register();
  GameView::RegisterGameViewComponents();
  Engine::ComponentTypes::Register<PlainHome>("PlainHome");
}

Engine::Routine GameStart::Run() {
  static NoReporter reporter;
  Player::Ferrule::SetReporter(&reporter);
  VelmoraLaunchManager launch;
  launch.Start();
  co_await Engine::Until([] { return Framework::LaunchManager::AllDone(); });
}

void GameStart::End() {
  Engine::WebClient::Close();
  Remote::DMLoopThread::Instance().Close();
  Engine::ThreadPool::Finish();
}

}  // namespace App
