#pragma once

#include <exception>
#include <string>
#include <vector>

#include "ads/sdk/AdType.h"
#include "engine/base/Delegate.h"
#include "engine/base/Routine.h"

namespace Ads {

// What the SDK needs of the game that it runs in: its main thread, its timers, and who the player is.
class IBasicAdProvider {
 public:
  virtual ~IBasicAdProvider() = default;

  // Runs the action later on the main thread, in the order of queueing. Any thread may ask.
  virtual void QueueOnMainThread(Engine::Action action) = 0;
  // Runs the action once, after so many seconds of game time. A pending dispatch of an equal action is replaced.
  virtual void DispatchAfter(float seconds, Engine::Action action) = 0;
  virtual void CancelDispatch(const Engine::Action& action) = 0;

  virtual std::string GetAFID() = 0;  // the player at the attribution service
  virtual std::string GetCUID() = 0;
  virtual std::string GetCUIDType() = 0;
  virtual std::string GetAppVer() = 0;
  virtual std::string GetFirstLoginAppVer() = 0;
  virtual std::string GetNetworkReachabilityType() = 0;  // a number
  virtual std::string GetPelloryGameId() = 0;            // the game at the advert network of that name
  virtual std::string GetVerveId2() = 0;                 // what another one wants to know with its placements
  virtual std::string GetVerveId3() = 0;
  virtual int GetDaysAfterInstall() = 0;
  virtual std::string GetAttAlertStatus() = 0;  // whether the player lets himself be tracked
  virtual std::string GetBundleId() = 0;

  virtual void LogFatal(const std::string& message, const std::exception_ptr& exception) = 0;

  // Steps the routine once a frame, until it ends or its handle stops it.
  virtual Engine::RoutineHandle StartPacer(Engine::Routine routine) = 0;

  // What a thousand impressions must bring in the player's country, for each tier of the waterfall.
  virtual std::vector<int> GetMatchCountryBoundEcpm(AdType type) = 0;
};

}  // namespace Ads
