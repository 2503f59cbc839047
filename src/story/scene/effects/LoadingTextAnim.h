#pragma once

#include "engine/text/TextView.h"

namespace Story {

// "Loading" with a growing row of dots.
class LoadingTextAnim : public Engine::Component {
 public:
  float Interval = 0.5f;  // seconds

  void OnStart() override;
  void OnUpdate() override;
  static void Describe(Engine::TypeBuilder<LoadingTextAnim>& type);

 private:
  void ShowNext();

  Engine::Ref<Engine::TextView> _loadingText;
  size_t _index = 0;
  float _curTime = 0;  // until the next one
};

}  // namespace Story
