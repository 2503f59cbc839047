/*
 * Starts the game and ends it. RunWith goes offline, loads the launch scene, starts the services,
 * sets the reporter and then runs the launch steps, waiting until they are done. Run does the same
 * with the game's own steps. Neither registers components, so RegisterComponents is a call of its
 * own.
 */
#include "app/start/GameStart.h"

#include "app/adverts/SimulatedAdverts.h"
#include "app/debug/DebugComponents.h"
#include "app/dialogs/GameDialogs.h"
#include "app/report/BiReporter.h"
#include "app/start/LogicBootstrap.h"
#include "app/start/LogicRunnable.h"
#include "engine/base/ThreadPool.h"
#include "engine/device/AppEvents.h"
#include "engine/device/NativeDialogs.h"
#include "engine/scene/Node.h"
#include "engine/scene/SceneLoader.h"
#include "engine/web/WebClient.h"
#include "game/view/GameViewComponents.h"
#include "kit/KitComponents.h"
#include "remote/records/DMLoopThread.h"
#include "uikit/UiKitComponents.h"
#include "uikit/events/GlobalVariable.h"

namespace App {

namespace {
std::string WhyRefused;

void StartServices() {
  Engine::Node* services = Engine::Node::Create("Services");
  services->Keep();
  services->AddComponent<LogicBootstrap>();
  services->AddComponent<LogicRunnable>();
}
}  // namespace

void GameStart::RegisterComponents() {
  UiKit::RegisterUiKitComponents();
  RegisterKitComponents();
  GameDialogs::Register();
  SimulatedAdverts::Register();
  RegisterDebugComponents();
  GameView::RegisterGameViewComponents();
}

Engine::Routine GameStart::Run(VelmoraLaunchManagerType type) {
  return RunWith(std::make_shared<VelmoraLaunchManager>(type));
}

Engine::Routine GameStart::RunWith(std::shared_ptr<Framework::LaunchManager> launch) {
  Engine::WebClient::SetOnline(false);  // until GdprLaunchModule has the player's consent
  Engine::SceneLoader::Load("LaunchScene");
  // The services start while the web is still off; the login in LogicBootstrap waits until it is
  // on.
  StartServices();
  UiKit::GlobalVariable::OnRuntimeInit();
  // Set before the steps start, so that what they give the player already has its reporter.
  Player::IReporter::SetCurrent(&BiReporter::Instance());
  launch->Start();
  // The pointer was passed by value and so lives in the coroutine: the launch manager stays alive
  // through this wait.
  co_await Engine::Until([] { return Framework::LaunchManager::AllDone(); });
}

void GameStart::Refuse(const std::string& why) {
  // Kept apart from the dialog, so that Refusal can still tell the reason later.
  WhyRefused = why;
  Engine::NativeDialogs::Current().Show({"Velmora", why, "CLOSE"}, [] { Engine::AppEvents::Instance().Close(); });
}

const std::string& GameStart::Refusal() { return WhyRefused; }

void GameStart::End() {
  Engine::WebClient::Close();
  Remote::DMLoopThread::Instance().Close();
  Engine::ThreadPool::Finish();
}

}  // namespace App
