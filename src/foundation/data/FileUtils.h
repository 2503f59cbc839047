#pragma once

#include <cstdint>
#include <exception>
#include <functional>
#include <future>
#include <string>
#include <vector>

namespace Foundation {

struct WriteResult {
  bool Success = false;
  std::exception_ptr Error;  // null on success
};

enum class FileMode { Create, Append, Open };  // Create empties an existing file, Open overwrites its beginning
enum class TextEncoding { Utf8WithMark, Utf8 };

// The storage folders, small helpers, and reading and writing on the thread pool; new code takes Engine::Files. The
// asynchronous operations on one path run one after another, as they were started. Callbacks: on the main thread.
class FileUtils {
 public:
  using Bytes = std::vector<uint8_t>;
  using Written = std::function<void(const WriteResult&)>;

  static std::string RootPersistentDataPath();  // without a trailing slash, like the next
  static std::string InternalPersistentDataPath();

  // Nothing happens when the path is empty or not there.
  static void DeleteFile(const std::string& path);
  static void DeleteFolder(const std::string& folder);
  // Replace what is there; answer whether the copy was made.
  static bool CopyFile(const std::string& source, const std::string& destination);
  static bool CopyFolder(const std::string& source, const std::string& destination);

  // A failed read is logged and fails the future.
  static std::shared_future<std::string> ReadAllTextAsync(const std::string& path);
  static std::shared_future<Bytes> ReadAllBytesAsync(const std::string& path);
  // The folder is made when it is missing. A failed write is logged and told in the result.
  static std::shared_future<WriteResult> WriteAllTextAsync(const std::string& path, std::string text,
                                                           TextEncoding encoding = TextEncoding::Utf8WithMark);
  static std::shared_future<WriteResult> WriteAllBytesAsync(const std::string& path, Bytes bytes);
  static std::shared_future<WriteResult> WriteBytesAsync(const std::string& path, Bytes bytes, size_t offset,
                                                         size_t length, FileMode mode);

  // The callback of a read is not called when the read fails.
  static void ReadAllTextAsyncWithCallback(const std::string& path, std::function<void(const std::string&)> callback);
  static void ReadAllBytesAsyncWithCallback(const std::string& path, std::function<void(const Bytes&)> callback);
  static void WriteAllTextAsyncWithCallback(const std::string& path, std::string text, Written callback,
                                            TextEncoding encoding = TextEncoding::Utf8WithMark);
  static void WriteAllBytesAsyncWithCallback(const std::string& path, Bytes bytes, Written callback);
};

}  // namespace Foundation
