#pragma once

#include "engine/base/Delegate.h"

namespace Story {

// Of the curtain that hides a scene on its way in.
struct SceneTransitionPopupParam {
  Engine::Action DidAppearCallback;  // it covers everything now
};

}  // namespace Story
