/*
 * Stands in for an advertisement service: starting succeeds and loading fails, both reported
 * through events posted to the main thread.
 */
#include "engine/device/AdMediation.h"

#include "engine/base/MainThread.h"

namespace Engine {

const OrderedMap<std::string, AdFormat>& NamesOf(AdFormat) {
  // Never deleted, so that it outlives the other statics.
  static const auto* names = new OrderedMap<std::string, AdFormat>{
      {"Banner", AdFormat::Banner}, {"Interstitial", AdFormat::Interstitial}, {"Rewarded", AdFormat::Rewarded}};
  return *names;
}

void AdMediation::Start(const std::string&, const std::string&, bool) {
  MainThread::Post([this] { Started(); });
}

void AdMediation::Load(AdFormat format, const std::string& unitId) {
  constexpr int NoFill = 204;
  AdEvent failed;
  failed.Is = AdEvent::Kind::LoadFailed;
  failed.Format = format;
  failed.UnitId = unitId;
  failed.ErrorCode = NoFill;
  failed.ErrorText = "There are no advertisements on a desktop";
  // Captures a copy, since the local event is gone when this runs.
  MainThread::Post([this, failed] { Happened(failed); });
}

}  // namespace Engine
