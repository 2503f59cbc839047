#include "foundation/threading/CoroutineUtil.h"

#include <algorithm>
#include <vector>

namespace Foundation {

using Engine::Routine;
using Engine::RoutineHandle;
using Engine::RoutineRunner;

namespace {

// The dispatches that wait, one for each action.
struct Dispatch {
  Engine::Action Action;
  int Number;
  RoutineHandle Routine;
};

std::vector<Dispatch>& DispatchList() {
  static auto* list = new std::vector<Dispatch>;
  return *list;
}

Routine RunAfter(float seconds, Engine::Action action, int number) {
  co_await Engine::Seconds(seconds);
  std::erase_if(DispatchList(), [number](const Dispatch& dispatch) { return dispatch.Number == number; });
  action();
}

}  // namespace

RoutineHandle CoroutineUtil::StartCoroutine(Routine routine) {
  if (!routine.Id()) return {};
  return RoutineRunner::Shared().Start(std::move(routine), "CoroutineUtil");
}

void CoroutineUtil::StopCoroutine(const RoutineHandle& routine) { routine.Stop(); }

void CoroutineUtil::DispatchAfter(float seconds, Engine::Action action) {
  static int last = 0;
  if (!action) return;
  CancelDispatch(action);
  const int number = ++last;
  DispatchList().push_back({action, number, {}});
  const RoutineHandle routine = StartCoroutine(RunAfter(seconds, std::move(action), number));
  DispatchList().back().Routine = routine;
}

void CoroutineUtil::CancelDispatch(const Engine::Action& action) {
  auto& list = DispatchList();
  const auto found = std::find_if(list.begin(), list.end(), [&](const Dispatch& d) { return d.Action == action; });
  if (found == list.end()) return;
  const RoutineHandle routine = found->Routine;
  list.erase(found);
  routine.Stop();
}

RoutineHandle StaticCoroutineUtil::StartThrowingCoroutine(Routine routine, Done done) {
  return RoutineRunner::Shared().Start(std::move(routine), "StaticCoroutineUtil", std::move(done));
}

}  // namespace Foundation
