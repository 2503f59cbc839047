#pragma once

namespace App {

// Makes the developers' tools known to view templates.
void RegisterDebugComponents();

}  // namespace App
