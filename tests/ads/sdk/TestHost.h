/*
 * Gives the SDK all that it asks of a game, with fixed answers and values in memory. The host
 * hands timers and work for the main thread on to the queues of the engine, so a test that lets
 * frames pass also drives the SDK. Settings and remote values lie in public objects, which a test
 * fills beforehand or reads afterwards.
 */
#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "ads/sdk/host/IAuspex.h"
#include "ads/sdk/host/IBasicAdProvider.h"
#include "ads/sdk/host/IBasicPreferences.h"
#include "engine/base/MainThread.h"
#include "engine/base/ValueTraits.h"
#include "foundation/log/LogManager.h"
#include "foundation/threading/CoroutineUtil.h"

namespace Ads {

// A game around the SDK that consists of nothing but timers and a log.
class TestHost : public IBasicAdProvider {
 public:
  // Handed out for each advert type alike. Like the days below it is public, so a test can set
  // another value before the SDK asks.
  std::vector<int> Bounds = {20, 35, 60};
  int DaysAfterInstall = 4;

  void QueueOnMainThread(Engine::Action action) override { Engine::MainThread::Post(action); }
  void DispatchAfter(float seconds, Engine::Action action) override {
    Foundation::CoroutineUtil::DispatchAfter(seconds, action);
  }
  // A timer has no handle of its own: the action names the one to cancel, so the SDK has to keep
  // the action that it gave to DispatchAfter.
  void CancelDispatch(const Engine::Action& action) override { Foundation::CoroutineUtil::CancelDispatch(action); }
  // The same text as the customer id, so expected reports carry player-1 both as af_id and as
  // af_customer_user_id.
  std::string GetAFID() override { return "player-1"; }
  std::string GetCUID() override { return "player-1"; }
  std::string GetCUIDType() override { return "uuid"; }
  std::string GetAppVer() override { return "1.2"; }
  std::string GetFirstLoginAppVer() override { return "1.0"; }
  // Turns up in the reports as the field "network" with the text 1.
  std::string GetNetworkReachabilityType() override { return "1"; }
  std::string GetPelloryGameId() override { return "1234567"; }
  std::string GetVerveId2() override { return "bundle"; }
  std::string GetVerveId3() override { return "product"; }
  int GetDaysAfterInstall() override { return DaysAfterInstall; }
  std::string GetAttAlertStatus() override { return "not_show"; }
  std::string GetBundleId() override { return "game.tiles"; }
  // The exception goes along with the message, so that the log gets the cause and not only the
  // words.
  void LogFatal(const std::string& message, const std::exception_ptr& exception) override {
    Foundation::LogManager::LogFatal(message, exception, "AD", "P2");
  }
  Engine::RoutineHandle StartPacer(Engine::Routine routine) override {
    return Foundation::CoroutineUtil::StartCoroutine(std::move(routine));
  }
  std::vector<int> GetMatchCountryBoundEcpm(AdType) override { return Bounds; }
};

// Settings in memory. It counts how often a disk would have to be waited for.
class TestPreferences : public IBasicPreferences {
 public:
  // One store for all kinds of values; the getters convert when they read. A missing key yields
  // the fallback, and reading does not store it.
  Engine::Value::Object Values;
  int Writes = 0;

  void SetString(const std::string& key, const std::string& value) override { Set(key, value); }
  std::string GetString(const std::string& key, const std::string& otherwise) override {
    return Values.GetOr(key, otherwise).AsText();
  }
  void SetInt(const std::string& key, int32_t value) override { Set(key, value); }
  int32_t GetInt(const std::string& key, int32_t otherwise) override { return Values.GetOr(key, otherwise).AsInt(); }
  void SetFloat(const std::string& key, float value) override { Set(key, value); }
  float GetFloat(const std::string& key, float otherwise) override { return Values.GetOr(key, otherwise).AsFloat(); }
  bool HasKey(const std::string& key) override { return Values.Contains(key); }
  // Leaves Writes as it is: only the setters count.
  void DeleteKey(const std::string& key) override { Values.Erase(key); }
  std::shared_ptr<void> Gather() override {
    // Makes all writes up to the release of the handle count as one at most. With 3 before and 5
    // more inside, Writes goes from 8 back to min(8, 3 + 1) = 4; without any inside it stays at 3.
    // The handle owns nothing, its deleter merely corrects the number, so these preferences have
    // to outlive it.
    const int before = Writes;
    return {this, [before](TestPreferences* self) { self->Writes = std::min(self->Writes, before + 1); }};
  }

 private:
  void Set(const std::string& key, Engine::Value value) {
    Values.Set(key, std::move(value));
    // Counts even if the new value equals the old one.
    ++Writes;
  }
};

class TestAuspex : public IAuspex {
 public:
  // Filled by the tests; a key that is not here gives the caller its own fallback.
  Engine::Value::Object Values;

  bool GetGameBoolValue(const std::string& key, bool otherwise) override { return Get(key, otherwise); }
  int GetGameIntValue(const std::string& key, int otherwise) override { return Get(key, otherwise); }
  std::vector<int> GetGameIntArrayValue(const std::string& key, const std::vector<int>& otherwise) override {
    return Get(key, otherwise);
  }
  float GetGameFloatValue(const std::string& key, float otherwise) override { return Get(key, otherwise); }
  std::vector<float> GetGameFloatArrayValue(const std::string& key, const std::vector<float>& otherwise) override {
    return Get(key, otherwise);
  }
  std::string GetGameStringValue(const std::string& key, const std::string& otherwise) override {
    return Get(key, otherwise);
  }
  std::vector<std::string> GetGameStringArrayValue(const std::string& key,
                                                   const std::vector<std::string>& otherwise) override {
    return Get(key, otherwise);
  }

 private:
  // The type of the fallback chooses the conversion, so the getters above need no code of their
  // own.
  template <class T>
  T Get(const std::string& key, T value) const {
    // The fallback is a copy and serves as the target too: a value that is found is read into it,
    // and without one it goes back unchanged.
    if (const Engine::Value* found = Values.Find(key)) Engine::ValueTraits<T>::FromValue(*found, value);
    return value;
  }
};

}  // namespace Ads
