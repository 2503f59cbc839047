#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Vec2.h"
#include "engine/draw/Sprite.h"

namespace App {

// How the reward of a finished scene is presented. Filled by whoever presents rewards.
struct SceneFinishRewardAction {
  Engine::Delegate<void(Engine::Vec2 from)> PlaySceneFinishRewardPage;  // from that point of the screen
  Engine::Sprite::Ptr IconRewardBoxSprite;
};

}  // namespace App
