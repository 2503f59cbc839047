#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Routine.h"
#include "foundation/pattern/MonoSingleton.h"

namespace Engine {
class Texture;
class WebRequest;
}  // namespace Engine

namespace Foundation {

class QVDownloaderInterface;
class QVFileDownloader;
class QVResumableDownloader;
class QVTextureDownloader;
class QVTimedDownloader;

// Runs the download jobs. Jobs for one address share one transfer: all are told its result, but the file goes only
// to the destination of the job that began it.
class QVDownloadManager : public MonoSingleton<QVDownloadManager> {
 public:
  ~QVDownloadManager() override;

  void StartFileDownload(std::shared_ptr<QVFileDownloader> job);
  void StartResumableFileDownload(std::shared_ptr<QVResumableDownloader> job);
  void StartTextureDownload(std::shared_ptr<QVTextureDownloader> job);
  // Only the job that began the transfer can stop it; all jobs that joined it then fail, in the next frame. A start in
  // the meantime gets a transfer of its own.
  void StopDownload(QVDownloaderInterface& job, bool isText = false);
  bool DownloaderStillActive(const QVDownloaderInterface& job) const;

  // Whether an address lies in the folder of what ships with the game.
  static bool IsStreamingAssetsFile(const std::string& path);

  void OnCreate() override;

 private:
  using Job = std::shared_ptr<QVDownloaderInterface>;
  using Request = std::shared_ptr<Engine::WebRequest>;
  struct Transfer {
    std::string Url;
    std::vector<Job> Jobs;  // in the order in which they joined; the first one began it
    Engine::RoutineHandle Routine;
    Request Running;
    std::string File;        // while it comes
    bool IsStopped = false;  // takes no more jobs
  };
  using TransferPtr = std::shared_ptr<Transfer>;

  void Start(const Job& job, const std::function<Engine::Routine(TransferPtr)>& transfer);
  TransferPtr Find(const std::string& url) const;
  Engine::Routine TransferFile(std::shared_ptr<QVFileDownloader> job, TransferPtr transfer);
  Engine::Routine TransferResumable(std::shared_ptr<QVResumableDownloader> job, TransferPtr transfer);
  Engine::Routine TransferTexture(std::shared_ptr<QVTextureDownloader> job, TransferPtr transfer);
  // Reports the progress until the request is done, and stops it when nothing comes any more.
  Engine::Routine Watch(std::shared_ptr<QVTimedDownloader> job, Request request, TransferPtr transfer);
  void RemoveLeftovers(const std::string& des) const;
  void AnnounceDelivery(const TransferPtr& transfer, bool isThere);
  void AnnounceSuccess(const TransferPtr& transfer, const std::shared_ptr<Engine::Texture>& texture = nullptr);
  void AnnounceFailure(const TransferPtr& transfer, const std::string& error);
  void Announce(const TransferPtr& transfer, const std::function<void(QVDownloaderInterface&)>& tell);

  bool _disableAbort = false;  // old phones cannot end a running request
  std::vector<TransferPtr> _transfers;
};

}  // namespace Foundation
