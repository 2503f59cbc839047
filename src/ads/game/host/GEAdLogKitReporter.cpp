/*
 * Prints each record for developers, then hands it to the record thread under the module name of
 * its kit. The launch step adds both kits to that thread before the SDK starts.
 */
#include "ads/game/host/GEAdLogKitReporter.h"

#include "ads/game/host/AdEventLog.h"
#include "ads/game/records/GEKits.h"
#include "remote/records/DMLoopThread.h"

namespace Ads {

using Remote::DMLoopThread;

void GEAdLogKitReporter::ReportAdEvent(const Engine::Value::Object& event) {
  AdEventLog::Print("GELOG", "AdEvent", event);
  DMLoopThread::Instance().AddRecordMsg(GEAdLogKit::ModuleName, event);
}

void GEAdLogKitReporter::LogDeviceInfo(const Engine::Value::Object& info) {
  AdEventLog::Print("GELOG", "deviceInfo", info);
  DMLoopThread::Instance().AddRecordMsg(GEDeviceInfoKit::ModuleName, info);
}

}  // namespace Ads
