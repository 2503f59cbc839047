/*
 * Answers whether a level file exists, from remembered answers first, then from the shipped files
 * and last from the download folder. Misses are remembered like hits, so a file that arrives later
 * counts only after MarkTemplateFileExist or Reset.
 */
#include "game/core/level/TemplateFileManager.h"

#include <filesystem>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "game/core/level/DataPersistHelper.h"

namespace GameCore {

TemplateFileManager& TemplateFileManager::Instance() {
  static TemplateFileManager instance;
  return instance;
}

bool TemplateFileManager::TemplateFileExist(const std::string& templateId) {
  if (!DataPersistHelper::IsFileName(templateId)) return false;
  const auto known = _exist.find(templateId);
  if (known != _exist.end()) return known->second;
  const bool isThere = TemplateFileExistInResources(templateId) || TemplateFileExistInDisk(templateId);
  _exist[templateId] = isThere;
  return isThere;
}

bool TemplateFileManager::TemplateFileExistInResources(const std::string& templateId) {
  PrepareResourcesTemplateInfo();
  // A shipped file that the list lacks is still found by its path.
  return _shipped.contains(templateId) ||
         Engine::Resources::Find(DataPersistHelper::GetResourcesRelativePathWithTemplateId(templateId));
}

bool TemplateFileManager::TemplateFileExistInDisk(const std::string& templateId) const {
  return std::filesystem::is_regular_file(DataPersistHelper::GetDiskFullPathWithTemplateId(templateId));
}

void TemplateFileManager::PrepareResourcesTemplateInfo() {
  if (_isPrepared) return;
  // Set before the reading, so that a missing or broken list is not tried again at every lookup.
  // The search by path then has to do.
  _isPrepared = true;
  Engine::Guarded("the list of shipped levels", [&] {
    const auto text = Engine::Resources::Text(DataPersistHelper::GetLevelDataFolderName() + "/AllTemplates");
    if (!text) return;
    const Engine::Value list = Engine::Json::Parse(*text);
    for (const Engine::Value& templateId : list["Templates"].AsList()) _shipped.insert(templateId.AsText());
  });
}

// Assigning a fresh object clears the flag along with both containers, so the next lookup reads
// the list again.
void TemplateFileManager::Reset() { *this = {}; }

}  // namespace GameCore
