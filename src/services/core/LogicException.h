#pragma once

#include <stdexcept>

#include "services/core/Result.h"

namespace Services {

// An answer other than success, for callers that want a value.
class LogicException : public std::runtime_error {
 public:
  LogicException(const std::string& message, int number) : runtime_error(message), Errno(number) {}

  // Throws unless the result is a success.
  static void Check(const Result& result) {
    if (!result.IsOk()) throw LogicException(result.Errmsg, result.Errno);
  }

  const int Errno;
};

}  // namespace Services
