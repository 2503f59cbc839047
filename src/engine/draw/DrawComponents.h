#pragma once

namespace Engine {

// Makes the components of the drawing side known to view templates, each by its own name.
void RegisterDrawComponents();

}  // namespace Engine
