#pragma once

#include "services/core/Boot.h"
#include "services/core/LogicException.h"
#include "services/gameserver/GsUserInfo.h"
#include "services/gameserver/IGsTask.h"

namespace Services {

// The game server as callers see it.
class Gs {
 public:
  static constexpr const char* Pattern = "gameserver://";
  using Task = std::shared_ptr<IGsTask>;

  // Who the player is; null until the login.
  static GsUser GetUserInfo();
  static void SetUserInfo(GsUser user);

  // Looks each frame; the result must outlive the routine.
  static Engine::Routine AutoLogin(Atomic<Result>& result, IRouter& router = Boot::Instance());

  static std::string GetTaskPath(const IGsTask& task);  // throws when it has none

  // Send a task for an answer of a described class: with a callback that also hears of failures, as a routine or
  // waiting. The last two throw a LogicException when the answer is no success.
  template <Engine::Described T>
  static bool SendTask(const Task& task, const ResultCallback& result, IRouter& router = Boot::Instance());
  template <Engine::Described T>
  static Engine::Routine SendTask(Task task, Atomic<std::shared_ptr<T>>& result, IRouter& router = Boot::Instance());
  template <Engine::Described T>
  static std::shared_ptr<T> SendTask(const Task& task, IRouter& router = Boot::Instance());

 private:
  static std::string UriOf(const IGsTask& task) { return Pattern + GetTaskPath(task); }
};

template <Engine::Described T>
bool Gs::SendTask(const Task& task, const ResultCallback& result, IRouter& router) {
  try {
    return router.Send(UriOf(*task), task, [result](const Result& answer) {
      result(answer.IsOk() ? Result::Of([&] { return Result(answer.Data.GetObject<T>()); }) : answer);
    });
  } catch (...) {
    result(Result::Of(std::current_exception()));
    return true;
  }
}

template <Engine::Described T>
Engine::Routine Gs::SendTask(Task task, Atomic<std::shared_ptr<T>>& result, IRouter& router) {
  Atomic<Result> answer;
  co_await router.Send(UriOf(*task), task, answer);
  LogicException::Check(answer.Get());
  result.Set(answer.Get().Data.template GetObject<T>());
}

template <Engine::Described T>
std::shared_ptr<T> Gs::SendTask(const Task& task, IRouter& router) {
  const Result answer = router.Send(UriOf(*task), task);
  LogicException::Check(answer);
  return answer.Data.GetObject<T>();
}

}  // namespace Services
