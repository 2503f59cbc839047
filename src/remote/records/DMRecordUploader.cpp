#include "remote/records/DMRecordUploader.h"

#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/ThreadPool.h"
#include "engine/web/WebClient.h"
#include "foundation/data/Guid.h"
#include "foundation/log/LogManager.h"
#include "remote/records/DMUtils.h"
#include "remote/records/ErrorRecordPause.h"
#include "remote/records/FileRecordQueue.h"

namespace Remote {

using namespace Engine;

namespace {
constexpr int SlotSize = 20480;
constexpr double AnswerTimeoutSeconds = 30;

bool IsSuccess(int status) { return status >= 200 && status < 300; }

// The collection server encrypts what it says of batches that it rejects.
std::string PlainText(const std::string& answer, const std::string& key) {
  try {
    return DMUtils::GetAESDecryptString(answer, key);
  } catch (const std::exception&) {
    return answer;
  }
}
}  // namespace

DMRecordUploader::DMRecordUploader() = default;

DMRecordUploader::~DMRecordUploader() {
  std::unique_lock lock(_lock);
  _delivered.wait(lock, [this] { return _deliveries == 0; });
}

void DMRecordUploader::Init() {
  _recorder = std::make_unique<FileRecordQueue>(DMUtils::GetFileRecordPath(kName), SlotSize, kCount);
}

void DMRecordUploader::AddUploadItem(const std::string& url, const std::string& key, const HeaderMap& headers,
                                     const std::string& content, const std::string& tag) {
  try {
    if (url.empty()) throw std::invalid_argument("drummet上传url为空");
    if (key.empty()) throw std::invalid_argument("drummet上传key为空");
    if (content.empty()) throw std::invalid_argument("drummet上传content为空");
    _recorder->WriteRecord(Json::Write(Describe(DMUploadItem{url, content, key, headers, tag})));
  } catch (const std::exception& error) {
    Log::Error(std::string("temp_error drummet-写入上传项失败:") + error.what());
  }
}

void DMRecordUploader::TryUploadNextAsync(OnUploadRecordCallback callback) {
  {
    std::lock_guard lock(_lock);
    if (_isUploading) return;
    _isUploading = true;
  }
  std::string stored;
  DMUploadItem item;
  try {
    const auto fetched = _recorder->FetchRecord(1, false);
    if (!fetched) {
      ClearIsUploading();
      return;
    }
    stored = fetched->front();
    _recorder->RemoveRecord(1);
    if (!ReadInto(Json::Parse(stored), item)) throw std::runtime_error("an upload item cannot be read");
  } catch (const std::exception& error) {
    if (dynamic_cast<const LoopRecordError*>(&error)) _recorder->ClearAll();
    PutBack(stored);
    ClearIsUploading();
    callback(false, error.what());
    return;
  }

  {
    std::lock_guard lock(_lock);
    ++_deliveries;
  }
  ThreadPool::Run([this, item, stored, callback = std::move(callback)] {
    Guarded("an upload", [&] { Deliver(item, stored, callback); });
    std::lock_guard lock(_lock);
    --_deliveries;
    _delivered.notify_all();
  });
}

void DMRecordUploader::Deliver(const DMUploadItem& item, const std::string& stored,
                               const OnUploadRecordCallback& callback) {
  Answer answer;
  try {
    answer = Send(item);
  } catch (const std::exception& error) {
    PutBack(stored);
    ClearIsUploading();
    callback(false, error.what());
    return;
  }
  // The next attempt may begin as soon as the flag is cleared, so everything else comes first.
  const bool isDone = IsSuccess(answer.Status) || IgnoreThisRecord(answer.Status, item.Tag);
  if (!isDone) PutBackRefused(item, stored, answer.Status);
  ClearIsUploading();
  callback(isDone, answer.Body);
  if (!isDone) ReportRefusal(item, answer.Status);
  if (!IsSuccess(answer.Status)) ShowErrorDialog(PlainText(answer.Body, item.Key));
}

DMRecordUploader::Answer DMRecordUploader::Send(const DMUploadItem& item) {
  WebCall call;
  if (item.Tag == "AbTestKit") {
    call = WebCall::Post(item.Url, DMUtils::SignedForm(item.Content, item.Key),
                         "application/x-www-form-urlencoded; charset=utf-8");
  } else {
    call =
        WebCall::Post(item.Url, DMUtils::GetEncryptContent(item.Content, item.Key), "application/json; charset=utf-8");
    call.Headers.emplace_back("X-Tolvek-Token", Foundation::Guid::New());
    for (const auto& [name, value] : item.Headers) {
      if (!value.empty()) call.Headers.emplace_back(name, value);
    }
  }
  call.TimeoutSeconds = AnswerTimeoutSeconds;
  WebAnswer answer = WebClient::Send(call);
  if (answer.Status == 0) throw std::runtime_error(answer.Error);
  return {answer.Status, std::move(answer.Body)};
}

void DMRecordUploader::PutBackRefused(const DMUploadItem& item, const std::string& stored, int status) {
  if (status == 400) return;
  int& count = _retryCounter[std::hash<std::string>()(item.Content)];
  if (count <= GetRetryCount(status)) PutBack(stored);
  ++count;
}

void DMRecordUploader::PutBack(const std::string& stored) {
  if (stored.empty()) return;
  Guarded("putting back an upload", [&] { _recorder->ReturnRecord(stored); });
}

void DMRecordUploader::ClearIsUploading() {
  std::lock_guard lock(_lock);
  _isUploading = false;
}

void DMRecordUploader::ReportRefusal(const DMUploadItem& item, int status) {
  std::string message = "drummet-上传失败：" + std::to_string(status) + "-" + item.Url;
  if (status == 400 && item.Tag != "DevErrorKit") message += item.Content;
  // An error record of every refusal would be the next thing to be refused.
  const ErrorRecordPause pause(status != 400);
  Foundation::LogManager::LogFatal(message, nullptr, Foundation::LogModules::Drummet, Foundation::FatalLevel::P2);
}

void DMRecordUploader::ShowErrorDialog(const std::string& answer) {
  if (answer.find("datalog validate data error") == std::string::npos) return;
  const ErrorRecordPause pause;  // it may be error records that have the mistakes
  Foundation::LogManager::LogFatal(answer, nullptr, Foundation::LogModules::Drummet, Foundation::FatalLevel::P3);
}

int DMRecordUploader::GetRetryCount(int status) { return status == 400 ? 0 : status < 500 ? 2 : 5; }

bool DMRecordUploader::IgnoreThisRecord(int status, const std::string& tag) {
  return (status == 422 || status == 403) && (tag == "ZkKit" || tag == "DevErrorKit");
}

}  // namespace Remote
