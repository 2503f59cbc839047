#include "game/view/replay/ActionHandler.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "foundation/log/LogManager.h"
#include "foundation/log/LogModules.h"
#include "foundation/threading/CoroutineUtil.h"
#include "game/view/replay/ActionHandlerFactory.h"

using Engine::Action;
using Foundation::CoroutineUtil;

namespace GameView {

namespace {
constexpr float SecondsUntilCheck = 30;

template <class Work>
bool TryStep(Work&& work) {
  return Foundation::LogManager::Guard("动画执行异常", "VelmoraView", Foundation::FatalLevel::P2, work);
}
}  // namespace

struct ActionHandler::Run {
  GameCore::ActionList Actions;
  GameViewService* Service;
  Action AllDone;
  Action Failed;
  Action Check;
  size_t Next = 0;         // the record that is played after the present one
  bool IsWaiting = false;  // the present one has not finished
  bool IsInLoop = false;   // records that finish at once must not nest
  bool IsOver = false;
  bool IsStuck = false;
};

void ActionHandler::HandleActions(GameCore::ActionList actions, GameViewService& service, Action allDone,
                                  Action failed) {
  auto run = std::make_shared<Run>();
  run->Actions = std::move(actions);
  run->Service = &service;
  run->AllDone = std::move(allDone);
  run->Failed = std::move(failed);
  _runs.push_back(run);
  Continue(run);
  if (run->IsOver) return;
  run->Check = [watched = std::weak_ptr<Run>(run)] {
    if (const RunPtr late = watched.lock()) GiveUpOn(*late);
  };
  CoroutineUtil::DispatchAfter(SecondsUntilCheck, run->Check);
}

void ActionHandler::Continue(const RunPtr& run) {
  if (run->IsInLoop) return;
  run->IsInLoop = true;
  while (!run->IsOver && !run->IsWaiting && run->Next < run->Actions.size()) {
    GameCore::ITileActionModel& action = *run->Actions[run->Next++];
    run->IsWaiting = true;
    const Action finish = Bind(this, [this, run, number = run->Next] {
      if (run->IsOver || !run->IsWaiting || run->Next != number) return;
      run->IsWaiting = false;
      Continue(run);
    });
    const bool isShown = TryStep(
        [&] { ActionHandlerFactory::GetHandler(action.GetActionType()).HandleAction(action, *run->Service, finish); });
    if (!isShown && run->IsWaiting) return Leave(run, run->Failed);
  }
  run->IsInLoop = false;
  if (!run->IsOver && !run->IsWaiting) Leave(run, run->AllDone);
}

void ActionHandler::Leave(const RunPtr& run, const Action& next) {
  run->IsOver = true;
  if (run->Check) CoroutineUtil::CancelDispatch(run->Check);
  std::erase(_runs, run);
  if (next) TryStep(next);
}

void ActionHandler::Release() {
  for (const RunPtr& run : std::exchange(_runs, {})) {
    run->IsOver = true;
    if (run->Check) CoroutineUtil::CancelDispatch(run->Check);
  }
}

size_t ActionHandler::RunningCount() const {
  return static_cast<size_t>(std::ranges::count_if(_runs, [](const RunPtr& run) { return !run->IsStuck; }));
}

void ActionHandler::GiveUpOn(Run& run) {
  std::string kinds;
  for (size_t i = run.Next - 1; i < run.Actions.size(); ++i) {
    kinds += " " + std::to_string(static_cast<int>(run.Actions[i]->GetActionType()));
  }
  Engine::Log::Warn("These records of a tap have not finished, by kind:" + kinds);
  run.IsStuck = true;
  if (run.Failed) run.Failed();
}

}  // namespace GameView
