/*
 * Registers the component types of the editor with ComponentTypes, all in one function that has to
 * run before anything looks these types up there.
 */
#include "tools/editor/EditorComponents.h"

#include "engine/template/ComponentTypes.h"
#include "tools/editor/board/TileView.h"
#include "tools/editor/palette/AllActionOption.h"
#include "tools/editor/shell/EditorKeys.h"
#include "tools/editor/shell/GameEditor.h"
#include "tools/editor/shell/VelmoraEditorSceneSwitch.h"

namespace Tools {

void RegisterEditorComponents() {
  using Engine::ComponentTypes;
  ComponentTypes::Register<GameEditor, EditorKeys, VelmoraEditorSceneSwitch>();
  // Controls is registered under an explicit name, as TileView is below, and the other types
  // without one. Code that looks up these two by name depends on the exact strings.
  ComponentTypes::Register<Controls>("EditorControls");
  ComponentTypes::Register<LevelControls, LevelEditor, LevelEditorView, ClickPanel>();
  ComponentTypes::Register<TileView>("EditorTileView");
  ComponentTypes::Register<ActionSections, ActionOption, AllActionOption, ActionOptionScroll, AllActionOptionScroll,
                           FullscreenCover, ConfirmAlert, CommonResult, ReleaseNote>();
}

}  // namespace Tools
