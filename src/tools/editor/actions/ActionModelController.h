#pragma once

#include <memory>
#include <vector>

#include "engine/base/Event.h"
#include "tools/editor/actions/ActionModels.h"

namespace Tools {

class LevelEditorData;

// All that can be chosen for a click on the board, and what of it the user keeps in the palette.
class ActionModelController {
 public:
  using Models = std::vector<std::unique_ptr<ActionModel>>;

  ActionModelController();

  const std::vector<ActionModel*>& UserCustomActionModels() const { return _userModels; }  // in the order added
  const Models& AllFixedActionModels() const { return _fixedModels; }                      // always in the palette
  const Models& AllCustomActionModels() const { return _customModels; }                    // of the catalogues

  void AddActionModel(ActionModel& model);
  void RemoveActionModel(ActionModel& model);  // tiles only: debuffs stay in the palette
  // The palette offers exactly those pictures that the board has.
  void UpdateSelectedNormalType(const LevelEditorData& board);
  void UpdateWeight(AddTileActionModel& model, int weight);

  Engine::Event<bool, ActionModel&> OnUserCustomActionModelUpdated;  // whether it was added
  Engine::Event<AddTileActionModel&> OnUserCustomActionModelWeightUpdated;

  static Models GetNormalActionModels();
  static Models GetDebuffActionModels();
  static Models GetBlockerActionModels();
  static Models GetSkillActionModels();

 private:
  Models _fixedModels;
  Models _customModels;
  std::vector<ActionModel*> _userModels;
};

}  // namespace Tools
