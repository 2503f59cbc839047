/*
 * Creates the debug overlay from the catalogue and keeps the node that carries this component.
 */
#include "app/debug/DebugDontDestroyEntrance.h"

#include "engine/asset/Catalogue.h"
#include "engine/scene/Node.h"

namespace App {

void DebugDontDestroyEntrance::Open() { Engine::Catalogue::Create("Debug/Overlay"); }

void DebugDontDestroyEntrance::OnCreated() { Owner()->Keep(); }

}  // namespace App
