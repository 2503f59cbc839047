#pragma once

#include <vector>

#include "events/rules/ReportRecorder.h"

// What the story has told the collection server since the last call. For the whole game, which goes on after the test.
inline std::vector<Engine::Value> TakeStoryReports() {
  static ReportRecorder* recorder = nullptr;
  if (!recorder) {
    Remote::DMLoopThread::Instance().Close();  // it may report a fault, which needs the instance
    Remote::DMLoopThread::Reset();
    recorder = new ReportRecorder;
  }
  std::vector<Engine::Value> events = recorder->Take();
  std::erase_if(events, [](const Engine::Value& event) { return !event["action"].AsText().starts_with("story_"); });
  return events;
}
