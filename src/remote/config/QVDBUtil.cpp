/*
 * Keeps one shared connection per name for the whole process, opened at the first request, and
 * turns a write that throws into a logged -1. The lock covers the map and the opening, not the
 * statements later run on a connection.
 */
#include "remote/config/QVDBUtil.h"

#include <filesystem>
#include <mutex>
#include <unordered_map>

#include "foundation/data/FileUtils.h"
#include "foundation/log/LogManager.h"

namespace Remote {

using Foundation::FileUtils;

namespace {
std::mutex FileLock;

std::unordered_map<std::string, QVDBUtil::Connection>& Connections() {
  static std::unordered_map<std::string, QVDBUtil::Connection> connections;
  return connections;
}
}  // namespace

std::string QVDBUtil::GetDbFullPath(const std::string& name) {
  const std::string file = "/Databases/" + (name.ends_with(".db") ? name : name + ".db");
  std::string path = FileUtils::InternalPersistentDataPath() + file;
  const std::string inRoot = FileUtils::RootPersistentDataPath() + file;
  if (!std::filesystem::exists(path) && std::filesystem::exists(inRoot)) path = inRoot;
  // SQLite makes the file but not the folder it lies in.
  std::filesystem::create_directories(std::filesystem::path(path).parent_path());
  return path;
}

QVDBUtil::Connection QVDBUtil::GetSqLiteConnection(const std::string& name) {
  std::lock_guard guard(FileLock);
  Connection& connection = Connections()[name];
  // If the opening throws, the entry stays null and the next request tries again.
  if (!connection) connection = std::make_shared<Foundation::SqliteConnection>(GetDbFullPath(name));
  return connection;
}

void QVDBUtil::RemoveSqLiteConnection(const std::string& name) {
  std::lock_guard guard(FileLock);
  Connections().erase(name);
}

int QVDBUtil::Guarded(const char* message, const std::function<int()>& write) {
  using namespace Foundation;
  // Stays -1 when write throws, so 0 still means that nothing was written.
  int written = -1;
  LogManager::Guard(message, LogModules::Auspex, FatalLevel::P2, [&] { written = write(); });
  return written;
}

}  // namespace Remote
