/*
 * Builds every action that a board click can have and keeps the user's palette as a list of
 * pointers into those models. The constructor makes the fixed actions, gathers the four catalogue
 * groups into _customModels and then picks out the ones marked Selected. From then on
 * AddActionModel and RemoveActionModel keep the Selected flag and the palette list in step, and
 * raise the event once both have changed.
 */
#include "tools/editor/actions/ActionModelController.h"

#include <algorithm>
#include <iterator>

#include "game/core/board/TileTowerData.h"
#include "game/core/catalogue/DebuffConfigManager.h"
#include "game/core/catalogue/TileConfigManager.h"
#include "tools/editor/document/LevelEditorData.h"

using GameCore::TileConfigManager;
using GameCore::TileTowerData;

namespace Tools {

namespace {

using Models = ActionModelController::Models;

constexpr size_t SelectedAtFirst = 8;  // of each group

Models MakeFixedModels() {
  Models models;
  const auto add = [&](std::unique_ptr<ActionModel> model, const char* key) {
    model->CustomShortcut = key;
    models.push_back(std::move(model));
  };
  const auto addTower = [&](int direction, const char* key) {
    add(std::make_unique<AddStackTowerActionModel>(direction), key);
  };
  const auto addTile = [&](int tileId, const char* key) {
    add(std::make_unique<AddTileActionModel>(ActionGroupType::Basic, tileId), key);
  };
  const auto addMove = [&](DataMoveDirection direction, const char* key) {
    add(std::make_unique<ActionMoveModel>(direction), key);
  };
  add(std::make_unique<ActionModel>(ActionType::Delete, ActionGroupType::Basic), "X");
  addTower(TileTowerData::DirectionUp, "Up");
  addTower(TileTowerData::DirectionLeft, "Left");
  addTower(TileTowerData::DirectionDown, "Down");
  addTower(TileTowerData::DirectionRight, "Right");
  addTile(GameCore::TileTypeValues::RandomIdA, "Q");
  addTile(GameCore::TileTypeValues::RandomIdB, "E");
  addMove(DataMoveDirection::Up, "W");
  addMove(DataMoveDirection::Left, "A");
  addMove(DataMoveDirection::Down, "S");
  addMove(DataMoveDirection::Right, "D");
  return models;
}

// Keeps the order of the catalogue, so the models selected at first are the leading ones of the
// group.
Models MakeTileModels(const TileConfigManager::Models& tiles, ActionGroupType group, size_t selectedCount) {
  Models models;
  for (const GameCore::TileModel* tile : tiles) {
    models.push_back(std::make_unique<AddTileActionModel>(group, tile->TileId));
    // The size is read after the push: with a selectedCount of 8 the eighth model compares 8 <= 8
    // and is selected, the ninth is not. A count of 0 selects none.
    models.back()->Selected = models.size() <= selectedCount;
  }
  return models;
}

}  // namespace

ActionModelController::ActionModelController() : _fixedModels(MakeFixedModels()) {
  for (const auto make : {GetNormalActionModels, GetDebuffActionModels, GetBlockerActionModels, GetSkillActionModels}) {
    Models group = make();
    std::move(group.begin(), group.end(), std::back_inserter(_customModels));
  }
  // The palette doesn't own its models. Its pointers stay valid when _customModels grows, because
  // each model lives in its own unique_ptr, but they would dangle if a model were taken out of
  // that list.
  for (const auto& model : _customModels) {
    if (model->Selected) _userModels.push_back(model.get());
  }
}

Models ActionModelController::GetNormalActionModels() {
  return MakeTileModels(TileConfigManager::Instance().GetNormalModels(), ActionGroupType::Normal, SelectedAtFirst);
}

Models ActionModelController::GetDebuffActionModels() {
  Models models;
  for (const GameCore::DebuffModel* debuff : GameCore::DebuffConfigManager::Instance().GetAllDebuffs()) {
    models.push_back(std::make_unique<AddDebuffActionModel>(debuff->Id));
    models.back()->Selected = models.size() <= SelectedAtFirst;
  }
  return models;
}

Models ActionModelController::GetBlockerActionModels() {
  return MakeTileModels(TileConfigManager::Instance().GetBlockerModels(), ActionGroupType::Blocker, SelectedAtFirst);
}

Models ActionModelController::GetSkillActionModels() {
  // With a count of 0 no skill starts in the palette; one gets there only through AddActionModel.
  Models models = MakeTileModels(TileConfigManager::Instance().GetSkillModels(), ActionGroupType::Function, 0);
  // front() must not be called on an empty list, which is what a catalogue without skills gives.
  if (!models.empty()) models.front()->CustomShortcut = "A";
  return models;
}

void ActionModelController::AddActionModel(ActionModel& model) {
  // A model that is already in the palette is neither added twice nor announced again.
  if (std::find(_userModels.begin(), _userModels.end(), &model) != _userModels.end()) return;
  model.Selected = true;
  _userModels.push_back(&model);
  OnUserCustomActionModelUpdated(true, model);
}

void ActionModelController::RemoveActionModel(ActionModel& model) {
  const auto found = std::find(_userModels.begin(), _userModels.end(), &model);
  // Does nothing, and raises no event, for a model outside the palette or one that isn't a tile
  // action.
  if (found == _userModels.end() || model.ActionType != ActionType::AddTile) return;
  model.Selected = false;
  _userModels.erase(found);
  OnUserCustomActionModelUpdated(false, model);
}

// Takes all normal tiles out before putting back those in use, so these end up behind the rest of
// the palette in catalogue order. If 1, 2 and 3 were offered and the board has 3 and 5, listeners
// hear three removals and then two additions.
void ActionModelController::UpdateSelectedNormalType(const LevelEditorData& board) {
  std::vector<AddTileActionModel*> normal;
  for (const auto& model : _customModels) {
    // The cast is unchecked. It holds because models of the Normal group come from MakeTileModels,
    // which makes nothing but AddTileActionModel.
    if (model->GroupType == ActionGroupType::Normal) normal.push_back(static_cast<AddTileActionModel*>(model.get()));
  }
  for (AddTileActionModel* model : normal) RemoveActionModel(*model);
  for (AddTileActionModel* model : normal) {
    const auto& tiles = board.TileDatas;
    if (std::any_of(tiles.begin(), tiles.end(), [&](const auto* tile) { return tile->GetTileId() == model->TileId; })) {
      AddActionModel(*model);
    }
  }
}

void ActionModelController::UpdateWeight(AddTileActionModel& model, int weight) {
  model.Weight = weight;
  OnUserCustomActionModelWeightUpdated(model);
}

}  // namespace Tools
