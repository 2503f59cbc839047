#pragma once

#include <memory>

#include "engine/draw/Atlas.h"
#include "engine/scene/Node.h"

namespace Story {

// What a bundle of a scene holds. Main thread.
struct Bundle {
  using Ptr = std::shared_ptr<Bundle>;

  Engine::Atlas::Ptr Pictures;         // named after the bundle's file: "101_a/b3"
  Engine::Ref<Engine::Node> Template;  // its last entry, where that is a view template; else null

  Bundle() = default;
  Bundle(const Bundle&) = delete;
  Bundle& operator=(const Bundle&) = delete;
  ~Bundle() {
    if (Template) Template->DestroyNow();
  }
};

}  // namespace Story
