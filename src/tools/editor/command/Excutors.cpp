/*
 * Carries out the commands on the board data and then tells the views. Each removal stores what it
 * took in the command, and a later Add of the same command puts that back instead of making
 * something new. This serves both the undo of a deletion and the redo of an addition. Moves store
 * nothing, because their way back follows from the position and direction.
 */
#include "tools/editor/command/Excutors.h"

#include "foundation/log/LogManager.h"
#include "tools/editor/actions/ActionModels.h"
#include "tools/editor/data/DataManager.h"

namespace Tools {

namespace {

// Null when the command carries another kind of model, as a deletion does when it is taken back;
// callers must check.
template <class Model>
const Model* ModelOf(const ClickCommand& command) {
  return dynamic_cast<const Model*>(command.ActionModel);
}

}  // namespace

// --- Tiles

bool TileExcutor::Add(ClickCommand& command, LevelEditorData& board, IBoardViews& views) {
  // Looked at before the model: after add, undo and redo, the command has both, and the tile taken
  // off by the undo must return.
  const auto* removed = command.Removed<CommandResultTile>();
  const auto* model = ModelOf<AddTileActionModel>(command);
  const TileChange added = removed ? board.RestoreTile(*removed->Tile)
                           : model ? board.AddTileIdToPosition(command.P, model->TileId)
                                   : TileChange();
  // A refused change ends here, before views or counter hear of it.
  if (!added) return false;
  views.AddTileView(*added.Tile);
  views.OnDataUpdate(added.Updated);
  // Keeps the tile counts in step without counting the whole board again.
  DataManager::Instance().OnAddTile(*added.Tile);
  return true;
}

bool TileExcutor::Remove(ClickCommand& command, LevelEditorData& board, IBoardViews& views) {
  const TileChange removed = board.RemoveTileWithPosition(command.P);
  if (!removed) return false;
  // Replaces the result of an earlier run, so the next Add restores the tile taken last.
  command.CommandResult = CommandResultTile{removed.Tile};
  views.RemoveTileView(*removed.Tile);
  views.OnDataUpdate(removed.Updated);
  DataManager::Instance().OnRemoveTile(*removed.Tile);
  return true;
}

// --- Towers

bool TileTowerExcutor::Add(ClickCommand& command, LevelEditorData& board, IBoardViews& views) {
  const auto* removed = command.Removed<CommandResultTileTower>();
  const auto* model = ModelOf<AddStackTowerActionModel>(command);
  GameCore::TileTowerData* tower = nullptr;
  if (removed) {
    tower = removed->Tower;
    // The same tower object goes back, so its address stays the one the command holds.
    board.AddTowerData(*tower);
  } else if (model) {
    tower = board.AddTileTowerData(command.P, model->StackDirection);
  }
  if (!tower) return false;
  views.AddTileTowerBase(*tower);
  return true;
}

bool TileTowerExcutor::Remove(ClickCommand& command, LevelEditorData& board, IBoardViews& views) {
  GameCore::TileTowerData* tower = board.RemoveTileTowerData(command.P);
  if (!tower) return false;
  // Without this, taking back a deletion would find neither a tower nor a model to add from.
  command.CommandResult = CommandResultTileTower{tower};
  views.RemoveTileTowerBase(*tower);
  return true;
}

// --- Debuffs

bool DebuffExecutor::Add(ClickCommand& command, LevelEditorData& board, IBoardViews& views) {
  DebuffChange debuff;
  // With neither a stored debuff nor a fitting model, the change stays empty and the command is
  // refused.
  if (const auto* removed = command.Removed<CommandResultDebuff>()) {
    debuff = removed->Debuff;
    board.RestoreDebuff(debuff);
  } else if (const auto* model = ModelOf<AddDebuffActionModel>(command)) {
    debuff = board.AddDebuffDataToPosition(command.P, model->DebuffId);
  }
  if (!debuff) return false;
  views.AddDebuffView(*debuff.Debuff);
  return true;
}

bool DebuffExecutor::Remove(ClickCommand& command, LevelEditorData& board, IBoardViews& views) {
  const DebuffChange removed = board.RemoveDebuffDataWithPosition(command.P);
  if (!removed) return false;
  command.CommandResult = CommandResultDebuff{removed};
  views.RemoveDebuffView(*removed.Debuff);
  return true;
}

// --- Moves

bool MoveExcutor::Excute(ClickCommand& command, LevelEditorData& board, IBoardViews& views) {
  return Move(command, board, views, false);
}

bool MoveExcutor::Revert(ClickCommand& command, LevelEditorData& board, IBoardViews& views) {
  return Move(command, board, views, true);
}

bool MoveExcutor::Move(const ClickCommand& command, LevelEditorData& board, IBoardViews& views, bool isReverse) {
  const auto* model = ModelOf<ActionMoveModel>(command);
  bool isMoved = false;
  if (model) {
    const GameCore::GridPosition step = GetDeltaXYByDirection(model->MoveDirection);
    // The way back starts where the tower now stands. With P (4, 4) and a step of (1, 0), it moves
    // from (5, 4) in the reverse direction.
    isMoved = isReverse ? board.MoveTowerAndTiles({command.P.X + step.X, command.P.Y + step.Y},
                                                  ReverseDirection(model->MoveDirection))
                        : board.MoveTowerAndTiles(command.P, model->MoveDirection);
  }
  Foundation::LogManager::LogInfo(isMoved ? "move true" : "move false");
  // A move touches a tower and its tiles together, so the views are rebuilt rather than changed
  // one by one.
  if (isMoved) views.ReconstructTileViews();
  return isMoved;
}

}  // namespace Tools
