#pragma once

#include "services/core/Boot.h"
#include "services/core/LogicException.h"
#include "services/http/HttpContent.h"

namespace Services {

// Requests for routines that want an object of a described class. They end with a LogicException when the answer is no
// success. The result must outlive the routine.
class Http {
 public:
  static constexpr const char* Pattern = "^https?:\\/\\/";

  template <Engine::Described T>
  static Engine::Routine Get(std::string uri, Atomic<std::shared_ptr<T>>& result, IRouter& router = Boot::Instance()) {
    return Request(std::move(uri), nullptr, result, router);
  }
  template <Engine::Described T>
  static Engine::Routine Post(std::string uri, HttpContent content, Atomic<std::shared_ptr<T>>& result,
                              IRouter& router = Boot::Instance()) {
    return Request(std::move(uri), std::make_shared<HttpContent>(std::move(content)), result, router);
  }

 private:
  template <class T>
  static Engine::Routine Request(std::string uri, Value data, Atomic<std::shared_ptr<T>>& result, IRouter& router) {
    Atomic<Result> answer;
    co_await router.Send(uri, data, answer);
    LogicException::Check(answer.Get());
    result.Set(answer.Get().Data.template GetObject<T>());
  }
};

}  // namespace Services
