#pragma once

#include <memory>
#include <vector>

namespace Engine {

class TweenRun;

// Moves every playing tween once a frame, in the order in which they were started.
class TweenRunner {
 public:
  static TweenRunner& Instance();

  void Add(std::shared_ptr<TweenRun> run);
  void KillAll(const void* target);

 private:
  TweenRunner();
  void StepFrame();

  std::vector<std::shared_ptr<TweenRun>> _runs;
};

}  // namespace Engine
