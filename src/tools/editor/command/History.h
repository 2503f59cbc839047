#pragma once

#include <deque>

#include "tools/editor/command/ClickCommand.h"

namespace Tools {

// The last commands, for undo and redo. The oldest ones are forgotten, and undone ones with the next new command.
class History {
 public:
  void CleanAllHistory();
  void AddToHistory(ClickCommand command);
  // The command to take back, or to do again; null when there is none.
  ClickCommand* Undo();
  ClickCommand* Redo();

 private:
  std::deque<ClickCommand> _commands;
  size_t _currentCommand = 0;  // so many of them are in effect
};

}  // namespace Tools
