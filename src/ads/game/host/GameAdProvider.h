/*
 * Declares the host object that the SDK calls for threads, ids, logging and price bounds. Calls
 * that are not answered in place are forwarded in the source file, and the one piece of state is
 * the set of bounds.
 */
#pragma once

#include "ads/game/host/CountryEcpmBounds.h"
#include "ads/sdk/host/IBasicAdProvider.h"

namespace Ads {

// The game as the SDK's host.
class GameAdProvider : public IBasicAdProvider {
 public:
  void QueueOnMainThread(Engine::Action action) override;
  void DispatchAfter(float seconds, Engine::Action action) override;
  void CancelDispatch(const Engine::Action& action) override;

  std::string GetAFID() override;
  std::string GetCUID() override;
  std::string GetCUIDType() override;
  std::string GetAppVer() override;
  std::string GetFirstLoginAppVer() override;
  std::string GetNetworkReachabilityType() override;
  std::string GetPelloryGameId() override;
  // Follows GetBundleId, so the two answers cannot differ.
  std::string GetVerveId2() override { return GetBundleId(); }
  std::string GetVerveId3() override { return "Velmora"; }
  int GetDaysAfterInstall() override;
  std::string GetAttAlertStatus() override;
  std::string GetBundleId() override;

  void LogFatal(const std::string& message, const std::exception_ptr& exception) override;
  Engine::RoutineHandle StartPacer(Engine::Routine routine) override;
  std::vector<int> GetMatchCountryBoundEcpm(AdType type) override { return _bounds.Get(type); }

 private:
  // Lives as long as the provider and keeps the row that it has chosen, so a change of country
  // during play does not change the bounds.
  CountryEcpmBounds _bounds;
};

}  // namespace Ads
