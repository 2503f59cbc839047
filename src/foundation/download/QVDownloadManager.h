#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/OrderedMap.h"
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
  void StartFileDownload(std::shared_ptr<QVFileDownloader> job);
  void StartResumableFileDownload(std::shared_ptr<QVResumableDownloader> job);
  void StartTextureDownload(std::shared_ptr<QVTextureDownloader> job);
  // Only the job that began the transfer can stop it; all jobs of the address then fail.
  void StopDownload(QVDownloaderInterface& job, bool isText = false);
  bool DownloaderStillActive(const QVDownloaderInterface& job) const;

  // Whether an address lies in the folder of what ships with the game.
  static bool IsStreamingAssetsFile(const std::string& path);

 private:
  using Job = std::shared_ptr<QVDownloaderInterface>;

  // Answers whether a new transfer is needed.
  bool Join(const Job& job);
  Engine::Routine TransferFile(std::shared_ptr<QVFileDownloader> job);
  Engine::Routine TransferResumable(std::shared_ptr<QVResumableDownloader> job);
  Engine::Routine TransferTexture(std::shared_ptr<QVTextureDownloader> job);
  Engine::Routine Watch(std::shared_ptr<QVTimedDownloader> job, std::shared_ptr<Engine::WebRequest> request);
  bool ReplaceDestination(const QVDownloaderInterface& job, const std::string& file);
  void AnnounceSuccess(const std::string& url, std::shared_ptr<Engine::Texture> texture = nullptr);
  void AnnounceFailure(const std::string& url, const std::string& error);
  void Announce(const std::string& url, const std::function<void(QVDownloaderInterface&)>& tell);

  Engine::OrderedMap<std::string, std::vector<Job>> _downloadingUrlDic;
  Engine::OrderedMap<const QVDownloaderInterface*, std::shared_ptr<Engine::WebRequest>> _ongoingTable;
};

}  // namespace Foundation
