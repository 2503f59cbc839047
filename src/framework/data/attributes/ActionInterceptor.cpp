#include "framework/data/attributes/ActionInterceptor.h"

#include <exception>

#include "foundation/log/LogManager.h"
#include "framework/data/attributes/AttrChangeManager.h"

namespace Framework {

namespace {
std::string InnerMessage(const std::exception& exception) {
  try {
    std::rethrow_if_nested(exception);
  } catch (const std::exception& inner) {
    return inner.what();
  } catch (...) {
  }
  return "";
}

void LogFailure(const std::string& action) {
  std::string message, inner;
  try {
    throw;
  } catch (const std::exception& exception) {
    message = exception.what();
    inner = InnerMessage(exception);
  } catch (...) {
    message = "unknown";
  }
  using namespace Foundation;
  LogManager::LogFatal(action + "执行失败 msg:" + message + " innerMsg:" + inner + " ", std::current_exception(),
                       LogModules::Ferrule, FatalLevel::P1);
}
}  // namespace

bool ActionInterceptor::DoAction(const std::string& name, const ActionArguments& arguments) {
  _changes.BeginTracking();
  try {
    _actions.Run(name, arguments);
    // The outermost action saves for all that ran inside it.
    if (!_changes.IsInnerTracking()) _save();
  } catch (...) {
    _changes.UndoChangesDuringThisTracking();
    LogFailure(name);
    return false;
  }
  // Observers may run actions, so this one has to be over before they hear of it.
  const auto records = _changes.EndTracking();
  _changes.NotifyObservers(records, name);
  return true;
}

}  // namespace Framework
