/*
 * Chooses for each table among a verified update in Temp, the Disk copy and the shipped one. A
 * Temp or Disk copy counts only if its MD5 matches its index and it was not reported as
 * unreadable. For an update the set holds a second index, which SetUpdateIndex or IsUpdateWhole
 * supplies and which IsWanted and TakeUpdate rely on. Both of these also need the index in use, so
 * one must have been taken before.
 */
#include "remote/config/TableSet.h"

#include <algorithm>
#include <filesystem>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "foundation/data/CSVUtils.h"
#include "foundation/data/FileUtils.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "remote/config/QVConfigPathUtil.h"

namespace Remote {

using namespace Engine;
using Foundation::CSVUtils;
using Foundation::FatalLevel;
using Foundation::FileUtils;
using Foundation::QVPreferences;
namespace fs = std::filesystem;

namespace {

// Nothing when it is missing or damaged.
std::optional<IndexJsonModel> ReadIndex(const std::string& path) {
  const auto text = Files::ReadText(path);
  return text ? IndexJsonModel::ParseIndexJsonModel(*text) : std::nullopt;
}

void WriteTable(const std::string& path, const std::string& text) {
  // The exception stops TakeUpdate before it reaches the index, so a table that was not written is
  // never listed there as new.
  if (!Files::WriteSafely(path, text)) throw std::runtime_error("cannot write " + path);
}

}  // namespace

bool TableSet::HasMd5(const std::string& path, const std::string& md5) {
  std::error_code error;
  // The file test comes first, so a missing file or a folder gives false without being read.
  return fs::is_regular_file(path, error) &&
         Invariant::EqualsIgnoringCase(CSVUtils::MD5EncryptString(CSVUtils::GetDiskFileContent(path)), md5);
}

void TableSet::LogFatal(const std::string& message, std::string_view level, std::exception_ptr exception) {
  Foundation::LogManager::LogFatal(message, exception, Foundation::LogModules::Auspex, level);
}

// --- Folders and indexes

std::string TableSet::MainFolder() const { return FileUtils::InternalPersistentDataPath() + "/" + _names.MainFolder; }

std::string TableSet::ShippedIndex() const {
  return QVConfigPathUtil::GetInitCsvFilePath(_names.MainFolder, _names.IndexJson, "json");
}

std::string TableSet::ShippedCsv(const std::string& name) const {
  return QVConfigPathUtil::GetInitCsvFilePath(_names.MainFolder, fs::path(name).stem(), "csv");
}

void TableSet::SetIndex(std::optional<IndexJsonModel> index) {
  if (index) _index = std::move(index);
}

void TableSet::TakeShippedIndex() {
  if (!fs::exists(ShippedIndex())) return LogFatal("Resources 目录下没有 " + ShippedIndex(), FatalLevel::P1);
  const auto index = ReadIndex(ShippedIndex());
  if (!index) LogFatal("解析Asset-Json错误", FatalLevel::P1);
  // When parsing failed, this keeps the index that was set before.
  SetIndex(index);
}

// The package may have changed without a new version of the game.
void TableSet::TakeNewestIndex() {
  const auto shipped = ReadIndex(ShippedIndex());
  const auto onDisk = ReadIndex(DiskIndex());
  // On equal versions the Disk set wins. With version 7 on disk, a shipped 7 keeps it and a
  // shipped 8 discards it; without a readable shipped index, Disk is used too.
  if (onDisk && (!shipped || shipped->Version <= onDisk->Version)) return SetIndex(onDisk);
  if (!onDisk && fs::exists(DiskIndex())) LogFatal("解析Disk-Json错误", FatalLevel::P1);
  FileUtils::DeleteFolder(MainFolder() + "/Disk");
  TakeShippedIndex();
}

// --- Which file

OrderedMap<std::string, std::string> TableSet::GetAllConfigCsvPaths(const std::vector<std::string>& tables) const {
  OrderedMap<std::string, std::string> paths;
  for (const std::string& given : tables) {
    // Names are taken with or without extension: "level" and "level.csv" both give the key
    // "level".
    const std::string table = fs::path(given).stem();
    if (table.empty()) {
      LogFatal("fileNameWithoutExtension 为空", FatalLevel::P1);
    } else {
      paths.Set(table, BestCsv(table + ".csv"));
    }
  }
  return paths;
}

// The newest file whose text is the one that its index tells; the shipped one is the last resort.
std::string TableSet::BestCsv(const std::string& name) const {
  const auto isGood = [&](const std::string& path, const IndexJsonModel& index) {
    const std::string* md5 = index.ResDic.Find(name);
    return md5 && !_unreadable.contains(path) && HasMd5(path, *md5);
  };
  const std::string updated = TempFolder() + "/" + name;
  if (UpdateCode() == SubmoduleInitStatus::SuccessUpdated && isGood(updated, _updateIndex)) return updated;
  if (_index && isGood(DiskCsv(name), *_index)) return DiskCsv(name);
  return ShippedCsv(name);
}

std::string TableSet::ReplaceCsvPath(const std::string& table, const std::string& unreadablePath) {
  // Each call rules out one more file, so repeated calls can go from Temp to Disk to the shipped
  // copy. Once that one is marked too, the answer is empty, which ends the caller's search.
  _unreadable.insert(unreadablePath);
  const std::string next = BestCsv(table + ".csv");
  return _unreadable.contains(next) ? "" : next;
}

// --- The update

SubmoduleInitStatus TableSet::UpdateCode() const {
  return static_cast<SubmoduleInitStatus>(QVPreferences::GetInt(_names.UpdateCodeKey, -1));
}

void TableSet::WriteUpdateCode(SubmoduleInitStatus status) const {
  QVPreferences::SetInt(_names.UpdateCodeKey, static_cast<int>(status));
}

bool TableSet::IsWanted(const std::string& name, const std::string& md5) const {
  const std::string* currentMd5 = _index->ResDic.Find(name);
  if (!currentMd5) return false;
  // Under an equal version every table counts as the same, even if the MD5 texts differ. Going
  // from version 5 to 6, a table with an unchanged MD5 and a good shipped copy is not wanted; one
  // with a new MD5 is, unless Temp already holds it.
  const bool isSame = _updateIndex.Version == _index->Version || Invariant::EqualsIgnoringCase(*currentMd5, md5);
  const bool isHere = HasMd5(DiskCsv(name), *currentMd5) || HasMd5(ShippedCsv(name), *currentMd5);
  return !(isSame && isHere) && !HasMd5(TempFolder() + "/" + name, md5);
}

// What an earlier launch has verified may have been damaged since, or belong to another package.
bool TableSet::IsUpdateWhole() {
  const auto index = ReadIndex(TempIndex());
  if (!index || !_index || index->Version < _index->Version) return false;
  // Must be set before the check below, since IsWanted reads it. If no table is wanted, each one
  // known here is either in Temp or unchanged and intact.
  _updateIndex = *index;
  return std::none_of(index->ResDic.begin(), index->ResDic.end(),
                      [this](const auto& file) { return IsWanted(file.first, file.second); });
}

// The index comes last: until then the tables here are those of the update, or count as damaged and are not read.
void TableSet::TakeUpdate() {
  // Starting from the index in use keeps the old MD5 of each table that is not replaced below.
  IndexJsonModel index = *_index;
  index.Version = _updateIndex.Version;
  for (const auto& [name, md5] : _updateIndex.ResDic) {
    const std::string updated = TempFolder() + "/" + name;
    const auto text = Files::ReadText(updated);
    // A table missing in Temp was not needed, and an unreadable one must not replace a working
    // copy. Both keep their old entry, so their present files still match the index.
    if (!text || _unreadable.contains(updated)) continue;
    WriteTable(DiskCsv(name), *text);
    index.ResDic.Set(name, md5);
  }
  WriteTable(DiskIndex(), index.ToJson());
  _index = std::move(index);
}

}  // namespace Remote
