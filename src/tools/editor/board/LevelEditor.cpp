/*
 * Turns clicks, keys, buttons and text fields into work for others. Board clicks, undo and redo go
 * to the CommandRunner, while changes of the whole board go to DataManager. A new document comes
 * back through an event to LoadEditorData, which gives it to the view and to the runner so that
 * both work on the same board.
 */
#include "tools/editor/board/LevelEditor.h"

#include "engine/base/Invariant.h"
#include "engine/input/Input.h"
#include "engine/scene/Node.h"
#include "tools/editor/data/DataManager.h"
#include "tools/editor/shell/EditorKeys.h"

using Engine::Invariant::ToInt;

namespace Tools {

namespace {

constexpr int SmallestGroupCount = 4;

DataManager& Data() { return DataManager::Instance(); }

}  // namespace

void LevelEditor::Init() {
  // Comes first because loading a document places tiles with the step size computed here.
  _levelEditorView->Init();
  // Must exist before the click panel and the keys are bound, since their handlers use it
  // unchecked.
  _commands = std::make_unique<CommandRunner>(*_levelEditorView);
  _clickPanel->Init(Bind(this, &LevelEditor::OnPointerClick));
  EditorKeys::Pressed().Add(Bind(this, &LevelEditor::TakeKey));
  _groupRandomCount->SetText("5");
  LoadEditorData(Data().CurrentEditorData());
  Data().OnCurrentEditorDataUpdated.Add(Bind(this, &LevelEditor::LoadEditorData));
  Data().OnCurrentShowMaxZChanged.Add(Bind(this, &LevelEditor::OnCurrentShowMaxZChanged));
}

void LevelEditor::OnPointerClick(const Engine::PointerEvent& event) {
  const auto positionOf = [this](Engine::Vec2 point) {
    return _levelEditorView->GetPositionForLocalPoint(_levelEditorView->TilesBackground().ToLocal(point));
  };
  const GameCore::GridPosition position = positionOf(event.World);
  // Compares places, not points: a small slip of the mouse within one place still counts as a
  // click, while a press and release on different places does nothing.
  const bool wasDragged = positionOf(event.PressWorld) != position;
  const ActionModel* model = Data().GetCurrentActionModel();
  if (wasDragged || position.X < 0 || position.Y < 0 || !model) return;
  _commands->Click(*model, position);
}

void LevelEditor::TakeKey(const std::string& key) {
  if (key != "Z") return;
  // The same key serves both ways: Z undoes, and with the left Shift held it redoes.
  Engine::Input::Instance().IsKeyDown("Left Shift") ? Redo() : Undo();
}

void LevelEditor::LoadEditorData(const Document& document) {
  _levelEditorView->LoadEditorData(document);
  _commands->SetBoard(document);
  ShowLimit();
}

void LevelEditor::OnCurrentShowMaxZChanged() {
  // Steps made under the old limit can no longer be undone.
  _commands->ClearAllHistory();
  ShowLimit();
}

// Without one the empty field says so itself.
void LevelEditor::ShowLimit() {
  const int limit = Data().CurrentEditorData()->CurrentShowMaxZ();
  _showMaxZ->SetText(limit == LevelEditorData::ShowAllZIndex ? "" : std::to_string(limit));
}

// --- Buttons and fields

void LevelEditor::Recover() { Data().RecoverButtonPressed(); }
void LevelEditor::ClearAll() { Data().ClearAllButtonPressed(); }
void LevelEditor::MoveUp() { Data().MoveButtonPressed(DataMoveDirection::Up); }
void LevelEditor::MoveLeft() { Data().MoveButtonPressed(DataMoveDirection::Left); }
void LevelEditor::MoveDown() { Data().MoveButtonPressed(DataMoveDirection::Down); }
void LevelEditor::MoveRight() { Data().MoveButtonPressed(DataMoveDirection::Right); }

void LevelEditor::ShowAllLayers() { Data().ResetShowMaxZ(LevelEditorData::ShowAllZIndex); }

void LevelEditor::OnShowMaxZWritten() {
  const std::string& text = _showMaxZ->Text();
  // An empty field stands for no limit. Text that isn't a number leaves the optional empty.
  const auto limit = text.empty() ? LevelEditorData::ShowAllZIndex : ToInt(text);
  if (limit && *limit != Data().CurrentEditorData()->CurrentShowMaxZ()) return Data().ResetShowMaxZ(*limit);
  // Reached for unreadable or unchanged input, and puts the valid limit back: "abc" typed over a
  // limit of 3 becomes "3" again.
  ShowLimit();
}

void LevelEditor::GroupRandom() { Data().GroupRandomButtomPressed(); }

void LevelEditor::OnGroupCountWritten() {
  // Unreadable text becomes -1 and so fails the same test as a count that is too small.
  const int count = ToInt(_groupRandomCount->Text()).value_or(-1);
  const bool isValid = count >= SmallestGroupCount;
  if (!isValid) _groupRandomCount->SetText("值非法");
  // A bad entry also replaces the last good count: writing 3 sends -1, writing 4 sends 4.
  Data().UpdateGroupRandomCount(isValid ? count : -1);
}

// Init uses the four references listed here without a check, so they must be filled before it
// runs.
void LevelEditor::Describe(Engine::TypeBuilder<LevelEditor>& type) {
  using T = LevelEditor;
  type.Members<&T::_levelEditorView, &T::_clickPanel, &T::_showMaxZ, &T::_groupRandomCount, &T::Undo, &T::Redo,
               &T::Recover, &T::ClearAll, &T::MoveUp, &T::MoveLeft, &T::MoveDown, &T::MoveRight, &T::ShowAllLayers,
               &T::OnShowMaxZWritten, &T::GroupRandom, &T::OnGroupCountWritten>();
}

}  // namespace Tools
