#include "services/http/HttpService.h"

#include "engine/base/ThreadPool.h"
#include "engine/web/WebClient.h"
#include "services/http/HttpContent.h"
#include "services/logger/Logger.h"

namespace Services {

using Engine::WebAnswer;
using Engine::WebCall;

HttpService::HttpService(std::string proxy) : _proxy(std::move(proxy)) {}

bool HttpService::Send(const std::string& uri, const Value& data, const ResultCallback& result) {
  if (Router::Send(uri, data, result)) return true;
  Engine::ThreadPool::Run([this, uri, data, result] { result(Result::Of([&] { return Exchange(uri, data); })); });
  return true;
}

WebCall HttpService::MakeCall(const std::string& uri, const Value& data) const {
  WebCall call{.Url = uri};
  if (const auto content = data.As<HttpContent>()) {
    call = WebCall::Post(uri, content->Body, content->MediaType);
  } else if (data.Json() && data.Json()->IsText()) {
    call = WebCall::Post(uri, data.Json()->AsText(), "text/plain; charset=utf-8");
  } else if (!data.IsNull()) {
    call = WebCall::Post(uri, data.ToJson(), "application/json; charset=utf-8");
  }
  call.Proxy = _proxy;
  call.TimeoutSeconds = Timeout;
  return call;
}

Result HttpService::Exchange(const std::string& uri, const Value& data) const {
  const WebCall call = MakeCall(uri, data);
  Log(data.IsNull() ? uri : uri + " " + call.Body);
  const WebAnswer answer = Engine::WebClient::Send(call);
  if (answer.Outcome != Engine::WebOutcome::Success && answer.Outcome != Engine::WebOutcome::ProtocolError) {
    return {Result::ERRNO_INTERNAL_SERVER_ERROR, answer.Error};
  }
  const std::string status = "[" + std::to_string(answer.Status) + "] ";
  if (answer.Status != Result::ERRNO_OK) {
    Log(status + uri + " " + answer.Body);
    return {answer.Status, uri + " " + status + answer.Body};
  }
  const std::string header = answer.Header("Content-Type");
  const std::string mediaType = header.substr(0, header.find(';'));
  if (mediaType.empty()) return {Result::ERRNO_INTERNAL_SERVER_ERROR, uri + " answers without a content type"};
  const bool isJson = mediaType.find("json") != std::string::npos;
  if (!isJson && mediaType.find("text") == std::string::npos) {
    Log(status + uri + " byteLength:" + std::to_string(answer.Body.size()));
    return Result(Engine::Bytes(answer.Body.begin(), answer.Body.end()));
  }
  Log(status + uri + " " + answer.Body);
  return Result(isJson ? Value::FromJson(answer.Body) : Value(answer.Body));
}

void HttpService::Log(const std::string& message) const {
  if (LogEnabled) Logger::Log("[Http] " + message);
}

}  // namespace Services
