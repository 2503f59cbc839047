#pragma once

#include <optional>
#include <string>
#include <unordered_set>
#include <vector>

#include "remote/config/IMasterSubmodule.h"
#include "remote/config/IndexJsonModel.h"

namespace Remote {

// One set of tables as it lies on the device, and which file each table is read from. The set ships with the game. A
// verified update waits in the Temp folder; the next launch reads it from there and makes it the Disk set.
class TableSet {
 public:
  struct Names {
    const char* IndexJson;
    const char* MainFolder;     // below the persistent data, and below the extracted archive
    const char* UpdateCodeKey;  // the preference with the state of the last update
  };
  explicit TableSet(const Names& names) : _names(names) {}

  // Of the tables in use; nothing as long as none could be read.
  const std::optional<IndexJsonModel>& Index() const { return _index; }
  void SetIndex(std::optional<IndexJsonModel> index);  // nothing leaves the one before
  void TakeShippedIndex();
  void TakeNewestIndex();

  // --- Which file
  Engine::OrderedMap<std::string, std::string> GetAllConfigCsvPaths(const std::vector<std::string>& tables) const;
  std::string ReplaceCsvPath(const std::string& table, const std::string& unreadablePath);  // see ITableSource

  // --- The update
  SubmoduleInitStatus UpdateCode() const;
  void WriteUpdateCode(SubmoduleInitStatus status) const;
  const IndexJsonModel& UpdateIndex() const { return _updateIndex; }
  void SetUpdateIndex(IndexJsonModel index) { _updateIndex = std::move(index); }
  // Whether a table of the update must be fetched: known to this version of the game, changed by a newer set or damaged
  // here, and not in Temp already.
  bool IsWanted(const std::string& name, const std::string& md5) const;
  bool IsUpdateWhole();  // reads its index
  void TakeUpdate();     // makes it the Disk set

  std::string MainFolder() const;
  std::string TempFolder() const { return MainFolder() + "/Temp"; }
  std::string TempIndex() const { return TempFolder() + "/" + _names.IndexJson + ".json"; }
  std::string DiskIndex() const { return MainFolder() + "/Disk/" + _names.IndexJson + ".json"; }
  std::string ShippedIndex() const;

  static bool HasMd5(const std::string& path, const std::string& md5);  // the text of a file
  static void LogFatal(const std::string& message, std::string_view level, std::exception_ptr exception = nullptr);

 private:
  std::string DiskCsv(const std::string& name) const { return MainFolder() + "/Disk/" + name; }
  std::string ShippedCsv(const std::string& name) const;
  std::string BestCsv(const std::string& name) const;

  const Names _names;
  std::optional<IndexJsonModel> _index;
  IndexJsonModel _updateIndex;
  std::unordered_set<std::string> _unreadable;  // files
};

}  // namespace Remote
