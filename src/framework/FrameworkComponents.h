#pragma once

namespace Framework {

// Makes the widgets known to view templates.
void RegisterFrameworkComponents();

}  // namespace Framework
