#pragma once

#include <vector>

#include "services/core/EventEmitter.h"
#include "services/core/IRouter.h"

namespace Services {

// Offers a request to its routes in the order in which they were added. Services derive from it; one that takes
// requests of every kind overrides the Send with the callback, which the other two go through.
class Router : public EventEmitter, public IRouter {
 public:
  void Use(std::regex pattern, RouterHandler handler) override;
  void Use(std::regex pattern, std::shared_ptr<IRouter> router) override;
  void Use(std::string alias, std::shared_ptr<IRouter> router) override;

  bool Send(const std::string& uri, const Value& data, const ResultCallback& result) override;
  Engine::Routine Send(std::string uri, Value data, Atomic<Result>& result) override;
  Result Send(const std::string& uri, const Value& data) override;

 private:
  // Answers whether it took the request.
  using RouterNext = std::function<bool(const std::string& uri, const Value& data, const ResultCallback& result)>;

  std::future<Result> Ask(const std::string& uri, const Value& data);

  std::vector<RouterNext> _items;
};

}  // namespace Services
