/*
 * Runs editor clicks as commands against the current board and replays them for undo and redo. A
 * click builds a ClickCommand, finds its executor in a map, and enters the history only if the
 * board accepted it. Undo and redo take a command from the history and send it down the same path.
 * SetBoard must come before the first click, since the board is dereferenced unchecked.
 */
#include "tools/editor/command/CommandRunner.h"

#include "tools/editor/command/Excutors.h"

namespace Tools {

CommandRunner::CommandRunner(IBoardViews& views) : _views(views) { InitExcutors(); }

void CommandRunner::InitExcutors() {
  const auto add = [this](ActionType type, std::unique_ptr<IExcutor> excutor) {
    _excutors[static_cast<int>(type)] = std::move(excutor);
  };
  // Built with false, these remove on Excute and add on Revert.
  _excutors[DeleteTileKey] = std::make_unique<TileExcutor>(false);
  _excutors[DeleteStackBaseKey] = std::make_unique<TileTowerExcutor>(false);
  _excutors[DeleteDebuffKey] = std::make_unique<DebuffExecutor>(false);
  add(ActionType::Move, std::make_unique<MoveExcutor>());
  add(ActionType::AddTile, std::make_unique<TileExcutor>(true));
  add(ActionType::AddStackTower, std::make_unique<TileTowerExcutor>(true));
  add(ActionType::AddDebuff, std::make_unique<DebuffExecutor>(true));
}

// Old commands hold raw pointers to things of the old board, so they go first.
void CommandRunner::SetBoard(std::shared_ptr<LevelEditorData> board) {
  ClearAllHistory();
  _board = std::move(board);
}

bool CommandRunner::Click(const ActionModel& model, GameCore::GridPosition position) {
  // The command keeps the address of the model, which must therefore outlive its stay in the
  // history.
  ClickCommand command{&model, position, {}};
  if (!ExcuteClick(command, LevelEditorClickType::Redo)) return false;
  _history.AddToHistory(std::move(command));
  return true;
}

void CommandRunner::Undo() {
  if (ClickCommand* command = _history.Undo()) ExcuteClick(*command, LevelEditorClickType::Undo);
}

void CommandRunner::Redo() {
  if (ClickCommand* command = _history.Redo()) ExcuteClick(*command, LevelEditorClickType::Redo);
}

// A deletion takes one thing at a time, the uppermost first. Its way back is that of what it took.
bool CommandRunner::ExcuteClick(ClickCommand& command, LevelEditorClickType type) {
  if (command.ActionModel->ActionType != ActionType::Delete) {
    return DoWithExcutor(static_cast<int>(command.ActionModel->ActionType), command, type);
  }
  // The first executor that answers true ends the chain, so one deletion never takes both a debuff
  // and its tile.
  return DoWithExcutor(DeleteDebuffKey, command, type) || DoWithExcutor(DeleteTileKey, command, type) ||
         DoWithExcutor(DeleteStackBaseKey, command, type);
}

bool CommandRunner::DoWithExcutor(int key, ClickCommand& command, LevelEditorClickType type) {
  // A key without an executor makes at() throw std::out_of_range.
  IExcutor& excutor = *_excutors.at(key);
  return type == LevelEditorClickType::Undo ? excutor.Revert(command, *_board, _views)
                                            : excutor.Excute(command, *_board, _views);
}

}  // namespace Tools
