/*
 * Loads the tile catalogue and answers lookups by tile id. Loading, switching the skill set and
 * SetModels all end in Keep, which appends to _allModels, indexes in _models and returns the list
 * of one kind. The store only grows while index and lists are rebuilt, so a pointer from before a
 * reload still reaches its old model.
 */
#include "game/core/catalogue/TileConfigManager.h"

#include <stdexcept>

#include "game/core/catalogue/CatalogueFile.h"
#include "game/core/catalogue/TileTypeValues.h"
#include "player/config/ClientConfig.h"
#include "player/config/ConfigClientTileRawMeta.h"

namespace GameCore {

using Player::ClientConfig;

namespace {

TileModel OfType(int tileType) {
  TileModel model;
  model.TileType = tileType;
  return model;
}

TileModel Placeholder(int tileId, const char* icon) {
  TileModel model = OfType(TileTypeValues::RandomTileType);
  model.TileId = tileId;
  model.Des = "母版随机";
  model.Icon = icon;
  return model;
}

}  // namespace

TileConfigManager& TileConfigManager::Instance() {
  static TileConfigManager instance;
  return instance;
}

// _skillDuplicate has to be set before ReloadModels reads it: "Duplicate" and 1 lead to
// TileConfigSo/Skill/Duplicate1.
TileConfigManager::TileConfigManager() : _skillDuplicate(SkillDuplicatePrefix + std::to_string(SkillDuplicateBegin)) {
  ReloadModels();
}

const TileModel& TileConfigManager::GetTileModel(int tileId) const {
  const auto found = _models.find(tileId);
  if (found == _models.end()) throw std::out_of_range("no tile with id " + std::to_string(tileId));
  return *found->second;
}

void TileConfigManager::SetSkillDuplicate(const std::string& name) {
  _skillDuplicate = name;
  ReloadModels();
}

void TileConfigManager::ReloadModels() {
  const std::string folder = BaseFolderName;
  SetModels(ReadCatalogueFile(folder + "/Normal", OfType(400)),
            ReadCatalogueFile(folder + "/Skill/" + _skillDuplicate, OfType(0)),
            ReadCatalogueFile(folder + "/Blocker", OfType(500)));
}

void TileConfigManager::SetModels(const std::vector<TileModel>& normal, const std::vector<TileModel>& skill,
                                  const std::vector<TileModel>& blocker) {
  _models.clear();
  _normalModels = Keep(normal);
  _skillModels = Keep(skill);
  _blockerModels = Keep(blocker);
  // The returned list is dropped: placeholders can be found by id but stand in none of the three
  // lists.
  Keep({Placeholder(TileTypeValues::RandomIdA, "Random"), Placeholder(TileTypeValues::RandomIdB, "Random2")});
}

TileConfigManager::Models TileConfigManager::Keep(const std::vector<TileModel>& models) {
  Models kept;
  for (const TileModel& model : models) {
    // The stored pointers rely on a deque keeping its elements in place when it grows at the end.
    // For a repeated id the later model wins the lookup, though both stay in the list.
    _models[model.TileId] = &_allModels.emplace_back(model);
    kept.push_back(&_allModels.back());
  }
  return kept;
}

void TileConfigManager::InitAfterAuspex() {
  for (const TileModel* loaded : _normalModels) {
    const auto* row = ClientConfig::GetRawMeta<Player::ConfigClientTileRawMeta>(loaded->TileId);
    if (!row) continue;
    // Changes the stored model in place, so holders of its pointer see the new names. A reload
    // returns to the names of the data files until this runs again.
    auto* model = const_cast<TileModel*>(loaded);
    model->Board = row->Board;
    model->Icon = row->Icon;
  }
}

}  // namespace GameCore
