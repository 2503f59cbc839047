#include "engine/base/FolderLock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>

namespace Engine {

FolderLock::FolderLock(const std::filesystem::path& folder) {
  std::error_code error;
  std::filesystem::create_directories(folder, error);
  _folder = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  // Where the disk knows no locks the game can be played all the same.
  _isOurs = _folder < 0 || flock(_folder, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

FolderLock::~FolderLock() {
  if (_folder >= 0) close(_folder);
}

}  // namespace Engine
