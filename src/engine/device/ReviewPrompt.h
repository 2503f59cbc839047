#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Provided.h"

namespace Engine {

// The shop's own prompt to rate the game. The desktop has none.
class ReviewPrompt : public Provided<ReviewPrompt> {
 public:
  // Both answer on the main thread. Show comes only after a successful request.
  virtual void Request(Delegate<void(bool isReady)> answered);
  virtual void Show(Action closed);
};

}  // namespace Engine
