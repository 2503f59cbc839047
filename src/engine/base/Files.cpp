/*
 * Reads and replaces whole files, and settles which folders the game uses. Both forms of
 * WriteSafely go through Replace, which fills a neighbour file and renames it over the target. The
 * three folders are worked out at first use, kept in shared variables under one lock, and can be
 * set beforehand or changed later. Resources looks below the package folder and reads what it
 * finds through Files.
 */
#include "engine/base/Files.h"

#include <fcntl.h>
#include <unistd.h>

#include <cstdlib>
#include <fstream>
#include <mutex>

namespace Engine {

namespace fs = std::filesystem;

namespace {

template <class Content>
std::optional<Content> Read(const fs::path& path) {
  std::error_code error;
  // Opening a folder as a stream can succeed on Linux, so folders are turned away first.
  if (!fs::is_regular_file(path, error)) return std::nullopt;
  std::ifstream file(path, std::ios::binary);
  if (!file) return std::nullopt;
  Content content;
  const auto size = fs::file_size(path, error);
  content.resize(error ? 0 : size);
  file.read(reinterpret_cast<char*>(content.data()), static_cast<std::streamsize>(content.size()));
  // A file that shrank since its size was taken gives nothing instead of a partly filled result.
  if (static_cast<size_t>(file.gcount()) != content.size()) return std::nullopt;
  return content;
}

bool WriteAndFlush(const fs::path& path, const char* content, size_t size) {
  const int file = open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
  if (file < 0) return false;
  size_t done = 0;
  while (done < size) {
    // write may take only a part, so the loop goes on from what is done. A signal that interrupts
    // it is no failure.
    const ssize_t written = write(file, content + done, size - done);
    if (written < 0 && errno == EINTR) continue;
    if (written <= 0) break;
    done += static_cast<size_t>(written);
  }
  const bool isFlushed = done == size && fsync(file) == 0;
  // close stands first so that it runs even when writing failed; its own error counts as a failure
  // too.
  return close(file) == 0 && isFlushed;
}

bool Replace(const fs::path& path, const char* content, size_t size) {
  std::error_code error;
  if (path.has_parent_path()) fs::create_directories(path.parent_path(), error);
  // The neighbour lies in the same folder because a rename replaces the target in one step only
  // within one file system.
  fs::path beside = path;
  beside += ".new";
  const bool isWritten = WriteAndFlush(beside, content, size);
  if (isWritten) fs::rename(beside, path, error);
  if (!isWritten || error) {
    fs::remove(beside, error);
    return false;
  }
  // The new name itself is on the disk only when the folder is flushed.
  const fs::path folder = path.has_parent_path() ? path.parent_path() : fs::path(".");
  // The outcome of this flush doesn't change the answer, since the new content already bears the
  // right name.
  const int folderFile = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  if (folderFile >= 0) {
    fsync(folderFile);
    close(folderFile);
  }
  return true;
}

std::mutex FoldersLock;
fs::path PersistentFolder, CacheFolder, PackageFolder;

// The first variable names the folder itself, while the shared one and the home folder get a
// subfolder. A variable that is set but empty counts as not set.
fs::path FromEnvironment(const char* own, const char* shared, const char* underHome) {
  if (const char* folder = std::getenv(own); folder && *folder) return folder;
  if (const char* folder = std::getenv(shared); folder && *folder) return fs::path(folder) / "velmora";
  const char* home = std::getenv("HOME");
  return fs::path(home && *home ? home : "/tmp") / underHome / "velmora";
}

// The build puts the package beside the programs, or some folders above them.
fs::path FindPackage() {
  if (const char* folder = std::getenv("VELMORA_PACKAGE"); folder && *folder) return folder;
  std::error_code error;
  const fs::path program = fs::read_symlink("/proc/self/exe", error);
  // Climbs until only the root is left, which isn't searched: for /opt/game/bin/run it tries
  // package in /opt/game/bin, /opt/game and /opt.
  for (fs::path folder = program.parent_path(); folder.has_relative_path(); folder = folder.parent_path()) {
    if (fs::is_directory(folder / "package", error)) return folder / "package";
  }
  return program.parent_path() / "package";
}

// make runs while the lock is held, and the mutex isn't recursive, so it must not ask for one of
// these folders itself. The result is a copy, which a later SetFolder doesn't touch.
template <class Make>
fs::path GetFolder(fs::path& folder, Make make) {
  std::scoped_lock lock(FoldersLock);
  // Empty means not yet known, so setting an empty path has the folder worked out again at the
  // next request.
  if (folder.empty()) folder = make();
  return folder;
}

void SetFolder(fs::path& folder, fs::path value) {
  std::scoped_lock lock(FoldersLock);
  folder = std::move(value);
}

}  // namespace

std::optional<std::string> Files::ReadText(const fs::path& path) { return Read<std::string>(path); }
std::optional<Bytes> Files::ReadBytes(const fs::path& path) { return Read<Bytes>(path); }

bool Files::WriteSafely(const fs::path& path, std::string_view content) {
  return Replace(path, content.data(), content.size());
}

bool Files::WriteSafely(const fs::path& path, const Bytes& content) {
  return Replace(path, reinterpret_cast<const char*>(content.data()), content.size());
}

fs::path Folders::Persistent() {
  return GetFolder(PersistentFolder, [] { return FromEnvironment("VELMORA_DATA", "XDG_DATA_HOME", ".local/share"); });
}
fs::path Folders::Cache() {
  return GetFolder(CacheFolder, [] { return FromEnvironment("VELMORA_CACHE", "XDG_CACHE_HOME", ".cache"); });
}
fs::path Folders::Package() { return GetFolder(PackageFolder, FindPackage); }

void Folders::SetPersistent(fs::path folder) { SetFolder(PersistentFolder, std::move(folder)); }
void Folders::SetCache(fs::path folder) { SetFolder(CacheFolder, std::move(folder)); }
void Folders::SetPackage(fs::path folder) { SetFolder(PackageFolder, std::move(folder)); }

std::optional<fs::path> Resources::Find(std::string_view path) {
  const fs::path stem = Folders::Package() / "resources" / path;
  std::error_code error;
  // The order decides between files of the same stem: .json comes before .txt. The empty extension
  // lets a full file name match first.
  for (const char* extension : {"", ".bytes", ".json", ".txt", ".csv"}) {
    fs::path file = stem;
    // Appends instead of replacing an extension, so "a.b" is tried as "a.b.json".
    file += extension;
    if (fs::is_regular_file(file, error)) return file;
  }
  return std::nullopt;
}

std::optional<std::string> Resources::Text(std::string_view path) {
  const auto file = Find(path);
  return file ? Files::ReadText(*file) : std::nullopt;
}

std::optional<Bytes> Resources::Data(std::string_view path) {
  const auto file = Find(path);
  return file ? Files::ReadBytes(*file) : std::nullopt;
}

}  // namespace Engine
