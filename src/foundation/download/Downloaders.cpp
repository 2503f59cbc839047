/*
 * Connects the job classes with the download manager: starting a job hands a shared pointer to it
 * to the manager's method for its kind, and stopping it asks the manager to end the transfer.
 * Without a manager both do nothing.
 */
#include <filesystem>

#include "engine/base/Log.h"
#include "foundation/download/QVDownloadManager.h"
#include "foundation/download/QVFileDownloader.h"
#include "foundation/download/QVResumableDownloader.h"
#include "foundation/download/QVTextureDownloader.h"

namespace Foundation {

namespace {

// Null while the application quits.
template <class Job>
void Hand(Job* job, void (QVDownloadManager::*start)(std::shared_ptr<Job>)) {
  // The job must already belong to a shared pointer, or shared_from_this throws.
  if (QVDownloadManager* manager = QVDownloadManager::Instance()) {
    (manager->*start)(std::static_pointer_cast<Job>(job->shared_from_this()));
  }
}

}  // namespace

void QVDownloaderInterface::Stop() {
  if (QVDownloadManager* manager = QVDownloadManager::Instance()) manager->StopDownload(*this, false);
}

void QVFileDownloader::Start() { Hand(this, &QVDownloadManager::StartFileDownload); }
void QVResumableDownloader::Start() { Hand(this, &QVDownloadManager::StartResumableFileDownload); }
void QVTextureDownloader::Start() { Hand(this, &QVDownloadManager::StartTextureDownload); }

void QVTextureDownloader::SetUrl(const std::string& url, const std::string& des) {
  // The destination's folder is made here, before any transfer wants to write into it.
  QVDownloaderInterface::SetUrl(url, des);
  const auto folder = std::filesystem::path(des).parent_path();
  if (!folder.empty()) Engine::Guarded("folder of " + des, [&] { std::filesystem::create_directories(folder); });
}

}  // namespace Foundation
