#pragma once

namespace Tools {

// Makes the components of this folder known to view templates.
void RegisterEditorComponents();

}  // namespace Tools
