/*
 * Drives each list of records with two coroutines that share one Run: Play waits for a record's
 * finish before it starts the next, WatchOver sleeps and then reports a list that still hangs. A
 * run stays in _runs until Play gets to its end or Release drops it.
 */
#include "game/view/replay/ActionHandler.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "foundation/log/FailureGuard.h"
#include "foundation/log/LogModules.h"
#include "foundation/threading/CoroutineUtil.h"
#include "game/view/replay/ActionHandlerFactory.h"

using Engine::Action;
using Engine::Routine;
using Foundation::CoroutineUtil;

namespace GameView {

namespace {
// Counts from the start of the list, not anew for each record.
constexpr float SecondsUntilCheck = 30;

constexpr Foundation::FailureGuard TryStep{"动画执行异常", "VelmoraView", Foundation::FatalLevel::P2};
}  // namespace

struct ActionHandler::Run {
  GameCore::ActionList Actions;
  size_t Next = 0;  // the record that is played after the present one
  Action Failed;
  bool IsStuck = false;
  Engine::RoutineHandle Playing;
  Engine::RoutineHandle Watching;
};

void ActionHandler::HandleActions(GameCore::ActionList actions, GameViewService& service, Action allDone,
                                  Action failed) {
  const auto run = std::make_shared<Run>();
  run->Actions = std::move(actions);
  run->Failed = std::move(failed);
  _runs.push_back(run);
  run->Playing = CoroutineUtil::StartCoroutine(Play(run, service, std::move(allDone)));
  // Play may have come to its end inside StartCoroutine, and then there is nothing left to watch.
  if (run->Playing.IsRunning()) run->Watching = CoroutineUtil::StartCoroutine(WatchOver(run));
}

Routine ActionHandler::Play(RunPtr run, GameViewService& service, Action allDone) {
  bool isShown = true;
  while (isShown && run->Next < run->Actions.size()) {
    GameCore::ITileActionModel& action = *run->Actions[run->Next++];
    const Engine::Wait finished = Engine::Told([&](const Action& finish) {
      isShown = TryStep(
          [&] { ActionHandlerFactory::GetHandler(action.GetActionType()).HandleAction(action, service, finish); });
      // After a throw nobody else would end the wait below.
      if (!isShown) finish();
    });
    co_await finished;
  }
  run->Watching.Stop();
  // Taken out before the callback, which thus finds this run no longer counted.
  std::erase(_runs, run);
  TryStep(isShown ? allDone : run->Failed);
}

Routine ActionHandler::WatchOver(std::weak_ptr<Run> watched) {
  co_await Engine::Seconds(SecondsUntilCheck);
  const RunPtr run = watched.lock();
  if (!run) co_return;
  std::string kinds;
  // Next is already one ahead: at 3, the record being waited for is number 2.
  for (size_t i = run->Next - 1; i < run->Actions.size(); ++i) {
    kinds += " " + std::to_string(static_cast<int>(run->Actions[i]->GetActionType()));
  }
  Engine::Log::Warn("These records of a tap have not finished, by kind:" + kinds);
  run->IsStuck = true;
  TryStep(run->Failed);
}

void ActionHandler::Release() {
  for (const RunPtr& run : std::exchange(_runs, {})) {
    run->Playing.Stop();
    run->Watching.Stop();
  }
}

size_t ActionHandler::RunningCount() const {
  return static_cast<size_t>(std::ranges::count_if(_runs, [](const RunPtr& run) { return !run->IsStuck; }));
}

}  // namespace GameView
