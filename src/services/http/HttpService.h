#pragma once

#include "engine/web/WebCall.h"
#include "services/core/Router.h"

namespace Services {

// Takes every http and https address. The data decides the request: none is a GET; a text, an HttpContent or anything
// else, as JSON, is a POST. Requests run side by side on the thread pool.
//   200   a JSON value, a text or bytes, after the answer's media type
//   any other status, 201 as well as 404: that status as a failure; no answer: 500
class HttpService : public Router {
 public:
  explicit HttpService(std::string proxy = "");

  using Router::Send;
  bool Send(const std::string& uri, const Value& data, const ResultCallback& result) override;

  // Set them before the first request.
  bool LogEnabled = false;  // writes requests and answers to the log
  double Timeout = 10;      // seconds for the whole exchange

 private:
  Engine::WebCall MakeCall(const std::string& uri, const Value& data) const;
  Result Exchange(const std::string& uri, const Value& data) const;
  void Log(const std::string& message) const;

  const std::string _proxy;
};

}  // namespace Services
