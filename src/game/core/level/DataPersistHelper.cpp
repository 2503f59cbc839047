/*
 * Reads, writes and deletes level files under names built from a template id. Loading tries the
 * shipped resources and then the download folder, and both ways decode through
 * LevelPlayDataWithBytes. IsFileName guards each access to a file, so an id that could lead out of
 * the folder is handled as a missing level. Saving and discarding also tell TemplateFileManager,
 * whose record has to agree with the files.
 */
#include "game/core/level/DataPersistHelper.h"

#include <filesystem>
#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "foundation/data/FileUtils.h"
#include "foundation/log/LogManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/level/TemplateFileManager.h"

namespace GameCore {

std::unique_ptr<LevelPlayData> DataPersistHelper::LoadTileLevelPlayData(const std::string& templateId) {
  std::unique_ptr<LevelPlayData> board;
  // A damaged shipped file must not end the search: board stays null and the download gets its
  // turn. The disk read below has no such guard, so its exception reaches the caller.
  Engine::Guarded("the shipped level " + templateId, [&] { board = LoadTileLevelPlayDataFromResources(templateId); });
  if (!board) board = LoadTileLevelPlayDataFromDisk(templateId);
  if (!board) Engine::Log::Error("关卡文件不存在：  templateId: " + templateId);
  return board;
}

std::unique_ptr<LevelPlayData> DataPersistHelper::LoadOrDiscard(const std::string& templateId,
                                                                const std::string& failure, std::string_view module,
                                                                std::string_view level) {
  std::unique_ptr<LevelPlayData> board;
  Foundation::LogManager::Guard(failure, module, level, [&] {
    board = LoadTileLevelPlayData(templateId);
    // Throwing sends a missing or empty level down the same path as a damaged one: the guard
    // reports it with the caller's words, board stays null and the download is discarded.
    if (!board) throw std::runtime_error("there is no file with tiles");
  });
  if (!board) DiscardDownloadedFile(templateId);
  return board;
}

std::unique_ptr<LevelPlayData> DataPersistHelper::LoadTileLevelPlayDataFromResources(const std::string& templateId) {
  if (!IsFileName(templateId)) return nullptr;
  const auto bytes = Engine::Resources::Text(GetResourcesRelativePathWithTemplateId(templateId));
  return bytes ? LevelPlayDataWithBytes(*bytes) : nullptr;
}

std::unique_ptr<LevelPlayData> DataPersistHelper::LoadTileLevelPlayDataFromDisk(const std::string& templateId) {
  if (!IsFileName(templateId)) return nullptr;
  const auto bytes = Engine::Files::ReadText(GetDiskFullPathWithTemplateId(templateId));
  return bytes ? LevelPlayDataWithBytes(*bytes) : nullptr;
}

std::unique_ptr<LevelPlayData> DataPersistHelper::LevelPlayDataWithBytes(std::string_view bytes) {
  const LevelSaveData file = LevelSaveData::Decode(bytes);
  // A file without tiles gives null, which lets LoadTileLevelPlayData go on to the download just
  // as if the shipped file were absent.
  return file.LevelData.empty() ? nullptr : std::make_unique<LevelPlayData>(file);
}

// Unlike the board loaders, this returns a record even when its LevelData is empty; no value means
// a refused id or no file.
std::optional<LevelSaveData> DataPersistHelper::LoadLevelSaveDataFromResources(const std::string& templateId) {
  if (!IsFileName(templateId)) return {};
  const auto bytes = Engine::Resources::Text(GetResourcesRelativePathWithTemplateId(templateId));
  if (!bytes) return {};
  return LevelSaveData::Decode(*bytes);
}

bool DataPersistHelper::SaveLevelDataToResources(const std::string& templateId, const LevelSaveData& level) {
  if (templateId.empty() || !IsFileName(templateId) || level.LevelData.empty()) return false;
  const auto folder = Engine::Folders::Package() / "resources" / GetLevelDataFolderName();
  // The file is written before it is marked as existing, so a failed write leaves the record of
  // TemplateFileManager as it was.
  if (!Engine::Files::WriteSafely(folder / GetFileName(templateId), level.Encode())) return false;
  TemplateFileManager::Instance().MarkTemplateFileExist(templateId);
  return true;
}

void DataPersistHelper::DiscardDownloadedFile(const std::string& templateId) {
  if (!IsFileName(templateId)) return;
  Foundation::FileUtils::DeleteFile(GetDiskFullPathWithTemplateId(templateId));
  TemplateFileManager::Instance().MarkTemplateFileMissing(templateId);
}

// Resource paths carry no extension, while files on disk do: id "12" becomes VelmoraLevelData/12_m
// here and 12_m.bytes in GetFileName.
std::string DataPersistHelper::GetResourcesRelativePathWithTemplateId(const std::string& templateId) {
  return GetLevelDataFolderName() + "/" + templateId + "_m";
}

std::string DataPersistHelper::GetDiskFullPathWithTemplateId(const std::string& templateId) {
  const std::filesystem::path folder = Foundation::FileUtils::InternalPersistentDataPath();
  return (folder / GetLevelDataFolderName() / GetFileName(templateId)).string();
}

// Two dots are refused anywhere, so "a..b" fails as "../a" does. An empty id passes, which is why
// SaveLevelDataToResources tests for it separately.
bool DataPersistHelper::IsFileName(std::string_view templateId) {
  return templateId.find_first_of("/\\") == std::string_view::npos && templateId.find("..") == std::string_view::npos;
}

}  // namespace GameCore
