#pragma once

#include <exception>
#include <filesystem>
#include <functional>
#include <memory>
#include <mutex>
#include <string>

#include "framework/data/attributes/RootAttr.h"

namespace Framework {

class FerruleLoopThread;

// Told how an asynchronous save ended, on the save thread.
using OnAttrSaveToFile = std::function<void(bool isSaved, const std::exception_ptr& exception)>;

// Reads and writes the file of the player's tree. A second copy keeps the content before the last save, for the
// case that the file is missing, cannot be read or has lost a bit; a kill at any moment leaves the former content or
// the new one.
class PersistentManager {
 public:
  using MakeRoot = std::function<std::unique_ptr<RootAttr>()>;

  explicit PersistentManager(std::filesystem::path file);
  ~PersistentManager();

  // The stored tree; null when there is none that can be read. What cannot be read is set aside as ".bad".
  std::unique_ptr<RootAttr> Load(const MakeRoot& makeRoot);

  // Throws when the tree could not be written.
  void SaveSync(const RootAttr& root);

  // Encodes the tree now and writes it on the save thread.
  void ForceSave(const RootAttr& root, OnAttrSaveToFile callback);

 private:
  std::unique_ptr<RootAttr> Read(const std::filesystem::path& file, const MakeRoot& makeRoot);
  void Write(const std::string& bytes, uint64_t number);  // the caller holds the lock

  std::filesystem::path _file;
  std::filesystem::path _copy;
  std::mutex _fileLocker;
  uint64_t _encoded = 0;  // trees encoded so far, counted on the main thread
  uint64_t _written = 0;  // the newest one in the file: older ones must not follow it
  std::string _content;   // what is in the file: many actions change nothing, and a write holds up the frame
  std::unique_ptr<FerruleLoopThread> _thread;
};

}  // namespace Framework
