#pragma once

#include "tools/editor/command/ClickCommand.h"
#include "tools/editor/command/IBoardViews.h"

namespace Tools {

// Does one kind of command, and its way back. Both answer false when the board refuses, and nothing has changed then.
class IExcutor {
 public:
  virtual ~IExcutor() = default;
  virtual bool Excute(ClickCommand& command, LevelEditorData& board, IBoardViews& views) = 0;
  virtual bool Revert(ClickCommand& command, LevelEditorData& board, IBoardViews& views) = 0;
};

// Puts something on the board, or as a deletion takes it off; the way back is the other one of the two.
class AddOrRemoveExcutor : public IExcutor {
 public:
  explicit AddOrRemoveExcutor(bool isForward) : _forward(isForward) {}

  bool Excute(ClickCommand& command, LevelEditorData& board, IBoardViews& views) override {
    return _forward ? Add(command, board, views) : Remove(command, board, views);
  }
  bool Revert(ClickCommand& command, LevelEditorData& board, IBoardViews& views) override {
    return _forward ? Remove(command, board, views) : Add(command, board, views);
  }

 protected:
  virtual bool Add(ClickCommand& command, LevelEditorData& board, IBoardViews& views) = 0;
  virtual bool Remove(ClickCommand& command, LevelEditorData& board, IBoardViews& views) = 0;

 private:
  bool _forward;
};

}  // namespace Tools
