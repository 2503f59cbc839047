#pragma once

#include "engine/scene/Component.h"

namespace Framework {

// Stands beside an animator; the clip's end calls FinishCallback.
class AnimatorCallback : public Engine::Component {
 public:
  void Init(Engine::Action finishCallback) { _finishCallback = std::move(finishCallback); }
  void FinishCallback() {
    const Engine::Action finish = _finishCallback;
    if (finish) finish();
  }

  static void Describe(Engine::TypeBuilder<AnimatorCallback>& type) {
    type.Members<&AnimatorCallback::FinishCallback>();
  }

 private:
  Engine::Action _finishCallback;
};

}  // namespace Framework
