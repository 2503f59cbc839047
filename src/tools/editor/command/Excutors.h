/*
 * Declares the executors that CommandRunner picks from. Those for tiles, towers and debuffs
 * inherit a constructor flag that decides whether Excute adds or removes, with Revert doing the
 * opposite. The one for moves implements both directions itself.
 */
#pragma once

#include "tools/editor/command/IExcutor.h"

namespace Tools {

// Also reports each added or removed tile to the DataManager, whose counter follows it.
class TileExcutor : public AddOrRemoveExcutor {
 public:
  using AddOrRemoveExcutor::AddOrRemoveExcutor;

 protected:
  bool Add(ClickCommand& command, LevelEditorData& board, IBoardViews& views) override;
  bool Remove(ClickCommand& command, LevelEditorData& board, IBoardViews& views) override;
};

// Handles the tower base alone; tiles have their own executor.
class TileTowerExcutor : public AddOrRemoveExcutor {
 public:
  using AddOrRemoveExcutor::AddOrRemoveExcutor;

 protected:
  bool Add(ClickCommand& command, LevelEditorData& board, IBoardViews& views) override;
  bool Remove(ClickCommand& command, LevelEditorData& board, IBoardViews& views) override;
};

class DebuffExecutor : public AddOrRemoveExcutor {
 public:
  using AddOrRemoveExcutor::AddOrRemoveExcutor;

 protected:
  bool Add(ClickCommand& command, LevelEditorData& board, IBoardViews& views) override;
  bool Remove(ClickCommand& command, LevelEditorData& board, IBoardViews& views) override;
};

// Moves a tower with its tiles by one step.
class MoveExcutor : public IExcutor {
 public:
  bool Excute(ClickCommand& command, LevelEditorData& board, IBoardViews& views) override;
  bool Revert(ClickCommand& command, LevelEditorData& board, IBoardViews& views) override;

 private:
  // Shared by both directions; it only reads the command.
  static bool Move(const ClickCommand& command, LevelEditorData& board, IBoardViews& views, bool isReverse);
};

}  // namespace Tools
