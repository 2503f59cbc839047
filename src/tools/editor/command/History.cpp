/*
 * Keeps commands in one queue, split by an index: those before it can be undone, those from it on
 * redone.
 */
#include "tools/editor/command/History.h"

#include "tools/editor/Values.h"

namespace Tools {

void History::CleanAllHistory() { *this = {}; }

void History::AddToHistory(ClickCommand command) {
  // With 5 commands and 2 undone, the index is 3: two are erased, one is added, and 4 remain.
  _commands.erase(_commands.begin() + static_cast<std::ptrdiff_t>(_currentCommand), _commands.end());
  _commands.push_back(std::move(command));
  if (_commands.size() > Values::SupportRevertCommandCount) _commands.pop_front();
  _currentCommand = _commands.size();
}

ClickCommand* History::Undo() { return _currentCommand == 0 ? nullptr : &_commands[--_currentCommand]; }

ClickCommand* History::Redo() { return _currentCommand == _commands.size() ? nullptr : &_commands[_currentCommand++]; }

}  // namespace Tools
