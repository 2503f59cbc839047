#pragma once

namespace Tools {

void RegisterEditorComponents();

}  // namespace Tools
