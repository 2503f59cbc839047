#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Json.h"
#include "foundation/system/QVFAppInfo.h"
#include "remote/records/DMLoopThread.h"
#include "remote/records/DMUtils.h"
#include "remote/records/FileRecordQueue.h"
#include "remote/records/ZkRecordKit.h"

// Keeps the events that the game reports to the collection server, over all runs of the game.
class ReportRecorder {
 public:
  ReportRecorder() {
    Foundation::QVFAppInfo::Init();
    Start();
  }
  ~ReportRecorder() {
    End();
    Foundation::QVFAppInfo::Reset();
  }

  // All since the last call.
  std::vector<Engine::Value> Take() {
    End();
    std::vector<Engine::Value> events;
    {
      Remote::FileRecordQueue file(Remote::DMUtils::GetFileRecordPath(Remote::ZkRecordKit::ModuleName), 1024, 30000);
      for (const std::string& record : file.FetchRecord(30000, true).value_or(std::vector<std::string>())) {
        events.push_back(Engine::Json::Parse(Engine::Json::Parse(record)["content"].AsText()));
      }
    }
    Start();
    return events;
  }

  // "activity_begin tile_pass 0": what, of which event, with which task.
  std::vector<std::string> TakeActivities() {
    std::vector<std::string> lines;
    for (const Engine::Value& event : Take()) {
      if (!event.Has("task_index")) continue;
      lines.push_back(event["action"].AsText() + " " + event["name"].AsText() + " " + event["task_index"].ToText());
    }
    return lines;
  }

 private:
  struct Provider : Remote::IDrummetConfigProvider {
    std::string GetEsUrl() const override { return "http://127.0.0.1:9/"; }
    std::string GetEsSecret() const override { return "0123456789abcdef"; }
    int GetEsBatchCount() const override { return 1'000'000; }  // never sent
    std::string GetFlurryKey() const override { return ""; }
  };

  static void End() {
    Remote::DMLoopThread::Instance().Close();  // it may report a fault, which needs the instance
    Remote::DMLoopThread::Reset();
  }
  static void Start() { Remote::DMLoopThread::Instance().Init(std::make_shared<Provider>()); }
};
