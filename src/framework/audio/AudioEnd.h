#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Routine.h"

namespace Framework {

// Runs the action one frame after a clip of that length has ended, in game time.
Engine::RoutineHandle AfterClip(float seconds, Engine::Action action);

}  // namespace Framework
