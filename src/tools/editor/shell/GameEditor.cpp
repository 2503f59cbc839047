/*
 * Brings the level editor up in a fixed order, swaps its template and level panels, and holds back
 * the closing of the window while there are unsaved changes. SetUp runs once as a routine behind
 * the fullscreen cover; the closing handler is tied to the component being enabled.
 */
#include "tools/editor/shell/GameEditor.h"

#include "engine/device/AppEvents.h"
#include "engine/scene/Node.h"
#include "framework/data/launch/LaunchManager.h"
#include "framework/popup/PopupManager.h"
#include "tools/ToolPlayer.h"
#include "tools/editor/data/DataManager.h"

using Engine::AppEvents;

namespace Tools {

Engine::Routine GameEditor::SetUp() {
  _actionOptionScroll->Owner()->SetActive(false);
  // The cover has to be the instance before the static Show below can reach it.
  _fullscreenCover->BecomeInstance();
  FullscreenCover::Show();  // the game may still wait for consent
  co_await Engine::Until([] { return Framework::LaunchManager::AllDone(); });
  ToolPlayer::UnlockProps();
  ToolPlayer::FillBag();
  DataManager::Instance().Init();
  // The three dialogs are called through static methods, so their instances are set before the
  // panels that use them get their Init.
  ConfirmAlert::SetInstance(_confirmAlert.Get());
  CommonResult::SetInstance(_commonResult.Get());
  ReleaseNote::SetInstance(_releaseNote.Get());
  _controls->Init();
  _levelControls->Init();
  _actionOptionScroll->Owner()->SetActive(true);
  _actionOptionScroll->Init();
  _allActionOptionScroll->Init();
  _levelEditor->Init();
  FullscreenCover::Hide();
  _isSetUp = true;
}

void GameEditor::OnEnabled() {
  Framework::PopupManager::Instance().PopAll();  // a test play that was left may have opened some
  AppEvents::Instance().Closing.Add(Bind(this, &GameEditor::OnClosing));
}

void GameEditor::OnDisabled() { AppEvents::Instance().Closing.Remove(Bind(this, &GameEditor::OnClosing)); }

void GameEditor::OnClosing(bool& isHeld) {
  // Before SetUp has ended there is nothing to lose, so closing goes through. After that both the
  // template and the level must be saved.
  if (!_isSetUp || (DataManager::Instance().IsSaved() && _levelControls->IsSaved())) return;
  isHeld = true;
  ConfirmAlert::Show("当前改动尚未保存，\n是否确认退出", Bind(this, [this] {
                       // Takes this handler off the event first; otherwise the Close below would
                       // come back to OnClosing and be held again.
                       OnDisabled();  // asked once
                       AppEvents::Instance().Close();
                     }));
}

// CommonResult goes with the template panel, whose Controls report through it; LevelControls uses
// ConfirmAlert, which stays as it is.
void GameEditor::SwitchPatternType(PatternType type) {
  _controls->Owner()->SetActive(type == PatternType::Template);
  _commonResult->Owner()->SetActive(type == PatternType::Template);
  _levelControls->Owner()->SetActive(type == PatternType::Level);
}

void GameEditor::Describe(Engine::TypeBuilder<GameEditor>& type) {
  using T = GameEditor;
  type.Members<&T::_fullscreenCover, &T::_confirmAlert, &T::_commonResult, &T::_releaseNote, &T::_actionOptionScroll,
               &T::_allActionOptionScroll, &T::_controls, &T::_levelEditor, &T::_levelControls,
               &T::SwitchPatternTypeToTemplate, &T::SwitchPatternTypeToLevel>();
}

}  // namespace Tools
