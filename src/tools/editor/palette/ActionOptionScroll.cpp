/*
 * Builds the palette from the fixed and the user's own actions and follows later additions and
 * removals. Each model is mapped to its button's node, so that a removal can find it. A click goes
 * through Choose to DataManager, which holds the current action, while a separate button displays
 * it. Changed tile counts only mark the statistics as old, and the next late update works them
 * out.
 */
#include "tools/editor/palette/ActionOptionScroll.h"

#include "engine/scene/Node.h"
#include "tools/editor/data/DataManager.h"
#include "tools/editor/palette/AllActionOptionScroll.h"
#include "tools/editor/palette/VelmoraLevelDataStaticsUtil.h"

namespace Tools {

namespace {

std::string RandomTileInfo(const LevelEditorData& board, int randomId, const std::string& name) {
  const RandomTilesInfo info = VelmoraLevelDataStaticsUtil::GetRandomTilesInfo(board, randomId);
  return "Tile" + name + "总数: " + std::to_string(info.RandomTileCount) + "\nTile" + name +
         "占比: " + info.InTotalTileRatio + "\n塔Tile占比: " + info.RandomTowerTileRatio +
         "\n平均非塔表面数: " + info.AvgRandomLayerTileCountWithoutTower;
}

}  // namespace

void ActionOptionScroll::Init() {
  DataManager& data = DataManager::Instance();
  auto& controller = data.ActionModelController();
  for (const auto& model : controller.AllFixedActionModels()) AddOneAction(*model);
  for (ActionModel* model : controller.UserCustomActionModels()) AddOneAction(*model);
  controller.OnUserCustomActionModelUpdated.Add(Bind(this, &ActionOptionScroll::OnPaletteUpdated));
  data.Counter().OnTileCountUpdated.Add(Bind(this, &ActionOptionScroll::OnTileCountUpdated));
  _currentActionOption->Owner()->SetActive(false);
}

void ActionOptionScroll::AddOneAction(ActionModel& model) {
  Engine::Node* node = _sections->Add(model.GroupType);
  node->Get<ActionOption>()->Init(model, Bind(this, &ActionOptionScroll::Choose));
  _options[&model] = node;
}

void ActionOptionScroll::RemoveOneAction(ActionModel& model) {
  const auto option = _options.find(&model);
  if (option == _options.end()) return;
  option->second->DestroyNow();
  _options.erase(option);
  // If the removed action was the current one, the choice is cleared too, so that no action stays
  // chosen without a button.
  if (DataManager::Instance().GetCurrentActionModel() != &model) return;
  DataManager::Instance().UpdateCurrentActionModel(nullptr);
  _currentActionOption->Owner()->SetActive(false);
}

void ActionOptionScroll::Choose(ActionModel& model) {
  // Choosing the current action again changes nothing, so the display button is not set up anew.
  if (DataManager::Instance().GetCurrentActionModel() == &model) return;
  DataManager::Instance().UpdateCurrentActionModel(&model);
  _currentActionOption->Owner()->SetActive(true);
  // Without a callback a click on this button only flashes, as its action is chosen already.
  _currentActionOption->Init(model, nullptr);
}

void ActionOptionScroll::OnLateUpdate() {
  // The flag is cleared as it is read: 50 count changes in one frame cost one pass over the
  // statistics.
  if (std::exchange(_isInfoOld, false)) UpdateTileInfos();
}

void ActionOptionScroll::UpdateTileInfos() {
  // A board must be open by the first late update, since the flag starts out true.
  const LevelEditorData& board = *DataManager::Instance().CurrentEditorData();
  const TotalTilesInfo info = VelmoraLevelDataStaticsUtil::GetTotalTilesInfo(board);
  _tileInfoText->SetText("总模板：\nTile总数: " + std::to_string(info.TotalNormalTileCount) +
                         "\n塔Tile数占比: " + info.TileWithTowerInAllTileRatio +
                         "\n平均非塔表面数: " + info.AvgTileCountPerLayerWithoutTower);
  _tileInfoText1->SetText(RandomTileInfo(board, GameCore::TileTypeValues::RandomIdA, "A"));
  _tileInfoText2->SetText(RandomTileInfo(board, GameCore::TileTypeValues::RandomIdB, "B"));
}

void ActionOptionScroll::ShowAllActions() { AllActionOptionScroll::Show(); }

void ActionOptionScroll::Describe(Engine::TypeBuilder<ActionOptionScroll>& type) {
  using T = ActionOptionScroll;
  type.Members<&T::_sections, &T::_currentActionOption, &T::_tileInfoText, &T::_tileInfoText1, &T::_tileInfoText2,
               &T::ShowAllActions>();
}

}  // namespace Tools
