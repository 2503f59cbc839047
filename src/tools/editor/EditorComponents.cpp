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
  ComponentTypes::Register<GameEditor>("GameEditor");
  ComponentTypes::Register<EditorKeys>("EditorKeys");
  ComponentTypes::Register<VelmoraEditorSceneSwitch>("VelmoraEditorSceneSwitch");
  ComponentTypes::Register<Controls>("EditorControls");
  ComponentTypes::Register<LevelControls>("LevelControls");
  ComponentTypes::Register<LevelEditor>("LevelEditor");
  ComponentTypes::Register<LevelEditorView>("LevelEditorView");
  ComponentTypes::Register<ClickPanel>("ClickPanel");
  ComponentTypes::Register<TileView>("EditorTileView");
  ComponentTypes::Register<ActionSections>("ActionSections");
  ComponentTypes::Register<ActionOption>("ActionOption");
  ComponentTypes::Register<AllActionOption>("AllActionOption");
  ComponentTypes::Register<ActionOptionScroll>("ActionOptionScroll");
  ComponentTypes::Register<AllActionOptionScroll>("AllActionOptionScroll");
  ComponentTypes::Register<FullscreenCover>("FullscreenCover");
  ComponentTypes::Register<ConfirmAlert>("ConfirmAlert");
  ComponentTypes::Register<CommonResult>("CommonResult");
  ComponentTypes::Register<ReleaseNote>("ReleaseNote");
}

}  // namespace Tools
