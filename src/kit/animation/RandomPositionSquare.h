#pragma once

#include "engine/base/RandomSource.h"
#include "engine/scene/Component.h"
#include "engine/scene/Node.h"

namespace App {

// Any point of its object's square, whose size is the object's scale. Flying coins start from there.
class RandomPositionSquare : public Engine::Component {
 public:
  Engine::Vec2 GetRandomPosition() const {
    auto& random = Engine::RandomSource::Current();
    const Engine::Vec2 share{static_cast<float>(random.Unit()) - 0.5f, static_cast<float>(random.Unit()) - 0.5f};
    return Owner()->WorldPosition() + Owner()->LocalScale() * share;
  }
};

}  // namespace App
