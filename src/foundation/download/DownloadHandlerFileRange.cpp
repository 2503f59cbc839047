/*
 * Receives a download piece by piece into a partial file that survives between attempts. The
 * constructor opens that file, asks for the bytes after its end and hooks itself into the call;
 * the head of the answer then decides whether to append, begin anew or refuse, and each piece is
 * written and counted. The hooks hold a bare pointer to this object, so it must outlive the
 * transfer.
 */
#include "foundation/download/DownloadHandlerFileRange.h"

#include <cmath>
#include <filesystem>
#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/GameTime.h"
#include "engine/base/Invariant.h"
#include "engine/base/Log.h"

namespace Foundation {

namespace fs = std::filesystem;

namespace {

constexpr const char* ETag = "ETag";
constexpr const char* LastModified = "Last-Modified";

std::string VersionFile(const std::string& path) { return path + ".etag"; }

// What vouches for equal bytes; weak tags do not.
std::string VersionOf(const Engine::WebAnswer& head) {
  // A strong tag begins with a quote and a weak one with W/, which sends the choice to the date.
  const std::string tag = head.Header(ETag);
  return tag.starts_with('"') ? tag : head.Header(LastModified);
}

}  // namespace

DownloadHandlerFileRange::DownloadHandlerFileRange(std::string path, Engine::WebCall& call)
    : _path(std::move(path)), _largestFileSize(call.LargestBody) {
  const fs::path folder = fs::path(_path).parent_path();
  if (!folder.empty()) fs::create_directories(folder);
  _version = Engine::Files::ReadText(VersionFile(_path)).value_or("");
  // Without a version nobody knows what the partial file is a part of.
  _fileStream.open(_path, std::ios::binary | (_version.empty() ? std::ios::trunc : std::ios::app));
  if (!_fileStream) throw std::runtime_error("Cannot open " + _path);
  // Measured after the opening, so a file that was just emptied counts as 0.
  _localFileSize = _curFileSize = static_cast<int64_t>(fs::file_size(_path));

  call.Headers.emplace_back("Range", "bytes=" + std::to_string(_localFileSize) + "-");
  // With this header a server whose file has changed sends the whole new file instead of a range.
  if (_localFileSize > 0) call.Headers.emplace_back("If-Range", _version);
  call.OnHead = [this](const Engine::WebAnswer& head) { return OnHead(head); };
  call.OnPiece = [this](const Engine::WebAnswer&, std::string_view piece) { return OnPiece(piece); };
}

bool DownloadHandlerFileRange::Continues(const Engine::WebAnswer& head) const {
  // With 1000 bytes on the disk the range must begin with "bytes 1000-"; another start would leave
  // a gap or an overlap.
  const std::string start = "bytes " + std::to_string(_localFileSize) + "-";
  // A server may leave out what "If-Range" has told it already.
  const std::string version = head.Header(_version.starts_with('"') ? ETag : LastModified);
  return head.Header("Content-Range").starts_with(start) && (version.empty() || version == _version);
}

bool DownloadHandlerFileRange::OnHead(const Engine::WebAnswer& head) {
  constexpr int PartialContent = 206;
  if (head.Status != PartialContent) {
    StartAnew(VersionOf(head));  // the whole file comes
  } else if (_localFileSize == 0 && head.Header("Content-Range").starts_with("bytes 0-")) {
    StartAnew(VersionOf(head));
  } else if (!Continues(head)) {
    _isUseless = true;
    return false;
  }

  const std::string length = head.Header("Content-Length");
  if (const auto bytes = Engine::Invariant::ToLong(length)) {
    // A partial answer gives only the length of the rest: 1000 bytes kept and 500 to come make
    // 1500. After a new start the kept part is 0.
    _totalFileSize = *bytes + _localFileSize;
  } else {
    Engine::Log::Info("获取文件长度失败,contentLengthStr:" + length + ",not a number");
  }
  _lastTime = Engine::GameTime::RealNow();
  _lastDataSize = _curFileSize;
  StartDownloadEvent();
  return true;
}

void DownloadHandlerFileRange::StartAnew(const std::string& version) {
  if (_localFileSize > 0) {
    _fileStream.close();
    _fileStream.open(_path, std::ios::binary | std::ios::trunc);
  }
  _localFileSize = _curFileSize = 0;
  _version = version;
  // The old version goes first, so that it cannot stay beside the new bytes when there is no new
  // one to write.
  DeleteVersion();
  if (!version.empty()) Engine::Files::WriteSafely(VersionFile(_path), version);
}

bool DownloadHandlerFileRange::OnPiece(std::string_view piece) {
  // The count includes the bytes kept from earlier attempts, so the limit holds for the whole
  // file.
  if (_curFileSize + static_cast<int64_t>(piece.size()) > _largestFileSize) {
    _isUseless = true;
    return false;
  }
  // Flushing each piece shows a failed write at once, before its bytes are counted.
  if (!_fileStream.write(piece.data(), static_cast<std::streamsize>(piece.size())).flush()) {
    _isUseless = true;  // the last room on a full disk belongs to the player's data
    return false;
  }
  _curFileSize += static_cast<int64_t>(piece.size());
  const double now = Engine::GameTime::RealNow();
  if (now - _lastTime >= 1) {
    _downloadSpeed = static_cast<double>(_curFileSize - _lastDataSize) / (now - _lastTime);
    _lastTime = now;
    _lastDataSize = _curFileSize;
  }
  return true;
}

double DownloadHandlerFileRange::DownloadProgress() const {
  return _totalFileSize == 0 ? 0 : static_cast<double>(_curFileSize) / static_cast<double>(_totalFileSize);
}

// Cuts to two decimals without rounding: 1234567 bytes a second give 1205.63.
double DownloadHandlerFileRange::Speed() const { return std::trunc(_downloadSpeed / 1024 * 100) / 100; }

void DownloadHandlerFileRange::Close() {
  _fileStream.close();
  _downloadSpeed = 0;
}

void DownloadHandlerFileRange::Delete() {
  Close();
  std::error_code ignored;
  fs::remove(_path, ignored);
  DeleteVersion();
}

void DownloadHandlerFileRange::DeleteVersion() {
  std::error_code ignored;
  fs::remove(VersionFile(_path), ignored);
}

}  // namespace Foundation
