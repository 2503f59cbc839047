#pragma once

#include <condition_variable>
#include <cstddef>
#include <functional>
#include <memory>
#include <mutex>
#include <string>
#include <unordered_map>

#include "remote/records/DMUploadItem.h"

namespace Remote {

class FileRecordQueue;

// Sends batches of records to their servers, one at a time, from a queue that survives restarts. An item that a
// server refuses is sent again a limited number of times; one that got no answer, every time.
class DMRecordUploader {
 public:
  static constexpr const char* kName = "upload";
  static constexpr int kCount = 1000;

  // Told once for each attempt that had something to send, mostly on another thread.
  using OnUploadRecordCallback = std::function<void(bool isSuccess, const std::string& message)>;

  DMRecordUploader();
  ~DMRecordUploader();  // waits for a running attempt

  void Init();  // opens the queue file

  // AddUploadItem and TryUploadNextAsync are called on one thread.
  void AddUploadItem(const std::string& url, const std::string& key, const HeaderMap& headers,
                     const std::string& content, const std::string& tag);

  // Takes the oldest item and sends it in the background. Does nothing while another attempt runs.
  void TryUploadNextAsync(OnUploadRecordCallback callback);

  // How often an item is put back after such an answer, less one.
  static int GetRetryCount(int status);

  // Refusals that sending again cannot mend.
  static bool IgnoreThisRecord(int status, const std::string& tag);

  // Reports the answer of a server that found mistakes in a batch's events.
  static void ShowErrorDialog(const std::string& answer);

 private:
  struct Answer {
    int Status = 0;
    std::string Body;
  };

  void Deliver(const DMUploadItem& item, const std::string& stored, const OnUploadRecordCallback& callback);
  static Answer Send(const DMUploadItem& item);  // fails when no answer comes
  void PutBackRefused(const DMUploadItem& item, const std::string& stored, int status);
  void PutBack(const std::string& stored);
  void ClearIsUploading();
  static void ReportRefusal(const DMUploadItem& item, int status);

  std::unique_ptr<FileRecordQueue> _recorder;
  std::unordered_map<size_t, int> _retryCounter;  // by hash of the content; only the running attempt touches it

  std::mutex _lock;  // of the two below
  bool _isUploading = false;
  int _deliveries = 0;  // threads that are still inside Deliver
  std::condition_variable _delivered;
};

}  // namespace Remote
