/*
 * Completes events and hands them to the record thread, and wraps the records of a batch in a
 * common head. Init must run before the first batch, since it fills that head.
 */
#include "remote/records/CollectionKit.h"

#include <stdexcept>

#include "foundation/data/DateTimeUtils.h"
#include "foundation/data/Guid.h"
#include "remote/records/DMLoopThread.h"
#include "remote/records/DMUtils.h"
#include "remote/records/MockAppInfo.h"

namespace Remote {

CollectionKit::CollectionKit(std::shared_ptr<const IDrummetConfigProvider> configProvider)
    : _configProvider(std::move(configProvider)) {}

void CollectionKit::Init() {
  DMRecordKitBase::Init();
  _batchCommonHead = MockAppInfo::GetReportEsCommonFields();
}

std::string CollectionKit::CombineBatch(const std::vector<std::string>& records) const {
  return DMUtils::CombineRecords(_batchCommonHead, "events", records);
}

void CollectionKit::Post(const std::string& kit, const std::string& action, const Engine::Value::Object& param) {
  Engine::Value::Object event = param;
  // Add fails on a name already present, so a clash throws in the caller before anything is
  // queued.
  if (!event.Add("action", action)) throw std::invalid_argument("an event has a parameter named action");
  event.Set("log_time", Foundation::DateTimeUtils::ToEsString(Foundation::DateTime::UtcNow()));
  event.Set("event_id", Foundation::Guid::New());
  DMLoopThread::Instance().AddRecordMsg(kit, std::move(event));
}

}  // namespace Remote
