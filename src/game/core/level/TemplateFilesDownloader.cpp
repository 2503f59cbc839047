/*
 * Works through a queue of template ids, one download at a time. Start sets the status and
 * StartDownload takes the head; the end of each file leads to ContinueDownload, which removes the
 * head, notes a failure and calls StartDownload again. When the queue has run empty, failed ids
 * with tries left return to it, and if there are none the status goes back to Idle. The head stays
 * queued while it loads, so TryEnqueue recognises it as a duplicate.
 */
#include "game/core/level/TemplateFilesDownloader.h"

#include <algorithm>
#include <filesystem>

#include "foundation/download/QVFileDownloader.h"
#include "foundation/log/LogManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/level/DataPersistHelper.h"
#include "game/core/level/TemplateFileManager.h"
#include "player/config/ClientConfig.h"

namespace GameCore {

using Foundation::FatalLevel;
using Foundation::LogManager;
using Player::ClientConfig;

void TemplateFilesDownloader::TryEnqueue(const std::string& templateId) {
  const bool isQueued = std::ranges::find(_queue, templateId) != _queue.end();
  if (isQueued || !DataPersistHelper::IsFileName(templateId)) return;
  if (!TemplateFileManager::Instance().TemplateFileExist(templateId)) _queue.push_back(templateId);
}

void TemplateFilesDownloader::Start() {
  if (_status == Status::Ongoing) return;
  _status = Status::Ongoing;
  StartDownload();
}

void TemplateFilesDownloader::Pause() {
  if (_status != Status::Ongoing) return;
  // Set before Stop, so that if stopping leads to a callback, StartDownload finds Idle and begins
  // nothing new. The queue is kept for the next Start.
  _status = Status::Idle;
  if (_download) _download->Stop();
}

void TemplateFilesDownloader::StartDownload() {
  if (_status == Status::Idle) return;
  HandleFailedTemplates();
  if (_queue.empty()) {
    _status = Status::Idle;
  } else {
    DownloadOne(_queue.front());
  }
}

void TemplateFilesDownloader::HandleFailedTemplates() {
  if (!_queue.empty()) return;
  for (const std::string& templateId : std::exchange(_failed, {})) {
    // After a first failure the count is 1, below 2, so the file is queued again; after the second
    // it is 2 and the id is let go.
    if (_tries[templateId] < MaxRetryTimes) TryEnqueue(templateId);
  }
}

void TemplateFilesDownloader::DownloadOne(const std::string& templateId) {
  // The downloaders of LevelPreDownloader and ValueTestManager have separate queues, so the other
  // one may have fetched this file since it was queued.
  if (TemplateFileManager::Instance().TemplateFileExist(templateId)) {
    // The id is copied because templateId refers to the head of the queue, which ContinueDownload
    // removes before it uses the id.
    ContinueDownload(std::string(templateId), false);
    return;
  }
  const std::filesystem::path base = ClientConfig::GameStringValue("level_template_release_base_url", "");
  _download = std::make_shared<Foundation::QVFileDownloader>();
  _download->SetTimeoutSeconds(30, 10);
  _download->SetUrl((base / DataPersistHelper::GetFileName(templateId)).string(),
                    DataPersistHelper::GetDiskFullPathWithTemplateId(templateId));
  // The callbacks hold their own copy of the id, since the reference points into the queue.
  _download->SuccessCallbacks.Add(Engine::Bind(this, [this, templateId] { DownloadOneFinish(templateId, ""); }));
  _download->FailCallbacks.Add(
      Engine::Bind(this, [this, templateId](Foundation::QVDownloaderInterface&, const std::string& message) {
        DownloadOneFinish(templateId, message);
      }));
  _download->Start();
}

void TemplateFilesDownloader::DownloadOneFinish(const std::string& templateId, const std::string& message) {
  const bool isThere = _download->State() != Foundation::DownloaderState::Fail;
  if (!isThere) {
    LogManager::LogFatal("Level Template 下载失败 ：" + templateId + " " + message, nullptr, Module(), FatalLevel::P1);
  }
  // A file that arrived but cannot be loaded is retried like a failed download. Loading is
  // attempted only when the download itself did not fail.
  const bool needRetry =
      !isThere || !DataPersistHelper::LoadOrDiscard(templateId, "Level Template 下载完成 解析异常 " + templateId,
                                                    Module(), FatalLevel::P1);
  // The check in TryEnqueue has left a remembered "missing" for this id, which would otherwise
  // hide the new file.
  if (!needRetry) TemplateFileManager::Instance().MarkTemplateFileExist(templateId);
  ContinueDownload(templateId, needRetry);
}

void TemplateFilesDownloader::ContinueDownload(const std::string& templateId, bool needRetry) {
  if (!_queue.empty()) _queue.pop_front();
  if (needRetry) {
    _failed.push_back(templateId);
    ++_tries[templateId];
  }
  StartDownload();
}

}  // namespace GameCore
