#pragma once

#include <deque>
#include <unordered_map>
#include <vector>

#include "game/core/catalogue/DebuffModel.h"

namespace GameCore {

// The debuff catalogue. A model lives to the end of the process.
class DebuffConfigManager {
 public:
  static constexpr const char* BaseFolderName = "DebuffConfig";

  static DebuffConfigManager& Instance();

  const DebuffModel& GetDebuffModel(int id) const;  // throws when there is no such debuff
  const std::vector<const DebuffModel*>& GetAllDebuffs() const { return _loaded; }
  void SetModels(const std::vector<DebuffModel>& models);

 private:
  DebuffConfigManager();

  std::deque<DebuffModel> _allModels;
  std::unordered_map<int, const DebuffModel*> _models;
  std::vector<const DebuffModel*> _loaded;
};

}  // namespace GameCore
