#pragma once

#include <functional>
#include <string>

#include "services/core/Value.h"

namespace Services {

// The one answer to a request. Besides the numbers below, HTTP statuses and the game server's own codes stand in Errno.
struct Result {
  static constexpr int ERRNO_OK = 200;
  static constexpr int ERRNO_BAD_REQUEST = 400;
  static constexpr int ERRNO_NOT_FOUND = 404;
  static constexpr int ERRNO_INTERNAL_SERVER_ERROR = 500;
  static constexpr int ERRNO_NOT_IMPLEMENTED = 501;

  Result() = default;
  explicit Result(Value data) : Errno(ERRNO_OK), Data(std::move(data)) {}
  Result(int number, std::string message, Value data = nullptr)
      : Errno(number), Errmsg(std::move(message)), Data(std::move(data)) {}
  // Of what was thrown: a LogicException keeps its number, all else is an internal error.
  static Result Of(const std::exception_ptr& failure);
  static Result Of(const std::function<Result()>& work);  // what it answers, or its failure

  bool IsOk() const { return Errno == ERRNO_OK; }
  std::string ToString() const;

  int Errno = 0;
  std::string Errmsg;
  Value Data;
};

// Called once, on whatever thread has the answer.
using ResultCallback = std::function<void(const Result& result)>;

}  // namespace Services
