#pragma once

#include <functional>

#include "engine/base/Provided.h"

namespace Engine {

// The shop's own prompt to rate the game. The desktop has none.
class ReviewPrompt : public Provided<ReviewPrompt> {
 public:
  // Both answer on the main thread. Show comes only after a successful request.
  virtual void Request(std::function<void(bool isReady)> answered);
  virtual void Show(std::function<void()> closed);
};

}  // namespace Engine
