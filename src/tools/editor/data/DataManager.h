#pragma once

#include <functional>
#include <memory>
#include <string>

#include "foundation/pattern/Singleton.h"
#include "game/core/board/LevelSaveData.h"
#include "game/core/variant/LevelDupGenerator.h"
#include "tools/editor/actions/ActionModelController.h"
#include "tools/editor/data/TileCounter.h"
#include "tools/editor/document/LevelEditorData.h"

namespace GameCore {
class LevelDupParameter;
}
namespace Player {
struct ConfigLevelRawMeta;
}

namespace Tools {

// What the editor holds, and what its buttons do beside the board.
class DataManager : public Foundation::Singleton<DataManager> {
 public:
  using Document = std::shared_ptr<LevelEditorData>;

  void Init();

  // The template: checked, saved, cleared; its show layer counts.
  const Document& CurrentEditorData() const { return _currentEditorData; }
  // The last variant that was filled from it.
  const Document& CurrentEditorDataAfterFill() const { return _currentEditorDataAfterFill; }
  // Either of them: the one on display, which clicks and moves change.
  const Document& CurrentPlayerData() const { return _currentPlayerData; }

  TileCounter& Counter() { return _tileCounter; }
  Tools::ActionModelController& ActionModelController() { return _actionModelController; }

  // What a click on the board does; null: nothing.
  ActionModel* GetCurrentActionModel() const { return _currentActionModel; }
  void UpdateCurrentActionModel(ActionModel* model);

  void RefreshWithData(Document document);
  void OnAddTile(const GameCore::TileData& tile) { _tileCounter.IncreaseCount(tile.GetTileId()); }
  void OnRemoveTile(const GameCore::TileData& tile) { _tileCounter.DecreaseCount(tile.GetTileId()); }

  // --- Buttons. Most of them ask first.
  void LoadLocalLevelData(const std::string& templateId);
  void LoadLocal(const std::string& templateId);  // without asking
  void LoadServerLevelData(const std::string& templateId);
  bool IsSaved() const;  // the template is as it was loaded or saved last
  void SaveLevelData(const std::string& templateId);
  bool CheckTileAndPopup();
  void ClearAllButtonPressed();
  void RandomButtonPressed(const GameCore::LevelDupParameter& parameter);
  void RecoverButtonPressed();
  void PlayButtonPressed(const Player::ConfigLevelRawMeta& level, int dupIndex);
  void MoveButtonPressed(DataMoveDirection direction);
  void ResetShowMaxZ(int limit);
  void GroupRandomButtomPressed();
  void UpdateGroupRandomCount(int count) { _groupRandomNCount = count; }

  Engine::Event<const Document&> OnCurrentEditorDataUpdated;  // another one is on display, or it changed as a whole
  Engine::Event<ActionModel*> CurrentActionModelUpdated;
  Engine::Event<int, ShowMaxZMode> OnCurrentShowMaxZChanged;

 private:
  void DownLoadLevelDataFromServer(const std::string& templateId, std::function<void(bool isSuccess)> finished);
  void Fill(const GameCore::LevelDupParameter& parameter);

  GameCore::LevelDupGenerator _levelGenerator;
  Document _currentEditorData;
  GameCore::LevelSaveData _savedTemplate;
  Document _currentEditorDataAfterFill;
  Document _currentPlayerData;
  TileCounter _tileCounter;
  Tools::ActionModelController _actionModelController;
  ActionModel* _currentActionModel = nullptr;
  int _groupRandomNCount = 5;
};

}  // namespace Tools
