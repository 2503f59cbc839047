/*
 * Holds the references to the editor's dialogs, palettes and panels, and starts their set-up when
 * the component starts. SetUp fills in the shared dialog instances and initialises the panels,
 * while SwitchPatternType decides which of the two panels is active.
 */
#pragma once

#include "tools/editor/board/LevelEditor.h"
#include "tools/editor/dialogs/CommonResult.h"
#include "tools/editor/dialogs/ConfirmAlert.h"
#include "tools/editor/dialogs/FullscreenCover.h"
#include "tools/editor/dialogs/ReleaseNote.h"
#include "tools/editor/palette/ActionOptionScroll.h"
#include "tools/editor/palette/AllActionOptionScroll.h"
#include "tools/editor/shell/Controls.h"
#include "tools/editor/shell/LevelControls.h"

namespace Tools {

enum class PatternType { Template = 0, Level = 1 };

// The root of the level editor: sets everything up once the game's services are there.
class GameEditor : public Engine::Component {
 public:
  // A routine, because SetUp has to wait until the LaunchManager is done.
  void OnStart() override { StartRoutine(SetUp()); }
  void OnEnabled() override;
  void OnDisabled() override;
  static void Describe(Engine::TypeBuilder<GameEditor>& type);

 private:
  Engine::Routine SetUp();
  void OnClosing(bool& isHeld);
  void SwitchPatternType(PatternType type);
  // Describe lists these two forms without a parameter, not SwitchPatternType itself.
  void SwitchPatternTypeToTemplate() { SwitchPatternType(PatternType::Template); }
  void SwitchPatternTypeToLevel() { SwitchPatternType(PatternType::Level); }

  // Set at the very end of SetUp; until then OnClosing never asks about changes.
  bool _isSetUp = false;
  Engine::Ref<FullscreenCover> _fullscreenCover;
  Engine::Ref<ConfirmAlert> _confirmAlert;
  Engine::Ref<CommonResult> _commonResult;
  Engine::Ref<ReleaseNote> _releaseNote;
  Engine::Ref<ActionOptionScroll> _actionOptionScroll;
  Engine::Ref<AllActionOptionScroll> _allActionOptionScroll;
  Engine::Ref<Controls> _controls;
  Engine::Ref<LevelEditor> _levelEditor;
  Engine::Ref<LevelControls> _levelControls;
};

}  // namespace Tools
