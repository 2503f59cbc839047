#pragma once

#include <gtest/gtest.h>

#include <filesystem>
#include <functional>
#include <string>

#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/device/DeviceProfile.h"
#include "engine/device/StoredSettings.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "foundation/system/QVFSessionMgr.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "remote/abtest/QVABTestManager.h"
#include "remote/config/QVAuspex.h"
#include "remote/records/DMLoopThread.h"
#include "support/FaultRecorder.h"
#include "support/HttpServer.h"
#include "support/TestFolder.h"

// A fresh install of the game in a folder of its own, with a server on the loopback behind all its addresses.
class RemoteFixture : public testing::Test {
 protected:
  static constexpr const char* EsSecret = "0123456789abcdef";
  static constexpr const char* AbSecret = "ab secret";

  RemoteFixture() {
    Engine::Log::SetPrinting(false);
    Engine::Folders::SetCache(Folder / "cache");
    Engine::Folders::SetPackage(Folder / "package");
    WriteSettings();
    NewRun();
  }
  ~RemoteFixture() override {
    ForgetRun();
    Engine::Log::SetPrinting(true);
  }

  // What the next run of the program finds: all that was stored, nothing that was only in memory.
  void NewRun() {
    ForgetRun();
    Framework::InfrastructureConfigMgr::Instance().Init();
    Foundation::QVFAppInfo::Init();
  }

  void WriteSettings() {
    const Engine::Value::Object settings{{"ConfigUrl", Server.Address("/config/{version_name}")},
                                         {"CmsUrl", Server.Address("/cms")},
                                         {"ABRequestUrl", Server.Address("/ab/config")},
                                         {"ABSendActionUrl", Server.Address("/ab/action")},
                                         {"ABSecret", AbSecret},
                                         {"EsUrl", Server.Address("/es")},
                                         {"EsSecret", EsSecret}};
    Write("package/resources/BasicModuleConfig/InfrastructureConfig.json", Engine::Json::Write(settings));
  }

  void Write(const std::string& name, const std::string& text) { Engine::Files::WriteSafely(Folder / name, text); }

  // Steps frames until the condition holds; false after some seconds of real time.
  static bool StepUntil(const std::function<bool()>& condition) {
    for (int i = 0; i < 5000 && !condition(); ++i) {
      Engine::FrameLoop::Instance().Step(0.001);
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return condition();
  }

  TestSupport::TestFolder Folder;
  TestSupport::HttpServer Server;
  TestSupport::FaultRecorder Log;

 private:
  static void ForgetRun() {
    Remote::DMLoopThread::Instance().Close();
    Remote::DMLoopThread::Instance().Close();  // it may report a fault, which needs the instance
    Remote::DMLoopThread::Reset();
    Remote::QVAuspex::SetInstance(nullptr);
    Remote::QVABTestManager::Reset();
    Foundation::QVFSessionMgr::Reset();
    Framework::InfrastructureConfigMgr::Reset();
    Foundation::QVFAppInfo::Reset();
    Foundation::QVPreferences::Reset();
    Engine::StoredSettings::Reset();
    Engine::DeviceProfile::Reset();
  }
};
