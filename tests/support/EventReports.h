/*
 * Runs a local HTTP server in the role of the collection server and hands a test the events
 * uploaded to it. The constructor points a fresh DMLoopThread at the server's "/es" address; Take
 * then forces an upload, waits until the server has recorded it and opens the body with the same
 * secret that Config gives to the game.
 */
#pragma once

#include <algorithm>
#include <chrono>
#include <memory>
#include <string>
#include <thread>
#include <vector>

#include "engine/base/FrameLoop.h"
#include "engine/base/Json.h"
#include "foundation/system/QVFAppInfo.h"
#include "remote/records/DMLoopThread.h"
#include "remote/records/DMUtils.h"
#include "remote/records/ZkRecordKit.h"
#include "support/HttpServer.h"

namespace TestSupport {

// What the game reports to its collection server while this lives.
class EventReports {
 public:
  EventReports() {
    _server.Answer("/es", HttpAnswer{});
    Restart();
    Foundation::QVFAppInfo::Init();
    Remote::DMLoopThread::Instance().Init(std::make_shared<Config>(_server.Address("/es")));
  }
  ~EventReports() { Restart(); }

  // The events since the last time whose names begin so, oldest first.
  std::vector<Engine::Value> Take(const std::string& start) {
    // Counted before the upload, so that the loop below waits for a new request and does not take
    // an old one for it.
    const size_t before = _server.Requests("/es").size();
    Remote::ZkRecordKit::Log("end", {});  // there is always something to send
    Remote::ZkRecordKit::UploadImmediately();
    while (_server.Requests("/es").size() == before) {
      Engine::FrameLoop::Instance().Step(0);
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    const std::string body = _server.Requests("/es").back().Body;
    std::vector<Engine::Value> events;
    const Engine::Value batch = Engine::Json::Parse(Remote::DMUtils::GetAESDecryptString(body, Secret));
    for (const auto& event : batch["events"].AsList()) {
      if (event["action"].AsText().starts_with(start)) events.push_back(event);
    }
    // The reversal gives the promised order, oldest first, from a batch that lists the newest
    // first.
    std::ranges::reverse(events);
    return events;
  }

 private:
  static constexpr const char* Secret = "0123456789abcdef";

  struct Config : Remote::IDrummetConfigProvider {
    explicit Config(std::string url) : Url(std::move(url)) {}
    std::string GetEsUrl() const override { return Url; }
    std::string GetEsSecret() const override { return Secret; }
    int GetEsBatchCount() const override { return 1000; }
    std::string GetFlurryKey() const override { return ""; }
    std::string Url;
  };

  static void Restart() {
    Remote::DMLoopThread::Instance().Close();
    Remote::DMLoopThread::Reset();
  }

  // Members are destroyed after the destructor's body, so the server still answers while Restart
  // closes the thread.
  HttpServer _server;
};

}  // namespace TestSupport
