/*
 * Reads, writes, copies and deletes files. An asynchronous call packs its work into a closure and
 * queues it under its path; a pool thread takes the closures of that path in turn, and the outcome
 * travels through a shared promise and, where a callback was given, on to the main thread. The
 * delete and copy functions run at once on the caller's thread and pass the queues by, so wait for
 * the futures before using them on the same file. Queues are told apart by the path's spelling:
 * two spellings of one file are not kept in order.
 */
#include "foundation/data/FileUtils.h"

#include <deque>
#include <filesystem>
#include <fstream>
#include <memory>
#include <mutex>
#include <optional>
#include <stdexcept>
#include <system_error>
#include <unordered_map>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/ThreadPool.h"
#include "foundation/log/LogManager.h"
#include "foundation/threading/Loom.h"

namespace Foundation {

namespace fs = std::filesystem;

namespace {

// The UTF-8 byte order mark. TextWriter puts it in front on request and ReadText cuts it off;
// ReadBytes leaves it in the content.
constexpr std::string_view Mark = "\xEF\xBB\xBF";

std::string Folder(const fs::path& path) {
  // Stops at one character, so that the root "/" stays a path.
  std::string text = path.string();
  while (text.size() > 1 && text.back() == '/') text.pop_back();
  return text;
}

// The operations on one path: each begins when the one before it has ended.
class PathQueues {
 public:
  // The running operation stays at the front of its queue until it has ended. A size of 1 after
  // the push therefore means that no worker is on this path and one must start; a second Add
  // meanwhile sees 2 and only queues.
  void Add(const std::string& path, std::function<void()> work) {
    std::lock_guard lock(_lock);
    std::deque<std::function<void()>>& waiting = _tasks[path];
    waiting.push_back(std::move(work));
    if (waiting.size() == 1) Engine::ThreadPool::Run([this, path] { Work(path); });
  }

 private:
  void Work(const std::string& path) {
    while (true) {
      std::function<void()> next;
      {
        std::lock_guard lock(_lock);
        // Copied, not taken out: the entry has to stay visible to Add while the work runs.
        next = _tasks[path].front();
      }
      // Runs without the lock, so other paths go on and the work may itself call Add.
      Engine::Guarded("work on " + path, next);
      std::lock_guard lock(_lock);
      // Looked up again, because an Add for another path may have rehashed the map while the lock
      // was free.
      const auto found = _tasks.find(path);
      found->second.pop_front();
      // Testing and erasing under one lock matters: an Add in between would see a size above zero,
      // start no worker, and its operation would be lost.
      if (found->second.empty()) {
        _tasks.erase(found);
        return;
      }
    }
  }

  std::mutex _lock;
  std::unordered_map<std::string, std::deque<std::function<void()>>> _tasks;
};

PathQueues& Queues() {
  // Never deleted, so a pool thread still at work when the program ends does not meet a destroyed
  // queue.
  static auto* queues = new PathQueues;
  return *queues;
}

// Call it only inside a catch block, since it takes the exception being handled.
void Report(const std::string& path) {
  LogManager::LogFatal("File System Exception, Path : " + path, std::current_exception(), LogModules::Utils,
                       FatalLevel::P2);
}

template <class Content>
Content Check(std::optional<Content> content, const std::string& path) {
  // Turns a missing result into an exception, which Read's handler passes to the future. Content
  // that is present but empty goes through.
  if (!content) throw fs::filesystem_error("Cannot read", path, std::make_error_code(std::errc::io_error));
  return std::move(*content);
}

std::string ReadText(const std::string& path) {
  std::string text = Check(Engine::Files::ReadText(path), path);
  if (text.starts_with(Mark)) text.erase(0, Mark.size());
  return text;
}

// done runs on the pool's thread, after a success only.
template <class Content>
std::shared_future<Content> Read(const std::string& path, Content (*read)(const std::string&),
                                 std::function<void(Content)> done = nullptr) {
  // Shared, because std::function needs a closure that can be copied and a promise can only be
  // moved.
  auto promise = std::make_shared<std::promise<Content>>();
  auto future = promise->get_future().share();
  Queues().Add(path, [path, read, done, promise] {
    try {
      Content content = read(path);
      // Must come before set_value, which moves the content away. If done throws, the future fails
      // as it does for a failed read.
      if (done) done(content);
      promise->set_value(std::move(content));
    } catch (...) {
      Report(path);
      promise->set_exception(std::current_exception());
    }
  });
  return future;
}

std::shared_future<WriteResult> Write(const std::string& path, std::function<void()> write,
                                      FileUtils::Written callback = nullptr) {
  auto promise = std::make_shared<std::promise<WriteResult>>();
  auto future = promise->get_future().share();
  Queues().Add(path, [path, write, callback, promise] {
    // A failure goes into the result and not into the future as an exception, so whoever waits has
    // to look at Success.
    WriteResult result;
    try {
      write();
      result.Success = true;
    } catch (...) {
      Report(path);
      result.Error = std::current_exception();
    }
    // The future is ready before the callback is queued, so code on the main thread may wait for
    // it without waiting for its own callback.
    promise->set_value(result);
    if (callback) Loom::QueueOnMainThread([callback, result] { callback(result); });
  });
  return future;
}

fs::filesystem_error CannotWrite(const std::string& path) {
  return {"Cannot write", path, std::make_error_code(std::errc::io_error)};
}

// Writes in place, unlike WriteSafely, so a failure halfway can leave part of the bytes in the
// file.
void WriteStream(const std::string& path, std::string_view bytes, std::ios::openmode mode) {
  const fs::path folder = fs::path(path).parent_path();
  if (!folder.empty()) fs::create_directories(folder);
  std::ofstream file(path, std::ios::binary | std::ios::out | mode);
  file.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  file.close();
  // Tested after close, which flushes the buffer; a failed open, write or flush all show here.
  if (!file) throw CannotWrite(path);
}

// A kill or a full disk leaves the former content whole.
std::function<void()> TextWriter(const std::string& path, std::string text, TextEncoding encoding) {
  if (encoding == TextEncoding::Utf8WithMark) text.insert(0, Mark);
  return [path, text = std::move(text)] {
    if (!Engine::Files::WriteSafely(path, text)) throw CannotWrite(path);
  };
}

// Borrows the bytes: the view is good only while the vector lives and is not resized.
std::string_view View(const FileUtils::Bytes& bytes) {
  return {reinterpret_cast<const char*>(bytes.data()), bytes.size()};
}

std::function<void()> BytesWriter(const std::string& path, FileUtils::Bytes bytes) {
  return [path, bytes = std::move(bytes)] {
    if (!Engine::Files::WriteSafely(path, View(bytes))) throw CannotWrite(path);
  };
}

FileUtils::Bytes ReadBytes(const std::string& path) { return Check(Engine::Files::ReadBytes(path), path); }

template <class Content>
std::function<void(Content)> ToMainThread(std::function<void(const Content&)> callback) {
  // The outer function runs on the pool and moves its content into a second one for the main
  // thread. The callback gets a reference that ends with the call, so it must copy what it keeps.
  return [callback = std::move(callback)](Content content) {
    Loom::QueueOnMainThread([callback, content = std::move(content)] { callback(content); });
  };
}

bool MakeFolder(const fs::path& folder) {
  return LogManager::Guard("FileUtils create directory fail", LogModules::Utils, FatalLevel::P2,
                           [&] { fs::create_directories(folder); });
}

}  // namespace

std::string FileUtils::RootPersistentDataPath() { return Folder(Engine::Folders::Persistent()); }
std::string FileUtils::InternalPersistentDataPath() { return RootPersistentDataPath(); }

void FileUtils::DeleteFile(const std::string& path) {
  // fs::remove would also take an empty folder, hence the test for a directory.
  if (!path.empty() && fs::exists(path) && !fs::is_directory(path)) fs::remove(path);
}

void FileUtils::DeleteFolder(const std::string& folder) {
  if (!folder.empty() && fs::is_directory(folder)) fs::remove_all(folder);
}

bool FileUtils::CopyFile(const std::string& source, const std::string& destination) {
  // Made absolute so that a bare file name has a parent too. Only a root is its own parent, and as
  // a destination it is refused.
  const fs::path folder = fs::absolute(destination).parent_path();
  if (!fs::is_regular_file(source) || folder == fs::absolute(destination)) return false;
  if (!fs::exists(folder) && !MakeFolder(folder)) return false;
  // A copy that fails here throws; false stands for an unfit source or destination, or a folder
  // that could not be made.
  fs::copy_file(source, destination, fs::copy_options::overwrite_existing);
  return true;
}

// Merges into the destination: files of the same name are overwritten, others there stay.
bool FileUtils::CopyFolder(const std::string& source, const std::string& destination) {
  if (!fs::is_directory(source)) return false;
  if (!fs::exists(destination) && !MakeFolder(destination)) return false;
  for (const fs::directory_entry& entry : fs::directory_iterator(source)) {
    const fs::path copy = fs::path(destination) / entry.path().filename();
    if (entry.is_directory()) {
      CopyFolder(entry.path().string(), copy.string());
    } else {
      fs::copy_file(entry.path(), copy, fs::copy_options::overwrite_existing);
    }
  }
  return true;
}

std::shared_future<std::string> FileUtils::ReadAllTextAsync(const std::string& path) { return Read(path, ReadText); }
std::shared_future<FileUtils::Bytes> FileUtils::ReadAllBytesAsync(const std::string& path) {
  return Read(path, ReadBytes);
}

std::shared_future<WriteResult> FileUtils::WriteAllTextAsync(const std::string& path, std::string text,
                                                             TextEncoding encoding) {
  return Write(path, TextWriter(path, std::move(text), encoding));
}

std::shared_future<WriteResult> FileUtils::WriteAllBytesAsync(const std::string& path, Bytes bytes) {
  return Write(path, BytesWriter(path, std::move(bytes)));
}

std::shared_future<WriteResult> FileUtils::WriteBytesAsync(const std::string& path, Bytes bytes, size_t offset,
                                                           size_t length, FileMode mode) {
  return Write(path, [path, bytes = std::move(bytes), offset, length, mode] {
    // Subtracting avoids the overflow that offset + length could have. With 10 bytes and offset 4,
    // a length up to 6 passes.
    if (offset > bytes.size() || length > bytes.size() - offset) throw std::out_of_range("More bytes than were given");
    // Asked when the operation's turn comes, so a file made by an earlier queued write counts as
    // existing.
    const bool isNew = mode == FileMode::Create || !fs::exists(path);
    // std::ios::in keeps the old content but needs an existing file, so a missing one is opened
    // with trunc. Opening a file of 10 bytes to write 4 leaves its last 6.
    WriteStream(path, View(bytes).substr(offset, length),
                mode == FileMode::Append ? std::ios::app
                : isNew                  ? std::ios::trunc
                                         : std::ios::in);
  });
}

void FileUtils::ReadAllTextAsyncWithCallback(const std::string& path,
                                             std::function<void(const std::string&)> callback) {
  // The future is dropped, which does not block; a failure then shows in the log alone.
  Read<std::string>(path, ReadText, ToMainThread(std::move(callback)));
}

void FileUtils::ReadAllBytesAsyncWithCallback(const std::string& path, std::function<void(const Bytes&)> callback) {
  Read<Bytes>(path, ReadBytes, ToMainThread(std::move(callback)));
}

void FileUtils::WriteAllTextAsyncWithCallback(const std::string& path, std::string text, Written callback,
                                              TextEncoding encoding) {
  Write(path, TextWriter(path, std::move(text), encoding), std::move(callback));
}

void FileUtils::WriteAllBytesAsyncWithCallback(const std::string& path, Bytes bytes, Written callback) {
  Write(path, BytesWriter(path, std::move(bytes)), std::move(callback));
}

}  // namespace Foundation
