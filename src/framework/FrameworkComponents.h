#pragma once

namespace Framework {

// Makes the widgets known to view templates, and pictures readable for downloads.
void RegisterFrameworkComponents();

}  // namespace Framework
