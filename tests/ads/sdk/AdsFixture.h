#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <memory>
#include <string>
#include <vector>

#include "ScriptedMediation.h"
#include "TestHost.h"
#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/reports/DefaultEmptyAdAnalysisReporter.h"
#include "engine/base/Clock.h"
#include "engine/base/FrameLoop.h"
#include "support/FaultRecorder.h"

namespace Ads {

using testing::ElementsAre;
using testing::IsEmpty;
using Kind = Engine::AdEvent::Kind;

// Runs of the SDK on one device, with a scripted advert service and a clock that only the test moves.
class AdsTest : public testing::Test {
 protected:
  AdsTest() {
    Engine::Clock::SetCurrent(&Clock);
    Engine::AdMediation::SetCurrent(&Service);
    Service.OnLoad = [this](const std::string& unitId) {
      Loads.push_back(std::to_string(_seconds) + " " + unitId + " " + _requests->Source);
    };
    Settings().Set("ad_banner_id", "ban_1");
    Settings().Set("dynamic_ad_interstitial_id", Engine::Value::List{"int_1", "int_2", "int_3"});
    Settings().Set("dynamic_ad_reward_id", Engine::Value::List{"rew_1"});
    Config.BasicAdProvider = Host;
    Config.BasicPreferences = Preferences;
    Config.Auspex = Auspex;
  }
  ~AdsTest() override {
    QVAdManager::Reset();
    Engine::AdMediation::SetCurrent(nullptr);
    Engine::Clock::SetCurrent(nullptr);
  }

  Engine::Value::Object& Settings() { return Auspex->Values; }

  // A new run of the game. The list of loads begins anew.
  bool Start() {
    QVAdManager::Reset();
    Loads.clear();
    _seconds = 0;
    bool hasStarted = false;
    QVAdSdkInitConfig config = Config;
    config.Reporters.push_back(_requests);
    QVAdManager::InitSdk(config, [&](bool hasInit) { hasStarted = hasInit; });
    Settle();
    return hasStarted;
  }

  // Second by second. All that is due in one has happened before the next.
  void Run(int seconds) {
    for (int i = 0; i < seconds; ++i) {
      ++_seconds;
      Clock.Milliseconds += 1000;
      Engine::FrameLoop::Instance().Step(1);
      Settle();
    }
  }
  void Settle() {
    for (int i = 0; i < 4; ++i) Engine::FrameLoop::Instance().Step(0);
  }

  // Shows the interstitial that is ready, and closes it.
  void WatchInterstitial() {
    QVAdManager::ShowInterstitial("level");
    Service.Tell({Kind::Shown, Kind::Closed});
    Settle();
  }

  std::shared_ptr<TestHost> Host = std::make_shared<TestHost>();
  std::shared_ptr<TestPreferences> Preferences = std::make_shared<TestPreferences>();
  std::shared_ptr<TestAuspex> Auspex = std::make_shared<TestAuspex>();
  QVAdSdkInitConfig Config;
  ScriptedMediation Service;
  Engine::SetClock Clock{1'709'668'800'000};
  TestSupport::FaultRecorder Faults;
  std::vector<std::string> Loads;  // "3 int_1 request_fail": the second, the unit and why

 private:
  struct Requests : DefaultEmptyAdAnalysisReporter {
    void OnAdRequest(const std::string& source, const std::string&, AdType) override { Source = source; }
    std::string Source;
  };
  std::shared_ptr<Requests> _requests = std::make_shared<Requests>();
  int _seconds = 0;
};

}  // namespace Ads
