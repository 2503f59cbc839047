#pragma once

#include <map>
#include <memory>

#include "tools/editor/command/History.h"
#include "tools/editor/command/IExcutor.h"

namespace Tools {

enum class LevelEditorClickType { Undo = 0, Redo = 1 };  // Redo: also a new click

// Turns clicks into commands, and takes them back.
class CommandRunner {
 public:
  explicit CommandRunner(IBoardViews& views);

  // Another board to work on. Undo never leads back over it.
  void SetBoard(std::shared_ptr<LevelEditorData> board);
  void ClearAllHistory() { _history.CleanAllHistory(); }

  // Answers whether the board accepted it; otherwise there is nothing to take back.
  bool Click(const ActionModel& model, GameCore::GridPosition position);
  void Undo();
  void Redo();

 private:
  static constexpr int DeleteTileKey = 0;
  static constexpr int DeleteStackBaseKey = 1;
  static constexpr int DeleteDebuffKey = 2;

  void InitExcutors();
  bool ExcuteClick(ClickCommand& command, LevelEditorClickType type);
  bool DoWithExcutor(int key, ClickCommand& command, LevelEditorClickType type);

  IBoardViews& _views;
  std::shared_ptr<LevelEditorData> _board;
  std::map<int, std::unique_ptr<IExcutor>> _excutors;  // by the keys of deletions, and by action types
  History _history;
};

}  // namespace Tools
