#include "tools/editor/shell/GameEditor.h"

#include "engine/scene/Node.h"
#include "framework/data/launch/LaunchManager.h"
#include "tools/ToolPlayer.h"
#include "tools/editor/data/DataManager.h"

namespace Tools {

Engine::Routine GameEditor::SetUp() {
  _actionOptionScroll->Owner()->SetActive(false);
  co_await Engine::Until([] { return Framework::LaunchManager::AllDone(); });
  ToolPlayer::UnlockProps();
  DataManager::Instance().Init();
  _fullscreenCover->BecomeInstance();
  ConfirmAlert::SetInstance(_confirmAlert.Get());
  CommonResult::SetInstance(_commonResult.Get());
  ReleaseNote::SetInstance(_releaseNote.Get());
  _controls->Init();
  _levelControls->Init();
  _actionOptionScroll->Owner()->SetActive(true);
  _actionOptionScroll->Init();
  _allActionOptionScroll->Init();
  _levelEditor->Init();
}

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
