#include "tools/ToolsFeatures.h"

#include "tools/editor/EditorComponents.h"

namespace Tools {

void ToolsFeatures::Register() { RegisterEditorComponents(); }

}  // namespace Tools
