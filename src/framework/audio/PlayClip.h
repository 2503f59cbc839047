#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Routine.h"
#include "engine/sound/SoundSource.h"

namespace Framework {

// Plays the clip on that channel, or on none. Unless it is looping, `ended` is called one frame after its length has
// passed in game time.
Engine::RoutineHandle PlayClip(Engine::SoundSource* channel, const Engine::SoundClip::Ptr& clip, float volume,
                               bool isLooping, Engine::Action ended);

}  // namespace Framework
