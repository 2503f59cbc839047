#include "remote/records/DMRecordKitBase.h"

#include "engine/base/Json.h"
#include "foundation/log/LogManager.h"
#include "remote/records/DMRecordItem.h"
#include "remote/records/DMUtils.h"
#include "remote/records/FileRecordQueue.h"

namespace Remote {

DMRecordKitBase::DMRecordKitBase() = default;
DMRecordKitBase::~DMRecordKitBase() = default;

void DMRecordKitBase::Init() {
  _recorder =
      std::make_unique<FileRecordQueue>(DMUtils::GetFileRecordPath(Id()), RecordEstimateSize(), MaxRecordCount());
}

void DMRecordKitBase::AddRecord(const std::string& content, const OnBatchUploadCallback& callback) {
  Guard("DMRecordKitBase.AddRecord", [&] {
    const int countBefore = _recorder->RecordCount();
    _recorder->WriteRecord(Engine::Json::Write(Engine::Describe(DMRecordItem{content})));
    if (countBefore + 1 >= BatchCount()) SendOldest(BatchCount(), callback);
  });
}

void DMRecordKitBase::UploadImmediately(const OnBatchUploadCallback& callback) {
  Guard("DMRecordKitBase.UploadImmediately", [&] { SendOldest(_recorder->RecordCount(), callback); });
}

void DMRecordKitBase::SendOldest(int count, const OnBatchUploadCallback& callback) {
  const auto records = _recorder->FetchRecord(count, false);
  if (!records) return;
  _recorder->RemoveRecord(static_cast<int>(records->size()));
  callback(Url(), Key(), RequestHeaderDict(), CombineBatch(*records));
}

template <class Step>
void DMRecordKitBase::Guard(const char* name, Step step) {
  if (!ShouldRecord() || !_recorder || Url().empty()) return;
  Foundation::LogManager::Guard(name, Foundation::LogModules::Drummet, Foundation::FatalLevel::P1, [&] {
    try {
      step();
    } catch (const LoopRecordError&) {
      _recorder->ClearAll();
      throw;
    }
  });
}

}  // namespace Remote
