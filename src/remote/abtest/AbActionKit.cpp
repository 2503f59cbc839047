/*
 * Hands action records to the shared record loop under this kit's module name and supplies what a
 * batch needs: address, key and a common header. Init has to run before batches are combined,
 * since it builds that header.
 */
#include "remote/abtest/AbActionKit.h"

#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "remote/abtest/AbTestUtils.h"
#include "remote/config/AuspexServerInfo.h"
#include "remote/records/DMLoopThread.h"
#include "remote/records/DMUtils.h"

namespace Remote {

using Engine::Value;

void AbActionKit::LogAction(Value::Object action) {
  DMLoopThread::Instance().AddRecordMsg(ModuleName, std::move(action));
}

void AbActionKit::UploadNow() { DMLoopThread::Instance().UploadImmediately(ModuleName); }

void AbActionKit::Init() {
  DMRecordKitBase::Init();
  const Value::Object property{{"AbtestCode", Foundation::QVPreferences::GetInt("AbtestCode", 0)},
                               {"XabVersion", AbTestUtils::Version}};
  // Built once, so later batches carry the AbtestCode that the settings held during Init, even if
  // it changes afterwards.
  _abTestCommonHeader = {{"AbtestProperty", property},
                         {"DeviceProperty", Value::Object{{"UF", Foundation::QVFAppInfo::GetUUid()}}},
                         {"AbeventMeta", Value::Object{}}};
}

std::string AbActionKit::Url() const { return AuspexServerInfo::ABTestActionUrl(); }
std::string AbActionKit::Key() const { return AuspexServerInfo::ABTestSecret(); }

std::string AbActionKit::CombineBatch(const std::vector<std::string>& records) const {
  // The records are already text here; they go under "Actions" beside the header's members.
  return DMUtils::CombineRecords(_abTestCommonHeader, "Actions", records);
}

}  // namespace Remote
