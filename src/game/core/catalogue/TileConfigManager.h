#pragma once

#include <deque>
#include <string>
#include <unordered_map>
#include <vector>

#include "game/core/catalogue/TileModel.h"

namespace GameCore {

// The tile catalogue. Models are loaded in the order of their data files, which decides the pictures of every level
// variant: new rows go to the end of a file. A model lives to the end of the process, so tiles may keep it.
class TileConfigManager {
 public:
  static constexpr const char* BaseFolderName = "TileConfigSo";
  static constexpr const char* SkillDuplicatePrefix = "Duplicate";
  static constexpr int SkillDuplicateBegin = 1;
  static constexpr int SkillDuplicateEnd = 1;

  using Models = std::vector<const TileModel*>;

  static TileConfigManager& Instance();

  const TileModel& GetTileModel(int tileId) const;  // throws when there is no such tile
  const Models& GetNormalModels() const { return _normalModels; }
  const Models& GetSkillModels() const { return _skillModels; }
  const Models& GetBlockerModels() const { return _blockerModels; }

  const std::string& GetSkillDuplicate() const { return _skillDuplicate; }
  void SetSkillDuplicate(const std::string& name);  // another set of skill tiles; reloads
  void ReloadModels();
  // Replaces the whole catalogue but the placeholders; for tests and makers.
  void SetModels(const std::vector<TileModel>& normal, const std::vector<TileModel>& skill,
                 const std::vector<TileModel>& blocker);

  // Takes over the sprite names of the remote tile table, also for tiles that already exist.
  void InitAfterAuspex();

 private:
  TileConfigManager();
  Models Keep(const std::vector<TileModel>& models);

  std::string _skillDuplicate;
  std::deque<TileModel> _allModels;  // replaced ones too
  std::unordered_map<int, TileModel*> _models;
  Models _normalModels;
  Models _skillModels;
  Models _blockerModels;
};

}  // namespace GameCore
