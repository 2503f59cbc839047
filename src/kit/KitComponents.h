#pragma once

namespace App {

// Makes the components of this folder known to view templates.
void RegisterKitComponents();

}  // namespace App
