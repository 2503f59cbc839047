#pragma once

#include <functional>
#include <string>

namespace Remote {

// Copies the archives of tables out of the package, once for each version. The caller waits for the copy.
class QVRemoteConfigZipDownloader {
 public:
  using Callback = std::function<void()>;

  // done is called once before the call returns, also when nothing was copied or the copy failed.
  static void DownloadRemoteCSVZip(const Callback& done);
  static void DownloadLocalCSVZip(const Callback& done);
  static void DownloadOneCSVZip(const std::string& archive, const Callback& done);

  // Any file, by way of a temporary one: the target keeps its old content until the new one is there. done is told the
  // error, or an empty text, before the call returns.
  static void DownloadOneZipFile(const std::string& address, const std::string& target, const std::string& temporary,
                                 const std::function<void(bool isSuccess, const std::string& error)>& done);

  static bool ShouldDownload(const std::string& archive);
  static void SetDownloadSuccess(const std::string& archive);
};

}  // namespace Remote
