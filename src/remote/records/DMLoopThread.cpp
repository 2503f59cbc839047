/*
 * Takes events from its callers, stores them through record kits on its own thread and passes
 * finished batches to an uploader. Each operation is posted as a step that finds its kit by id,
 * and an upload attempt is posted behind it. Kits give batches back through the send callback,
 * which queues them in the uploader. Init must come first, and Close lets the queued steps finish
 * before the thread ends.
 */
#include "remote/records/DMLoopThread.h"

#include <cstdlib>
#include <filesystem>
#include <future>
#include <stdexcept>

#include "engine/base/Json.h"
#include "foundation/log/LogManager.h"
#include "remote/records/DMRecordUploader.h"
#include "remote/records/DMUtils.h"
#include "remote/records/DevErrorKit.h"
#include "remote/records/ErrorRecordPause.h"
#include "remote/records/ZkRecordKit.h"

namespace Remote {

using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::LogModules;

DMLoopThread::DMLoopThread() = default;
DMLoopThread::~DMLoopThread() { Close(); }

void DMLoopThread::Close() {
  // The marker runs behind the steps already queued, so waiting for it lets them store their
  // records. A call on the thread itself would wait for itself. After a first Close the uploader
  // is gone, and the destructor's call skips this.
  if (_uploader && PostHandler()) {
    std::promise<void> stored;
    PostHandler()->Post([&stored] { stored.set_value(); });
    stored.get_future().wait();
  }
  Exit();
  _uploader.reset();
}

void DMLoopThread::Init(std::shared_ptr<const IDrummetConfigProvider> configProvider) {
  if (const char* home = std::getenv("HOME")) {
    std::error_code ignored;
    _homes = {home, std::filesystem::canonical(home, ignored)};  // the program learns its own place without links
  }
  _uploader = std::make_unique<DMRecordUploader>();
  _uploader->Init();
  for (std::shared_ptr<DMRecordKitBase> kit : {std::shared_ptr<DMRecordKitBase>(new ZkRecordKit(configProvider)),
                                               std::shared_ptr<DMRecordKitBase>(new DevErrorKit(configProvider))}) {
    // Comes before AddKit, so that FindKit cannot give out a kit that is not ready; the thread
    // starts last for the same reason.
    kit->Init();
    AddKit(kit);
  }
  Start();
}

void DMLoopThread::AddKit(std::shared_ptr<DMRecordKitBase> kit) {
  std::lock_guard lock(_kitsLock);
  if (!_kits.emplace(kit->Id(), kit).second) throw std::invalid_argument("a second record kit " + kit->Id());
}

std::shared_ptr<DMRecordKitBase> DMLoopThread::FindKit(const std::string& id) {
  std::lock_guard lock(_kitsLock);
  const auto found = _kits.find(id);
  if (found == _kits.end()) throw std::out_of_range("no record kit " + id);
  return found->second;
}

void DMLoopThread::AddRecordMsg(const std::string& kit, Engine::Value::Object event) {
  PostKitStep(kit, "Loop出错, AddRecordMsg",
              [this, event = std::move(event)](DMRecordKitBase& found, const auto& send) {
                std::string json = Engine::Json::Write(event);
                // Works on the finished text, so paths in nested values are covered too.
                for (const std::string& home : _homes) json = DMUtils::HideHome(std::move(json), home);
                found.AddRecord(json, send);
              });
}

void DMLoopThread::UploadImmediately(const std::string& kit) {
  PostKitStep(kit, "Loop出错, UploadImmediately",
              [](DMRecordKitBase& found, const auto& send) { found.UploadImmediately(send); });
}

template <class Step>
void DMLoopThread::PostKitStep(const std::string& kit, const char* name, Step step) {
  if (!PostHandler()) return;
  PostHandler()->Post([this, kit, name, step = std::move(step)] {
    // A fault of storing an error record would only become the next error record.
    const ErrorRecordPause pause(kit == DevErrorKit::ModuleName);
    // The pause encloses the guard, so it still holds while the guard logs a fault. FindKit is
    // called inside, so an unknown id is logged too and does not reach the caller.
    LogManager::Guard(name, LogModules::Drummet, FatalLevel::P1, [&] {
      step(*FindKit(kit),
           [&](const std::string& url, const std::string& key, const HeaderMap& headers, const std::string& batch) {
             if (!url.empty() && !batch.empty() && !key.empty()) {
               _uploader->AddUploadItem(url, key, headers, batch, kit);
             }
           });
    });
  });
  PostUploadAttempt();
}

void DMLoopThread::PostUploadAttempt() {
  PostHandler()->Post([this] {
    LogManager::Guard("Loop出错, _AddUploadMsg", LogModules::Drummet, FatalLevel::P2, [&] {
      _uploader->TryUploadNextAsync([this](bool isSuccess, const std::string&) {
        // A success posts the next attempt, so waiting batches go one after another; a failure
        // ends the chain until the next record or UploadImmediately posts a new one.
        if (isSuccess) PostUploadAttempt();
      });
    });
  });
}

}  // namespace Remote
