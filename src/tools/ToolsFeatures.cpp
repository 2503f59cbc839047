/*
 * Registers the editor's components first, then what the level bot needs.
 */
#include "tools/ToolsFeatures.h"

#include "tools/bot/BotFeatures.h"
#include "tools/editor/EditorComponents.h"

namespace Tools {

void ToolsFeatures::Register() {
  RegisterEditorComponents();
  BotFeatures::Register();
}

}  // namespace Tools
