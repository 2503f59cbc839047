#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "remote/records/DMUploadItem.h"

namespace Remote {

class FileRecordQueue;

// Told about a batch that is ready to be sent.
using OnBatchUploadCallback = std::function<void(const std::string& url, const std::string& key,
                                                 const HeaderMap& headers, const std::string& batch)>;

// One kind of event record, with a ring file, a batch size, an address and a key of its own. Register kits with
// DMLoopThread::AddKit after Init; all else runs on that thread.
class DMRecordKitBase {
 public:
  DMRecordKitBase();
  virtual ~DMRecordKitBase();

  virtual std::string Id() const = 0;
  virtual void Init();  // opens the ring file

  // Stores the record; when the batch size is reached the oldest records leave as a batch.
  void AddRecord(const std::string& content, const OnBatchUploadCallback& callback);
  // Sends off all that is stored.
  void UploadImmediately(const OnBatchUploadCallback& callback);

 protected:
  virtual int RecordEstimateSize() const { return 1024; }  // bytes of a slot
  virtual int MaxRecordCount() const { return 30000; }     // slots
  virtual int BatchCount() const = 0;
  virtual bool ShouldRecord() const { return true; }
  virtual std::string Url() const = 0;  // empty: nothing is recorded
  virtual std::string Key() const = 0;
  virtual HeaderMap RequestHeaderDict() const { return {}; }
  // The body of a request, of the stored records, oldest first.
  virtual std::string CombineBatch(const std::vector<std::string>& records) const = 0;

 private:
  void SendOldest(int count, const OnBatchUploadCallback& callback);
  template <class Step>
  void Guard(const char* name, Step step);

  std::unique_ptr<FileRecordQueue> _recorder;
};

}  // namespace Remote
