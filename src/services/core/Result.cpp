#include "services/core/Result.h"

#include "engine/base/Log.h"
#include "services/core/LogicException.h"

namespace Services {

Result Result::Of(const std::exception_ptr& failure) {
  try {
    std::rethrow_exception(failure);
  } catch (const LogicException& exception) {
    return {exception.Errno, exception.what()};
  } catch (...) {
    return {ERRNO_INTERNAL_SERVER_ERROR, Engine::Log::MessageOf(failure)};
  }
}

Result Result::Of(const std::function<Result()>& work) {
  try {
    return work();
  } catch (...) {
    return Of(std::current_exception());
  }
}

std::string Result::ToString() const {
  return "[Logic.Result] [" + std::to_string(Errno) + "] [" + Errmsg + "] " + Data.StringValue();
}

}  // namespace Services
