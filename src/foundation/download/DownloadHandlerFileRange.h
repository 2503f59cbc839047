#pragma once

#include <cstdint>
#include <fstream>
#include <string>
#include <string_view>

#include "engine/base/Event.h"
#include "engine/web/WebCall.h"

namespace Foundation {

// Takes the body of a resumable transfer: asks only for what the partial file lacks and appends it. What tells the
// file's version is kept beside it, so that parts of two versions never come together.
class DownloadHandlerFileRange {
 public:
  // Adds the range and itself to the call. Throws when the partial file cannot be opened.
  DownloadHandlerFileRange(std::string path, Engine::WebCall& call);
  ~DownloadHandlerFileRange() { Close(); }
  DownloadHandlerFileRange(const DownloadHandlerFileRange&) = delete;
  DownloadHandlerFileRange& operator=(const DownloadHandlerFileRange&) = delete;

  Engine::Event<> StartDownloadEvent;  // the length is known

  const std::string& Path() const { return _path; }
  int64_t FileSize() const { return _totalFileSize; }  // 0 until it is known
  double DownloadProgress() const;                     // of the whole file, 0 to 1
  double Speed() const;                                // kilobytes a second

  // The file on the disk is whole.
  bool IsComplete() const { return _totalFileSize == 0 || _curFileSize == _totalFileSize; }
  // The partial file is not worth keeping: what came does not belong to it, or the disk is full.
  bool IsUseless() const { return _isUseless; }
  void Close();
  // Removes the partial file and what is kept beside it.
  void Delete();
  // Only what is kept beside it, once the file has been moved away.
  void DeleteVersion();

 private:
  bool OnHead(const Engine::WebAnswer& head);
  bool OnPiece(std::string_view piece);
  bool Continues(const Engine::WebAnswer& head) const;
  void StartAnew(const std::string& version);

  std::string _path;
  std::ofstream _fileStream;
  std::string _version;  // the ETag or the date under which the partial file came
  int64_t _largestFileSize;
  int64_t _localFileSize = 0;
  int64_t _totalFileSize = 0;
  int64_t _curFileSize = 0;
  double _lastTime = 0;  // of the last sample of the speed
  int64_t _lastDataSize = 0;
  double _downloadSpeed = 0;  // bytes a second
  bool _isUseless = false;
};

}  // namespace Foundation
