#pragma once

#include <functional>
#include <memory>
#include <regex>
#include <string>

#include "engine/base/Routine.h"
#include "services/core/Atomic.h"
#include "services/core/Result.h"

namespace Services {

using RouterHandler = std::function<void(const std::string& uri, const Value& data, const ResultCallback& result)>;

// Takes requests, each a URI and one value, and sees to one answer. Routes are added before the first request and stay;
// the first that fits takes the request. Requests may come from any thread.
class IRouter {
 public:
  virtual ~IRouter() = default;

  virtual void Use(std::regex pattern, RouterHandler handler) = 0;
  virtual void Use(std::regex pattern, std::shared_ptr<IRouter> router) = 0;  // gets the whole URI
  // Gets what follows the alias, "/set/a" of "storage:///set/a". The alias ends with a slash, which is added if need
  // be.
  virtual void Use(std::string alias, std::shared_ptr<IRouter> router) = 0;

  // Answers whether a route took the request; else the callback is never called.
  virtual bool Send(const std::string& uri, const Value& data, const ResultCallback& result) = 0;
  // The other two answer 501 when no route takes it. This one looks each frame; the result must outlive the routine.
  virtual Engine::Routine Send(std::string uri, Value data, Atomic<Result>& result) = 0;
  // Waits. Never on a thread that the answer itself needs.
  virtual Result Send(const std::string& uri, const Value& data) = 0;
};

}  // namespace Services
