#include "services/core/Router.h"

#include <algorithm>

namespace Services {

namespace {
Result Take(std::future<Result>& answer) {
  try {
    return answer.get();
  } catch (const std::future_error&) {
    return {Result::ERRNO_INTERNAL_SERVER_ERROR, "the answer is lost"};
  }
}
}  // namespace

void Router::Use(std::regex pattern, RouterHandler handler) {
  _items.push_back([=](const std::string& uri, const Value& data, const ResultCallback& result) {
    if (!std::regex_search(uri, pattern)) return false;
    handler(uri, data, result);
    return true;
  });
}

void Router::Use(std::regex pattern, std::shared_ptr<IRouter> router) {
  _items.push_back([=](const std::string& uri, const Value& data, const ResultCallback& result) {
    return std::regex_search(uri, pattern) && router->Send(uri, data, result);
  });
}

void Router::Use(std::string alias, std::shared_ptr<IRouter> router) {
  if (!alias.ends_with('/')) alias += '/';
  _items.push_back([=](const std::string& uri, const Value& data, const ResultCallback& result) {
    return uri.starts_with(alias) && router->Send(uri.substr(alias.size()), data, result);
  });
}

bool Router::Send(const std::string& uri, const Value& data, const ResultCallback& result) {
  return std::any_of(_items.begin(), _items.end(), [&](const RouterNext& next) { return next(uri, data, result); });
}

std::future<Result> Router::Ask(const std::string& uri, const Value& data) {
  return AnswerOf<Result>([&](const auto& setter) {
    if (!Send(uri, data, setter)) setter({Result::ERRNO_NOT_IMPLEMENTED, "not implemented"});
  });
}

Engine::Routine Router::Send(std::string uri, Value data, Atomic<Result>& result) {
  std::future<Result> answer = Ask(uri, data);
  while (answer.wait_for(std::chrono::seconds(0)) != std::future_status::ready) co_await Engine::NextFrame();
  result.Set(Take(answer));
}

Result Router::Send(const std::string& uri, const Value& data) {
  std::future<Result> answer = Ask(uri, data);
  return Take(answer);
}

}  // namespace Services
