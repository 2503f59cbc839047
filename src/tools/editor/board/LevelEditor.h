#pragma once

#include "engine/input/TextField.h"
#include "tools/editor/board/ClickPanel.h"
#include "tools/editor/board/LevelEditorView.h"
#include "tools/editor/command/CommandRunner.h"

namespace Tools {

// The board with what stands around it: clicks become commands, buttons undo them and act on the whole board.
class LevelEditor : public Engine::Component {
 public:
  void Init();
  static void Describe(Engine::TypeBuilder<LevelEditor>& type);

 private:
  using Document = std::shared_ptr<LevelEditorData>;

  void OnPointerClick(const Engine::PointerEvent& event);
  void TakeKey(const std::string& key);
  void LoadEditorData(const Document& document);
  void OnCurrentShowMaxZChanged();
  void ShowLimit();

  // Of the buttons and fields
  void Undo() { _commands->Undo(); }
  void Redo() { _commands->Redo(); }
  void Recover();
  void ClearAll();
  void MoveUp();
  void MoveLeft();
  void MoveDown();
  void MoveRight();
  void ShowAllLayers();
  void OnShowMaxZWritten();
  void GroupRandom();
  void OnGroupCountWritten();

  std::unique_ptr<CommandRunner> _commands;
  Engine::Ref<LevelEditorView> _levelEditorView;
  Engine::Ref<ClickPanel> _clickPanel;
  Engine::Ref<Engine::TextField> _showMaxZ;
  Engine::Ref<Engine::TextField> _groupRandomCount;
};

}  // namespace Tools
