/*
 * Sends events with the ES bit to the record kit. The common fields are set in the caller's own
 * param, which keeps them afterwards.
 */
#include "remote/analytics/EsLog.h"

#include "remote/analytics/EsAppCommonFields.h"
#include "remote/analytics/ServerLog.h"
#include "remote/records/ZkRecordKit.h"

namespace Remote {

void EsLog::DoLog(int platform, const std::string& eventName, Engine::Value::Object& param) {
  if (platform & Platform::ES) {
    ZkRecordKit::Log(eventName, EsAppCommonFields::GetParamAfterAddAppCommonFields(param));
  }
}

}  // namespace Remote
