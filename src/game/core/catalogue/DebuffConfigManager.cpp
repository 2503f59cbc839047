/*
 * Loads the debuff catalogue on first use and finds models by id. A missing data file gives an
 * empty catalogue, so the failure shows only when a debuff is looked up.
 */
#include "game/core/catalogue/DebuffConfigManager.h"

#include <stdexcept>

#include "game/core/catalogue/CatalogueFile.h"

namespace GameCore {

DebuffConfigManager& DebuffConfigManager::Instance() {
  static DebuffConfigManager instance;
  return instance;
}

DebuffConfigManager::DebuffConfigManager() { SetModels(ReadCatalogueFile<DebuffModel>(BaseFolderName)); }

const DebuffModel& DebuffConfigManager::GetDebuffModel(int id) const {
  const auto found = _models.find(id);
  if (found == _models.end()) throw std::out_of_range("no debuff with id " + std::to_string(id));
  return *found->second;
}

void DebuffConfigManager::SetModels(const std::vector<DebuffModel>& models) {
  // Clears the index and the list but not _allModels, so pointers to earlier models stay valid.
  _models.clear();
  _loaded.clear();
  for (const DebuffModel& model : models) {
    // A deque does not move its elements when it grows at the end. Of two models with one id the
    // later is found, yet both are listed.
    _models[model.Id] = &_allModels.emplace_back(model);
    _loaded.push_back(&_allModels.back());
  }
}

}  // namespace GameCore
