/*
 * Turns HTTP requests into made-up replies and log lines. Answer takes them first: it lets Serve
 * choose the reply by path and decode the body, then lays a stored switch over that reply and logs
 * the outcome. A request to /switch goes to SetSwitch instead, which edits the map that Answer
 * reads, so both hold _lock while they touch it. As the switch comes after Serve, a path that was
 * told to fail still has its body decoded and logged.
 */
#include "standin/StandInServer.h"

#include <filesystem>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "engine/base/Json.h"
#include "foundation/data/Crypto.h"
#include "foundation/data/DateTimeUtils.h"
#include "remote/records/DMUtils.h"

namespace TestSupport {

using namespace Engine;

namespace {
// Long enough to pass for no answer at all: more than eleven days.
constexpr double Silence = 1e6;  // seconds
constexpr const char* CheckedIn =
    R"({"code":0,"data":{"user_id":"u-1","config":{},"lua_func_config":"","app_adjustfuuu":"",)"
    R"("app_internal_control":"","time":1700000000,"region":"US","first_region":"US","en_fc":false}})";
}  // namespace

StandInServer::StandInServer(Settings settings, Log log)
    : _settings(std::move(settings)), _log(std::move(log)), _server(_settings.Port) {
  _server.Answer("/", [this](const HttpRequest& request) { return Answer(request); });
}

HttpAnswer StandInServer::Answer(const HttpRequest& request) {
  if (request.Path == "/switch") return SetSwitch(request.Query);
  Value content;
  HttpAnswer answer;
  // A body that can't be parsed makes Serve throw; the client gets 400, and the error's text takes
  // the place of the content in the log.
  try {
    answer = Serve(request, content);
  } catch (const std::exception& error) {
    answer.Status = 400;
    content = error.what();
  }
  // Held until the return, so lines of requests that come at the same time reach the log one after
  // another.
  std::lock_guard guard(_lock);
  if (const auto changed = _switches.find(request.Path); changed != _switches.end()) {
    // Another status drops the body and headers that Serve chose; with 200 they stay and only the
    // delay is added.
    if (changed->second.Status != 200) answer = {.Status = changed->second.Status};
    answer.DelaySeconds = changed->second.DelaySeconds;
  }
  Value::Object line{{"method", request.Method}, {"path", request.Path}, {"status", answer.Status}};
  if (!content.IsNull()) line.Set("content", content);
  if (_log) _log(std::move(line));
  return answer;
}

HttpAnswer StandInServer::Serve(const HttpRequest& request, Value& content) {
  const std::string& path = request.Path;
  if (path == "/es") {
    content = Json::Parse(Remote::DMUtils::GetAESDecryptString(request.Body, _settings.EsSecret));
    return {};
  }
  if (path == "/event_info" || path == "/device_info") {
    content = Json::Parse(Remote::DMUtils::GetAESDecryptString(request.Body, _settings.AdEventKey));
    return {};
  }
  if (path == "/rc/state") return {.Body = R"({"state":0})"};
  if (path == "/rc/banned") return {};
  if (path == "/ab/config" || path == "/ab/action") {
    content = ReadForm(request.Body);
    if (content.IsNull()) return {.Status = 403};
    return path == "/ab/config" ? Combinations(content) : HttpAnswer();
  }
  if (path == "/game/login/checkin") {
    content = Json::Parse(request.Body);
    return {.Body = CheckedIn, .Headers = {{"Content-Type", "application/json"}}};
  }
  if (path == "/bellwort01/network_reach") return {.Body = "1"};
  if (path.ends_with(".html")) return {.Body = "<!doctype html><title>Velmora</title><p>This page is made up."};
  // Only the part after the last slash counts, so the version is dropped: /config/12/a.json is
  // read from config/a.json in the folder of tables.
  const std::string file = path.substr(path.rfind('/') + 1);
  if (path.starts_with("/config/")) return File(_settings.Tables + "/config/" + file);
  if (path.starts_with("/cms/")) return File(_settings.Tables + "/cms/" + file);
  if (path.starts_with("/survey/")) return File(VELMORA_SURVEY_FOLDER "/" + file);
  if (path.starts_with("/story/")) {
    // The scene's folder is the name up to its first underscore: 101_scene_a is looked up in 101.
    return File(VELMORA_PACKAGE "/content/story/" + file.substr(0, file.find('_')) + "/" + file);
  }
  return {.Status = 404};
}

HttpAnswer StandInServer::File(const std::string& path) const {
  const auto bytes = Files::ReadText(path);
  return bytes ? HttpAnswer{.Body = *bytes} : HttpAnswer{.Status = 404};
}

// Cuts the body at fixed marks without decoding it as a form. The last &title= is taken, so the
// JSON may hold that text itself; the 64 characters after it are the signature. In
// object={}&title=..., begin is 0 and end is 9, which leaves the two characters from 7 on.
Value StandInServer::ReadForm(const std::string& body) const {
  const size_t begin = body.find("object=");
  const size_t end = body.rfind("&title=");
  if (begin == std::string::npos || end == std::string::npos || end < begin + 7) return nullptr;
  const std::string json = body.substr(begin + 7, end - begin - 7);
  const std::string signature = body.substr(end + 7, 64);
  return signature == Foundation::Crypto::HmacSha256(json, _settings.AbSecret) ? Json::Parse(json) : Value();
}

HttpAnswer StandInServer::Combinations(const Value& asked) const {
  Value features = Value::List();
  if (!_settings.Assignment.empty()) {
    features = Json::Parse(_settings.Assignment);
  } else {
    for (const auto& [feature, combination] : asked["AbtestData"].AsObject()) {
      features.Append(Value::Object{{"FeatureId", feature}, {"CombId", combination}});
    }
  }
  const Value::Object blob{{"ServerTimestamp", Foundation::DateTimeUtils::GetUtcTimestamp()}};
  return {.Body = Json::Write(Value::Object{{"meta", Value::Object{{"code", 200}}},
                                            {"data", Value::Object{{"Blob", blob}, {"Features", features}}}})};
}

HttpAnswer StandInServer::SetSwitch(const std::string& query) {
  std::string path;
  HttpAnswer changed;
  bool isChanged = false;
  for (const std::string& pair : Invariant::Split(query, '&')) {
    // Without an equals sign the whole pair is the name and the value is empty, so a bare silent
    // works too.
    const size_t equals = std::min(pair.find('='), pair.size());
    const std::string name = pair.substr(0, equals);
    const std::string value = equals < pair.size() ? pair.substr(equals + 1) : "";
    if (name == "path") path = value;
    if (name == "status") changed.Status = Invariant::ToInt(value).value_or(500);
    if (name == "delay") changed.DelaySeconds = Invariant::ToDouble(value).value_or(0);
    if (name == "silent") changed.DelaySeconds = Silence;
    isChanged |= name != "path";
  }
  std::lock_guard guard(_lock);
  // A call replaces what was set before: status=503 followed by a call with delay=2 leaves just
  // the delay, and a call with only a path removes the switch.
  _switches.erase(path);
  if (isChanged) _switches[path] = changed;
  return {.Body = path + (isChanged ? " changed\n" : " as usual\n")};
}

}  // namespace TestSupport
