#pragma once

#include <filesystem>

namespace Engine {

// Keeps other copies of the game out of a folder while it lives. The lock of a killed program goes with it.
class FolderLock {
 public:
  explicit FolderLock(const std::filesystem::path& folder);  // makes it when there is none
  ~FolderLock();
  FolderLock(const FolderLock&) = delete;
  FolderLock& operator=(const FolderLock&) = delete;

  bool IsOurs() const { return _isOurs; }  // false: another copy is in the folder

 private:
  int _folder = -1;
  bool _isOurs = true;
};

}  // namespace Engine
